/*
 * Shows on the account page whether a deletion is scheduled and offers the step that fits: calling
 * it off, or asking for the email that starts one. The status query decides which of the two
 * branches is rendered, while asking and done steer what the request branch shows. Requesting
 * leaves the status untouched, because the deletion is confirmed elsewhere through the emailed
 * link. Cancelling writes the new status into the query cache, which brings the section back to
 * the request branch.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateIt } from '../../core/text/dates';
import { TextAreaField } from '../../ui/fields/Field';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { takeFocus } from '../../ui/takeFocus';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { ErrorNote, RetryNote, SkeletonList, SuccessNote } from '../portalNotes';
import { cancelAccountDeletion, deletionStatusQuery, requestAccountDeletion } from './accountDeletionApi';
import { deletionFailure } from './deletionFailure';

/**
 * Rendered above the request button, so that the customer reads what outlives the account before
 * asking. Each titolo doubles as the React key, so no two entries may share one. The full stop
 * after it is added when rendering.
 */
const COSA_RESTA = [
  {
    titolo: 'I documenti fiscali già emessi',
    testo:
      'Scontrini e fatture, se ne sono stati emessi, restano: la legge ci obbliga a conservarli e non possiamo cancellarli su richiesta.',
  },
  {
    titolo: 'Le prenotazioni e gli ordini restano ai locali, senza di te',
    testo:
      'Le registrazioni di quello che hai prenotato o ordinato appartengono al locale ed è la sua contabilità. Da quelle righe togliamo nome, email e telefono: restano, ma non sono più collegate a te.',
  },
  {
    titolo: 'Le carte fedeltà si staccano da te',
    testo:
      'Il saldo punti è un registro del locale e resta suo. Il collegamento con la tua persona viene rimosso, e la carta non si riattacca a te nemmeno se un giorno ti registri di nuovo con la stessa email.',
  },
  {
    titolo: 'Quello che è legato al solo indirizzo email',
    testo:
      'Una prenotazione fatta senza accedere, o una carta che un locale ha aperto digitando il tuo indirizzo, non è collegata all’account, ma alla cancellazione la trattiamo come il resto: resta al locale, senza di te. Il link con cui confermi la cancellazione dimostra che la casella è tua, e vale solo se la cancellazione va fino in fondo: se la annulli, quella conferma non resta scritta da nessuna parte. Qui nel profilo e nel file dei tuoi dati, invece, quelle righe compaiono solo dopo che hai confermato l’indirizzo dal profilo.',
  },
];

/**
 * This text and CALLED_OFF also work as markers: the render compares done with them to decide
 * whether the note goes below the request button or at the top of the branch. They must therefore
 * stay two different texts.
 */
const MAIL_SENT =
  "Ti abbiamo mandato un'email. La cancellazione parte solo quando apri il link che contiene: se non lo apri, non succede nulla.";
const CALLED_OFF = 'Cancellazione annullata. Il tuo account resta attivo.';
const LONGEST_REASON = 255;

/** Requests the email that starts the deletion, or cancels a deletion that was confirmed. */
export function AccountDeletion({ customerId }: { customerId: number }) {
  const client = useQueryClient();
  // The key contains the customer's ID. Reading, cancelling and refreshing all use this one
  // object, so they address the same cache entry.
  const query = deletionStatusQuery(customerId);
  // An error can stand next to an older status, because a failed reload keeps the data that was
  // read before. The retry note and the last known branch then show together. The skeleton appears
  // only while there is neither.
  const { data: status, error, refetch } = useQuery(query);
  // Undefined until the panel is first opened, because the button only takes the focus when the panel closes.
  const [asking, setAsking] = useState<boolean>();
  const [done, setDone] = useState('');
  // The cache is written only after the server has answered, since a rejected call skips the
  // second line. The section then changes branch without waiting for another read.
  async function cancel(): Promise<void> {
    await cancelAccountDeletion();
    client.setQueryData(query.queryKey, { deletionPending: false, scheduledFor: null });
  }
  const cancelling = useAction(cancel, {
    ...deletionFailure("l'annullamento"),
    refresh: [query.queryKey],
    isDone: confirmedBy(query, ({ deletionPending }) => !deletionPending),
    // The note for this text belongs to the branch without a pending deletion, so it can only be
    // seen once the status has changed.
    onDone: () => setDone(CALLED_OFF),
  });

  // Each opening or closing also replaces the last message. Opening removes an old one, closing
  // without sending leaves none, and closing after sending passes MAIL_SENT.
  function ask(open: boolean, outcome = ''): void {
    setAsking(open);
    setDone(outcome);
  }

  // Each message is next to the button that caused it. On the other side of the long list, it would be out of view.
  return (
    <section className="card">
      <h2>Cancellare l’account</h2>
      {error && (
        <RetryNote onRetry={() => void refetch()}>
          Non riesco a controllare se è già in corso una cancellazione.
        </RetryNote>
      )}
      {!status ? (
        !error && <SkeletonList rows={1} />
      ) : status.deletionPending ? (
        <>
          <p>
            Cancellazione programmata per il <strong>{formatDateIt(status.scheduledFor)}</strong>. Fino a quel
            giorno l’account resta attivo e puoi annullare.
          </p>
          <ErrorNote>{cancelling.error}</ErrorNote>
          <button
            type="button"
            className="button button--main"
            disabled={cancelling.busy}
            onClick={() => void cancelling.run()}
          >
            {cancelling.busy ? 'Attendi…' : 'Annulla la cancellazione'}
          </button>
        </>
      ) : (
        <>
          {done === CALLED_OFF && <SuccessNote>{done}</SuccessNote>}
          <WhatStays />
          {asking ? (
            <RequestPanel onSent={() => ask(false, MAIL_SENT)} onClose={() => ask(false)} />
          ) : (
            <button
              type="button"
              className="button button--danger"
              ref={asking === false ? takeFocus : undefined}
              onClick={() => ask(true)}
            >
              Cancella il mio account
            </button>
          )}
          {done === MAIL_SENT && <SuccessNote>{done}</SuccessNote>}
        </>
      )}
    </section>
  );
}

function WhatStays() {
  return (
    <>
      <p className="small soft">
        Prima di decidere, ecco cosa <strong>non</strong> sparisce e perché.
      </p>
      <ul className="bk-account__stays">
        {COSA_RESTA.map(({ titolo, testo }) => (
          <li key={titolo}>
            <strong>{titolo}.</strong> {testo}
          </li>
        ))}
      </ul>
    </>
  );
}

/**
 * Kept outside the component so that the ref has a stable identity. An inline function would be
 * new on each render, and React would call it again, pulling scroll and focus back to the panel
 * with every letter typed as the reason. React can also pass null when the panel goes away, hence
 * the check, and void keeps the result of scrollAndFocus from being returned to React.
 */
const showRequest = (panel: HTMLElement | null) => void (panel && scrollAndFocus(panel, 'center'));

/**
 * Mounted only while asking is true, so closing it discards the typed reason and any error, and
 * the next opening starts blank. It doesn't close itself but calls one of the two callbacks, and
 * the parent then changes the state.
 */
function RequestPanel({ onSent, onClose }: { onSent: () => void; onClose: () => void }) {
  const [reason, setReason] = useState('');
  const sending = useAction(requestAccountDeletion, { ...deletionFailure('la richiesta'), onDone: onSent });
  return (
    <div className="bk-stack bk-account__request" ref={showRequest} tabIndex={-1}>
      <p>
        Per sicurezza non cancelliamo subito: ti mandiamo un’email, e la cancellazione parte solo se apri il
        link che contiene.
      </p>
      <p>
        Da quel momento hai tempo per ripensarci: l’account e i tuoi dati vengono{' '}
        <strong>cancellati definitivamente dopo 30 giorni</strong>, e non sono recuperabili.
      </p>
      <TextAreaField
        label="Vuoi dirci perché? (facoltativo)"
        maxLength={LONGEST_REASON}
        value={reason}
        onChange={setReason}
      />
      <ErrorNote>{sending.error}</ErrorNote>
      <button
        type="button"
        className="button button--danger"
        disabled={sending.busy}
        onClick={() => void sending.run(reason)}
      >
        {sending.busy ? 'Invio…' : "Mandami l'email"}
      </button>
      <button type="button" className="button button--quiet" disabled={sending.busy} onClick={onClose}>
        Lascia com'è
      </button>
    </div>
  );
}
