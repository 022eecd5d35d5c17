/*
 * Shows a booking that is still to be confirmed, and lets staff confirm or cancel it. Confirming
 * runs at once, while cancelling first swaps the two buttons for a question. Both writes go
 * through `useStayAction`, and their busy flags together lock the card.
 */
import { useState } from 'react';
import { displayEuroCents } from '../../core/text/money';
import { Contacts, Question, StayDates, UnitBadge } from './stayCardParts';
import { bookedRoomText, type HotelStay } from './staysModel';
import { useStayAction } from './useStayAction';

/** A booking that waits for the hotel's telephone call, with all that the caller needs to say. */
export function PendingStayCard({ stay }: { stay: HotelStay }) {
  const name = stay.guestName;
  const booking = `la prenotazione di ${name}, camera ${stay.roomNumber}`;
  // Only the "no" answer sets this back to false. If the cancellation fails, the question
  // therefore stays open and staff can press yes again.
  const [isAsking, setAsking] = useState(false);
  const confirm = useStayAction('confirm', {
    done: `Prenotazione di ${name} confermata. All'ospite parte l'email di conferma.`,
    failed: 'Errore durante la conferma della prenotazione.',
  });
  const cancel = useStayAction('cancel', {
    done: `Prenotazione di ${name} annullata.`,
    failed: "Errore durante l'annullamento della prenotazione.",
  });

  // A disabled fieldset also disables the buttons nested in `Question`, so a confirmation and a
  // cancellation of the same booking can't be started side by side. The telephone and email links
  // aren't form controls and keep working meanwhile.
  return (
    <fieldset
      className="hotel-board__card hotel-board__pending"
      aria-label={name}
      disabled={confirm.busy || cancel.busy}
    >
      <div className="hotel-board__facts">
        <h3>{name}</h3>
        <UnitBadge stay={stay} />
        <Contacts stay={stay} />
        <p>{bookedRoomText(stay)}</p>
        <StayDates stay={stay} />
        <MoneyLine stay={stay} />
        {stay.notes && <p className="soft">{stay.notes}</p>}
      </div>
      {isAsking ? (
        <Question
          yes={cancel.busy ? 'Annullamento...' : 'Sì, annulla la prenotazione'}
          yesLabel={`Conferma l'annullamento della prenotazione di ${name}`}
          onYes={() => cancel.run(stay)}
          onNo={() => setAsking(false)}
        >
          Annullare la prenotazione di <strong>{name}</strong>? La camera torna libera, all'ospite arriva la
          disdetta e gli eventuali importi già incassati online vengono rimborsati al netto della caparra.
          L'operazione non si annulla.
        </Question>
      ) : (
        <div className="hotel-board__actions">
          <button
            type="button"
            className="button button--small button--main"
            aria-label={`Conferma ${booking}`}
            onClick={() => void confirm.run(stay)}
          >
            {confirm.busy ? 'Conferma...' : 'Conferma prenotazione'}
          </button>
          <button
            type="button"
            className="button button--small button--plain button--danger"
            aria-label={`Annulla ${booking}`}
            onClick={() => setAsking(true)}
          >
            Annulla prenotazione
          </button>
        </div>
      )}
    </fieldset>
  );
}

/**
 * Sums up what the guest owes and what was already collected online. Missing amounts count as 0
 * cents. A room total of 0 is left out, but the tourist tax is shown even at 0, and a missing
 * online payment is spelled out.
 */
function MoneyLine({ stay }: { stay: HotelStay }) {
  const total = stay.totalAmountCents ?? 0;
  const tax = stay.tassaSoggiornoCents ?? 0;
  // Compared with the tax due to choose the wording: with a tax of 600 cents, 600 collected reads
  // as fully collected, 400 shows the partial amount, and 0 adds nothing.
  const taxPaid = stay.tassaSoggiornoIncassataOnlineCents ?? 0;
  const paid = stay.paidAmountCents ?? 0;
  return (
    <p>
      {total > 0 && (
        <>
          Totale camera <strong>{displayEuroCents(total)}</strong> ·{' '}
        </>
      )}
      Tassa di soggiorno <strong>{displayEuroCents(tax)}</strong>
      {taxPaid > 0 &&
        (taxPaid >= tax ? ' (già incassata online)' : ` (già incassati online ${displayEuroCents(taxPaid)})`)}
      {paid > 0 ? ` · incassato online ${displayEuroCents(paid)}` : ' · nessun incasso online'}
    </p>
  );
}
