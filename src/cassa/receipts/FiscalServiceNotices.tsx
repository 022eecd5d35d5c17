/*
 * Chooses the notices about electronic receipts from three sources: what the platform offers, how
 * far the venue's connection has come, and who is signed in. A service that isn't offered yet gets
 * a muted notice, an unfinished setup gets a warning, and an active connection leads to the
 * owner's card reminder.
 */
import { useQuery } from '@tanstack/react-query';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { restaurantQuery } from '../../venue/restaurantApi';
import { fiscalStatusQuery } from '../cassaApi';
import { fiscalConnection } from '../fiscal/fiscalStatus';
import { usePlatformPayments } from '../online/platformPayments';
import { CollegamentoPosBanner } from './CollegamentoPosBanner';

/**
 * The keys are connection states and are looked up directly, so each state other than `active`
 * needs an entry here.
 */
const UNFINISHED = {
  missing: {
    text: 'Lo scontrino elettronico non è ancora attivo: gli scontrini fiscali non possono essere emessi.',
    link: 'Configura ora →',
    to: '/admin/cassa/setup',
  },
  off: {
    text: "L'emissione dello scontrino elettronico è disattivata: per gli incassi con carta non viene emesso nessuno scontrino.",
    link: "Riattiva l'emissione →",
    to: '/admin/cassa/setup?step=3',
  },
  waiting: {
    text: "Scontrino elettronico in attesa dell'incarico ad A-Cube: finché non lo conferisci nel tuo cassetto fiscale (Agenzia delle Entrate), gli scontrini non vengono emessi. È un'operazione una tantum, ti guidiamo passo-passo.",
    link: "Completa l'incarico →",
    to: '/admin/cassa/setup?step=3',
  },
};

/** Explains why no receipts are issued, or what the law requires once they are. Says nothing until data is loaded. */
export function FiscalServiceNotices() {
  const { data: venue } = useQuery(restaurantQuery);
  const { data: status } = useFreshQuery(fiscalStatusQuery);
  const { fiscalAvailable } = usePlatformPayments();
  const { hasPermission, isOwner } = useAuth();
  const connection = status && fiscalConnection(status);
  // Stays falsy until the status is loaded. It also requires the platform's service, so the
  // warning never appears together with the "coming soon" notice.
  const unfinished = fiscalAvailable && connection && connection !== 'active' && UNFINISHED[connection];
  // That notice waits for the venue, because missing data would otherwise look like a service that
  // isn't offered. Everyone sees the warning's text, but only staff who may change the settings
  // get the link.
  return (
    <>
      {venue && !fiscalAvailable && (
        <p className="notice notice--muted">
          Scontrino elettronico — in arrivo. L'emissione non è ancora attiva su questa piattaforma: gli
          scontrini già emessi restano qui sotto, consultabili e scaricabili.
        </p>
      )}
      {unfinished && (
        <div className="notice notice--warning">
          <p>{unfinished.text}</p>
          {hasPermission('RESTAURANT_SETTINGS') && (
            <Link className="button button--line" to={unfinished.to}>
              {unfinished.link}
            </Link>
          )}
        </div>
      )}
      {/* Only for the owner, because nobody else can register the account with the tax agency. */}
      {isOwner && <CollegamentoPosBanner scontrinoAttivo={connection === 'active'} />}
    </>
  );
}
