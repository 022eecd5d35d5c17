/*
 * Shows whether the kiosk is enabled and lets the owner switch it once no prerequisite is missing.
 * The position of the switch comes from the venue passed in, not from local state. While the kiosk
 * is on and the venue has a slug, the panel also offers the order page, the monitor and the
 * renewal of the kiosk token. A renewed token goes straight into the query cache, from which the
 * token line is drawn.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { PAYMENTS_COMING_SOON_DETAIL, usePlatformPayments } from '../../cassa/online/platformPayments';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { ExternalLink } from '../../ui/ExternalLink';
import { CheckField } from '../../ui/fields/Field';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import type { Restaurant } from '../restaurant';
import { missingKioskPrerequisites } from './kioskPrerequisites';
import { isKioskSwitched, kioskConfigQuery, regenerateKioskToken, saveKioskSettings } from './settingsApi';
import { SettingsPanel } from './SettingsPanel';

export function KioskSettingsPanel({ venue }: { venue: Restaurant }) {
  // Changes only the wording. The switch depends on the prerequisites and on a running save, so
  // the kiosk can be enabled while the notice says that payments are still to come.
  const { paymentsAvailable } = usePlatformPayments();
  const switching = useAction(saveKioskSettings, {
    failed: 'Errore nel salvataggio impostazioni kiosk',
    isDone: isKioskSwitched,
  });
  // The strict comparison counts null and undefined as off. The switch moves only when a venue
  // with another value arrives, so a failed save leaves it where it was.
  const isOn = venue.kioskEnabled === true;
  // One line of text for each missing prerequisite. The same list fills the warning and, when it
  // is empty, unlocks the switch and hides the link to the wizard.
  const missing = missingKioskPrerequisites(venue);
  const kioskReady = missing.length === 0;

  return (
    <SettingsPanel
      title="Kiosk — Ordini senza tavolo"
      state={isOn ? 'Abilitato' : 'Disabilitato'}
      isOn={isOn}
    >
      {!paymentsAvailable && (
        <div className="notice">
          <p>
            🖥️ <strong>Pagamento dal kiosk — in arrivo.</strong> {PAYMENTS_COMING_SOON_DETAIL}
          </p>
        </div>
      )}
      <p className="help">
        Il kiosk permette ai clienti di ordinare senza bisogno di un tavolo assegnato, con una coda numerata.
        Richiede lo scontrino elettronico e Stripe Connect configurati e attivi
        {paymentsAvailable
          ? '.'
          : '; il pagamento del cliente dal kiosk è in arrivo, e fino ad allora il kiosk non prende ordini.'}
      </p>
      {!kioskReady && (
        <div className="notice notice--warning">
          <div>
            <strong>⚠️ Prerequisiti mancanti:</strong>
            <ul>
              {missing.map((line) => (
                <li key={line}>{line}</li>
              ))}
            </ul>
          </div>
        </div>
      )}
      <div className="cluster">
        <CheckField
          role="switch"
          aria-checked={isOn}
          label="Abilita kiosk"
          checked={isOn}
          disabled={!kioskReady || switching.busy}
          onChange={(on) => void switching.run(on)}
        />
        {switching.busy && <span className="small soft">Salvataggio…</span>}
      </div>
      {isOn && venue.slug && <KioskLinks slug={venue.slug} />}
      {!kioskReady && (
        <div>
          <Link className="button button--line" to="/admin/cassa/setup">
            🧭 Configura scontrino e Stripe nel wizard →
          </Link>
        </div>
      )}
    </SettingsPanel>
  );
}

/**
 * Rendered only with a non-empty slug, because the slug is part of both addresses.
 */
function KioskLinks({ slug }: { slug: string }) {
  // Uses the origin of the admin page itself, so the links stay on the host where the owner is
  // working. The slug "trattoria" gives the path /r/trattoria/kiosk, and the monitor adds /monitor
  // to it.
  const orderPage = `${window.location.origin}/r/${slug}/kiosk`;
  const monitor = `${orderPage}/monitor`;
  return (
    <div className="blank kiosk-links">
      <strong>🔗 Link kiosk:</strong>
      <p>
        Pagina ordine clienti: <ExternalLink href={orderPage}>{orderPage}</ExternalLink>
      </p>
      {/* No dish is sold at the kiosk by default, so a new kiosk opens with an empty menu. */}
      <p className="help">
        Si ordinano solo i piatti che segni per il kiosk: uno a uno nel{' '}
        <Link to="/admin/dishes">Listino</Link>, o tutti quelli di un <Link to="/admin/menus">menù</Link>.
      </p>
      <p>
        Monitor ordini: <ExternalLink href={monitor}>{monitor}</ExternalLink>
      </p>
      <ExternalLink className="button button--line" href={monitor}>
        🖥️ Apri Monitor
      </ExternalLink>
      <KioskToken />
    </div>
  );
}

/**
 * Shows just the last six characters of the token, which is enough for the owner to see that a
 * renewal changed it.
 */
function KioskToken() {
  const client = useQueryClient();
  const confirm = useConfirm();
  const config = useQuery(kioskConfigQuery);
  // The token before a renewal. The isDone check compares a token with this one: a different token
  // means that the renewal went through.
  const former = config.data?.kioskQrToken;
  const renewal = useAction(
    async (): Promise<void> => {
      // The await finishes before setQueryData is called, so a failed request leaves the old token
      // in the cache. The key must be the one that useQuery reads above, otherwise the new token
      // would not appear.
      client.setQueryData(kioskConfigQuery.queryKey, await regenerateKioskToken());
    },
    {
      failed: 'Errore nella rigenerazione del token kiosk',
      done: 'QR kiosk rigenerato: il precedente non è più valido.',
      isDone: confirmedBy(kioskConfigQuery, ({ kioskQrToken }) => kioskQrToken !== former),
    },
  );
  // Asked before renewal.run is started, since a renewal can't be undone here: printed codes and
  // open monitors with the old token stop working.
  const question = {
    title: 'Rigenerare il QR kiosk?',
    text: 'Il QR/monitor precedente smetterà di funzionare.',
    confirm: 'Rigenera QR kiosk',
  };

  return (
    <>
      <AsyncView query={config} what="il QR del kiosk">
        {({ kioskQrToken }) => (
          <p>QR kiosk: {kioskQrToken ? `attivo (…${kioskQrToken.slice(-6)})` : 'non ancora generato'}</p>
        )}
      </AsyncView>
      <button
        type="button"
        className="button button--line"
        disabled={renewal.busy}
        onClick={() => confirm(question, renewal.run)}
      >
        🔄 {renewal.busy ? 'Rigenerazione…' : 'Rigenera QR kiosk'}
      </button>
    </>
  );
}
