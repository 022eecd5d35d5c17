/*
 * Confirms an account deletion that was requested by email, showing one of three cards. Without a
 * token there is only the hint to use the emailed link. With one, the card asks for confirmation,
 * and its button sends the token through `confirming`. A successful answer fills `date`, which
 * switches to the final card, while a failed one leaves the question in place with the error above
 * the button.
 */
import { useState } from 'react';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { formatDeletionDate } from '../../venue/account/accountModel';
import { confirmAccountDeletion } from '../../venue/account/gdprApi';
import { EntryCard, EntryError, EntryNotice } from './EntryCard';
import { EntryLink } from './EntryForm';
import { withLinkToken } from './withLinkToken';

/** Only the button deletes the account. Opening the page must not, because email programs open links by themselves. */
function CancellaAccountPage({ token }: { token: string }) {
  // Undefined until the server has confirmed. A string counts as confirmed even if it is empty, so
  // the check further down compares with undefined instead of testing for truth.
  const [date, setDate] = useState<string>();
  const confirming = useAction(() => confirmAccountDeletion(token), {
    failed: 'Impossibile confermare la cancellazione. Riprova.',
    ifUnconfirmed: unknownWhether('la cancellazione è partita', 'il tuo account'),
    inPlace: true,
    // The answer can lack a body or a date, so `formatDeletionDate` has to cope with undefined.
    onDone: (answer) => setDate(formatDeletionDate(answer?.scheduledFor)),
  });

  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (!token) {
    return (
      <EntryCard subtitle="Link non valido">
        <p>Questo indirizzo va aperto dal link che ti abbiamo mandato per email.</p>
        <EntryLink>Vai al login</EntryLink>
      </EntryCard>
    );
  }
  if (date !== undefined) {
    // With an empty `date` the sentence ends after "30 giorni", without the comma and the day.
    return (
      <EntryCard subtitle="Cancellazione confermata">
        <EntryNotice>
          Il tuo account e i dati collegati vengono cancellati definitivamente dopo <strong>30 giorni</strong>
          {date && (
            <>
              , il <strong>{date}</strong>
            </>
          )}
          . Fino a quel giorno puoi ancora accedere, e puoi annullare la richiesta dal tuo profilo.
        </EntryNotice>
        <EntryLink>Vai al login</EntryLink>
      </EntryCard>
    );
  }
  return (
    <EntryCard subtitle="Confermi la cancellazione?">
      <p>
        Premendo qui sotto parte la cancellazione del tuo account. Hai <strong>30 giorni</strong> per
        ripensarci: fino ad allora l’account resta attivo.
      </p>
      {confirming.error && (
        <>
          <EntryError>{confirming.error}</EntryError>
          {/* The account page shows whether the deletion has started after all, and can cancel it. */}
          <EntryLink to="/admin/account">Vai al tuo account</EntryLink>
        </>
      )}
      <button
        type="button"
        className="button button--danger button--large"
        disabled={confirming.busy}
        onClick={() => void confirming.run()}
      >
        {confirming.busy ? 'Attendi…' : 'Sì, cancella il mio account'}
      </button>
      <EntryLink>No, lascia tutto com’è</EntryLink>
    </EntryCard>
  );
}

export default withLinkToken(CancellaAccountPage);
