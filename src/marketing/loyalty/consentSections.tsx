/*
 * Renders the programme's rules and the marketing consent, and sends each change as soon as its
 * box is clicked. Both sections give `ConsentBox` a `send` that writes to the server and an
 * `onChanged` that reloads the card. The box keeps no tick of its own: `checked` comes from the
 * parent, so a new consent appears once the reloaded card is passed down. The rules section
 * renders nothing if no version is published.
 */
import type { ReactNode } from 'react';
import { WordedError } from '../../core/http/errors';
import {
  acceptCardRules,
  grantCardMarketingConsent,
  revokeCardMarketingConsent,
} from '../../core/session/customerAccountApi';
import { formatLongDateIt } from '../../core/text/dates';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { publishedRulesVersion, type LoyaltyProgram, type RulesAcceptance } from './loyaltyModel';
import '../../styles/customer/kit.css';
import '../../styles/marketing/loyalty.css';

/** The consents of card holders, on the public card and in their account. `onChanged` refreshes the card. */

export const TESTO_CONSENSO_MARKETING =
  'Voglio ricevere per email novità e offerte di questo locale. È facoltativo, e posso cambiare idea quando voglio.';

export const CardSection = ({ title, children }: { title: ReactNode; children: ReactNode }) => (
  <section className="card bk-stack loyalty-section">
    <h2>{title}</h2>
    {children}
  </section>
);

interface ConsentBoxProps {
  label: string;
  checked?: boolean;
  send: () => Promise<unknown>;
  /**
   * Has to reject if the reload fails. A promise that resolves anyway would hide that the card on
   * screen is out of date.
   */
  onChanged: () => Promise<unknown>;
  failed: string;
}

/** Shown if the change was stored, but the card couldn't be refreshed. */
const IS_STORED = new WordedError('Registrato. Se qui non lo vedi ancora, ricarica la pagina.');

/** A checkbox that saves immediately. It only changes once the server has confirmed it. */
export function ConsentBox({ label, checked = false, send, onChanged, failed }: ConsentBoxProps) {
  // The reload starts after `send` has succeeded. The inner `catch` is attached to the reload
  // alone, so `IS_STORED` can't appear for a change that failed to be sent: that error passes
  // through unchanged.
  const { run, busy, error } = useAction(
    () => send().then(() => onChanged().catch(() => Promise.reject(IS_STORED))),
    {
      failed,
      describe: () => failed,
      inPlace: true,
      // The public card isn't a query, so `useAction` doesn't refresh it.
      onUnconfirmed: () => void onChanged().catch(() => undefined),
    },
  );
  // The new tick reported by the field is ignored, because `send` was already chosen from the
  // current state. Until the reloaded card arrives the box shows the old value, and `busy` blocks
  // a second click meanwhile.
  return (
    <>
      <CheckField label={label} checked={checked} disabled={busy} onChange={() => void run()} />
      <FailureLine>{error}</FailureLine>
    </>
  );
}

const RULES_EXIST = 'Il locale ha scritto le regole del suo programma punti.';

/**
 * Chooses the sentence by what the card has accepted. Before joining there is no card, so the text
 * doesn't speak of accepting.
 */
function rulesStatus(version: number, card: RulesAcceptance | undefined): string {
  if (!card) return RULES_EXIST;
  if (card.rulesAcceptedVersion == null)
    return `${RULES_EXIST} Se le accetti, sulla tua carta resta scritto quale versione hai accettato e quando.`;
  const day = formatLongDateIt(card.rulesAcceptedAt);
  // With `>=`, a card that accepted version 4 still counts as up to date if the program at hand
  // says 3. A card that accepted 2 gets the second text, which leaves accepting the update open.
  return card.rulesAcceptedVersion >= version
    ? `Lo hai accettato il ${day}.`
    : `Hai accettato la versione del ${day}. Il locale lo ha aggiornato: la tua carta resta valida e non devi accettarlo di nuovo, ma se vuoi puoi accettare la versione aggiornata.`;
}

interface RulesProps {
  program: LoyaltyProgram | undefined;
  /** Undefined before joining, when the rules can only be read. */
  card?: RulesAcceptance & { id: number; onChanged: () => Promise<unknown> };
}

export function RegolamentoFedelta({ program, card }: RulesProps) {
  const version = publishedRulesVersion(program);
  // Without a published version there is nothing to read or accept. From here on `version` is a
  // number and can be compared.
  if (version === null) return null;
  const updated = formatLongDateIt(program?.rulesUpdatedAt);
  // A missing card and a missing acceptance both become null. The box below needs a card, and
  // appears if nothing or an older version was accepted: 2 against 3 shows it, 3 against 3 hides
  // it. It sends the `version` shown here, so the acceptance is stored for the text the customer
  // could open.
  const accepted = card?.rulesAcceptedVersion ?? null;
  return (
    <CardSection title="Regolamento del programma punti">
      <p className="small">
        {rulesStatus(version, card)}
        {updated && ` Ultimo aggiornamento: ${updated}.`}
      </p>
      <details className="loyalty-rules">
        <summary>Leggi il regolamento</summary>
        <p>{program?.rulesText}</p>
      </details>
      {card && (accepted === null || accepted < version) && (
        <ConsentBox
          label={
            accepted === null
              ? 'Ho letto e accetto il regolamento'
              : 'Accetto la versione aggiornata del regolamento'
          }
          send={() => acceptCardRules(card.id, version)}
          onChanged={card.onChanged}
          failed="Non siamo riusciti a registrare la tua accettazione. Riprova fra poco."
        />
      )}
    </CardSection>
  );
}

interface MarketingProps {
  cardId: number;
  attivo: boolean;
  /**
   * Read only while the consent is active, to say since when.
   */
  datoIl?: string | null;
  onChanged: () => Promise<unknown>;
}

/**
 * The current state decides what a click does: it revokes a consent that is active, and grants one
 * that isn't. Both calls take just the card's id, so one `send` can choose between them.
 */
export function ConsensoMarketingFedelta({ cardId, attivo, datoIl, onChanged }: MarketingProps) {
  const since = formatLongDateIt(datoIl);
  return (
    <CardSection title="Novità e offerte">
      <p className="small">
        {attivo
          ? `Ricevi per email novità e offerte di questo locale${since && ` dal ${since}`}. Puoi smettere quando vuoi, da qui o dal link in fondo a ogni email.`
          : 'La raccolta punti funziona lo stesso: questa casella riguarda solo le email promozionali del locale.'}
      </p>
      <ConsentBox
        label={TESTO_CONSENSO_MARKETING}
        checked={attivo}
        send={() => (attivo ? revokeCardMarketingConsent : grantCardMarketingConsent)(cardId)}
        onChanged={onChanged}
        failed="Non siamo riusciti a registrare la tua scelta. Riprova fra poco."
      />
    </CardSection>
  );
}
