/*
 * Builds two panels for the booking page's settings, both controlled from outside: current values
 * come in as props, and each change leaves through a callback. The first sends the hero to the AI
 * as JSON and hands the parsed answer back as a new hero, so a draft is passed on like a typed
 * edit and nothing is saved here. The second works out from the venue's and the configuration's
 * flags which payment fields can be edited and which notices explain a locked one.
 */
import { NO_SECTIONS } from '../../site/editor/siteAiModel';
import { SiteContentAiPanel } from '../../site/editor/SiteContentAiPanel';
import { draftSitePageContent } from '../../site/editor/siteEditorApi';
import { useAiDialogue } from '../../site/editor/useAiDialogue';
import { Link } from '../../ui/Link';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { PrepaySwitch, TableDepositFields } from './PrepayFields';
import {
  parseReservationsHero,
  prepaySummary,
  serializeReservationsHero,
  type ReservationsHero,
} from './reservationSections';
import type { ReadReservationSettings, ReservationSettings } from './useReservationSettings';

/** Panels that only the site's booking page has: the AI's draft for its hero, and advance payments. */

const CASSA_SETUP = '/admin/cassa/setup';

/**
 * Runs the AI dialogue for the hero's title, subtitle and background colour, and reports the
 * result through `onDraft`.
 */
export function HeroAiPanel({
  hero,
  onDraft,
}: {
  hero: ReservationsHero;
  onDraft: (hero: ReservationsHero) => void;
}) {
  const dialogue = useAiDialogue({
    prompt: "Scrivi un messaggio per l'AI.",
    // The spread order matters. Fields of `request` win over the defaults in `NO_SECTIONS`, and
    // `currentContentJson` comes last, so the hero held in the props is what the AI gets to
    // refine, even where it differs from the saved one.
    ask: (request) =>
      draftSitePageContent({
        pageType: 'reservations',
        ...NO_SECTIONS,
        ...request,
        currentContentJson: serializeReservationsHero(hero),
      }),
    // The current image is put back after the parsed answer is spread, so an answer that names or
    // empties `heroImageUrl` can't change the picture. In the reverse order, the draft would
    // overwrite it.
    apply: (json) => onDraft({ ...parseReservationsHero(json, hero), heroImageUrl: hero.heroImageUrl }),
  });
  const { length } = dialogue.turns;
  return (
    <SiteContentAiPanel
      title="AI — hero pagina prenotazioni"
      subtitle={
        length > 0
          ? `${length} messaggi · solo titolo, sottotitolo e colore sfondo`
          : 'Titolo, sottotitolo e colore sfondo · immagine manuale'
      }
      count={3}
      countAriaLabel="3 campi hero generabili con AI"
      intro="Solo titolo, sottotitolo e colore sfondo; l'immagine non è generata dall'AI."
      sendLabel="✨ Genera bozza hero"
      refineLabel="↳ Invia (affinamento)"
      dialogue={dialogue}
    />
  );
}

/**
 * Two conditions act separately here: card payments unlock the switch, while `collectsOnline`
 * together with the switch unlocks the deposit. With cards on, the switch on and a step missing,
 * the switch and its discount stay usable, but the deposit fields are locked and show 0, even if
 * the configuration holds 500 cents.
 */
export function PrepayPanel({
  read: { config, venue },
  settings,
}: {
  read: ReadReservationSettings;
  settings: ReservationSettings;
}) {
  const { collectsOnline, missingSteps, changeConfig } = settings;
  // Compared with `true`, so a flag that is undefined counts as off and the switch stays disabled.
  const cardsAreOn = venue.stripeConnectPaymentsEnabled === true;
  const isOn = config.prepayEnabled === true;
  return (
    <AdminCollapsiblePanel
      title="💳 Pagamento anticipato e caparra"
      subtitle={
        collectsOnline ? prepaySummary(config) : 'Caparra non disponibile · mancano i prerequisiti di incasso'
      }
      count={3}
      countAriaLabel="3 campi pagamento anticipato e caparra"
      defaultOpen
    >
      <div className="stack booking-settings__prepay">
        {!cardsAreOn && (
          <div className="notice notice--danger">
            <p>
              Richiede pagamenti Stripe attivi — <Link to={CASSA_SETUP}>configura in Gestione Cassa</Link>.
            </p>
          </div>
        )}
        <PrepaySwitch config={config} onChange={changeConfig} disabled={!cardsAreOn} />
        {!collectsOnline && (
          <div className="notice notice--warning">
            <div>
              ⚠️ <b>Per chiedere una caparra devi prima completare i pagamenti.</b>
              <ul>
                {missingSteps.map(({ key, label }) => (
                  <li key={key}>Manca {label}.</li>
                ))}
              </ul>
              <Link to={CASSA_SETUP}>
                Apri «Pagamenti e scontrino» in Gestione Cassa e completa la configurazione →
              </Link>
            </div>
          </div>
        )}
        {collectsOnline && !isOn && (
          <p className="help">
            La caparra viaggia sul pagamento anticipato: <b>accendilo qui sopra</b> per poterla chiedere.
            Spento, chi prenota non ha modo di versarla.
          </p>
        )}
        <TableDepositFields config={config} onChange={changeConfig} editable={collectsOnline && isOn} />
        <p className="help">
          Il totale scontato dei piatti scelti si applica solo quando la caparra è a <b>0</b>, cioè quando il
          prepagamento resta facoltativo.
        </p>
      </div>
    </AdminCollapsiblePanel>
  );
}
