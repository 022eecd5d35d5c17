/*
 * Reads the token from the address and waits for a deliberate press before it sends the token to
 * the server. Without a token, it explains where the link is found and points to the account page.
 * Once the server has accepted the confirmation, the question gives way to a card with the
 * scheduled date and a way back to the account.
 */
import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { formatDateIt } from '../../core/text/dates';
import { Link } from '../../ui/Link';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { PortalEntryCard } from '../entry/PortalEntryCard';
import { ErrorNote } from '../portalNotes';
import { confirmAccountDeletion } from './accountDeletionApi';
import { deletionFailure } from './deletionFailure';

/** The page behind the link in the email. Email programs open links by themselves, so opening it deletes nothing. */
export default function CustomerDeletionPage() {
  // A missing parameter gives null and a parameter without a value gives an empty string. Both are
  // falsy and lead to the card for an invalid link. Any other token is taken as it is, and only
  // the server's answer tells whether it is accepted.
  const token = useSearchParams()[0].get('token');
  // With the token as key, a different link starts with a fresh question instead of the result or
  // error of the previous one.
  if (token) return <Confirmation key={token} token={token} />;
  return (
    <PortalEntryCard icon="link" tone="danger" title="Link non valido">
      <p>Questo indirizzo va aperto dal link che ti abbiamo mandato per email.</p>
      <AccountLink />
    </PortalEntryCard>
  );
}

const AccountLink = () => (
  <Link className="button button--line" to="/cliente/account">
    Vai al tuo account
  </Link>
);

/**
 * Moves in one direction: confirmed is undefined until the confirmation succeeds, and nothing here
 * sets it back.
 */
function Confirmation({ token }: { token: string }) {
  const [confirmed, setConfirmed] = useState<{ scheduledFor: string }>();
  // A request can reach the server although its answer gets lost. That case has its own text,
  // since telling the customer that the confirmation failed could be untrue.
  const confirming = useAction(confirmAccountDeletion, {
    ...deletionFailure('la conferma'),
    ifUnconfirmed: unknownWhether('la cancellazione è partita', 'il tuo account'),
    onDone: (answer) => setConfirmed({ ...answer }),
  });

  // Checked before the question is rendered, so this card offers no button to send the token again
  // after it was accepted.
  if (confirmed)
    return (
      <PortalEntryCard icon="check" title="Cancellazione confermata">
        <p role="status">
          Il tuo account e i tuoi dati vengono <strong>cancellati definitivamente dopo 30 giorni</strong>, il{' '}
          <strong>{formatDateIt(confirmed.scheduledFor)}</strong>. Fino a quel giorno puoi ancora usare
          l’account, e puoi annullare in ogni momento.
        </p>
        <Link className="button button--main" to="/cliente/account">
          Ho cambiato idea
        </Link>
      </PortalEntryCard>
    );
  return (
    <PortalEntryCard icon="shield" tone="danger" title="Confermi la cancellazione?">
      <p>
        Premendo qui sotto parte la cancellazione del tuo account. Hai <strong>30 giorni</strong> per
        ripensarci: fino ad allora l’account resta attivo.
      </p>
      <p className="xs soft">
        Confermando dimostri anche che questa casella è tua: quando la cancellazione viene eseguita togliamo
        il tuo indirizzo anche da ciò che hai fatto senza accedere, come una prenotazione o una carta fedeltà
        aperta da un locale. Se la annulli, questa conferma non vale più.
      </p>
      <ErrorNote>{confirming.error}</ErrorNote>
      {/* The account page shows whether the deletion has started after all, and can cancel it. */}
      {confirming.error && <AccountLink />}
      <button
        type="button"
        className="button button--danger"
        disabled={confirming.busy}
        onClick={() => void confirming.run(token)}
      >
        {confirming.busy ? 'Attendi…' : 'Sì, cancella il mio account'}
      </button>
      <Link className="button button--quiet" to="/cliente/cerca">
        No, lascia tutto com’è
      </Link>
    </PortalEntryCard>
  );
}
