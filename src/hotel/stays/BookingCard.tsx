/*
 * Shows one booking as a card, with its facts above and either action buttons or a question below.
 * The booking's state and today's date decide which buttons appear. Confirming runs at once,
 * whereas cancelling and marking a no-show first set `asking`, which swaps the buttons for the
 * matching question. All three actions share one fieldset, so while one runs the others can't be
 * started.
 */
import { useState } from 'react';
import { displayEuroCents } from '../../core/text/money';
import { useToday } from '../../ui/reading/useToday';
import { NoShowQuestion, useNoShow } from './NoShowQuestion';
import { NotReadyMark } from './NotReadyMark';
import { Contacts, Question, StayDates, UnitBadge } from './stayCardParts';
import { bookedRoomText, hasArrivalDayCome, isPending, type HotelStay } from './staysModel';
import { useStayAction } from './useStayAction';

/** Shows a booking, with everything that staff need for a call with the guest. */
export function BookingCard({ stay }: { stay: HotelStay }) {
  const name = stay.guestName;
  // Names guest and room in the button labels, so that a screen reader can tell the buttons of one
  // card from those of the next.
  const booking = `la prenotazione di ${name}, camera ${stay.roomNumber}`;
  const today = useToday();
  // A pending booking can't be marked as a no-show; it can be confirmed or cancelled. For
  // cancelling, the first ten characters of `checkinAt` are its date, and comparing them with
  // `today` as text gives the order in time. On the day of arrival both buttons can therefore
  // show, and a pending booking stays cancellable after that day.
  const mayBeMissing = !isPending(stay) && hasArrivalDayCome(stay, today);
  // Guests may still call to cancel on the day of arrival.
  const mayCancel = isPending(stay) || stay.checkinAt.slice(0, 10) >= today;
  // Undefined shows the buttons. The two other values are the keys of `questions`.
  const [asking, setAsking] = useState<'cancel' | 'noShow'>();
  const confirm = useStayAction('confirm', {
    done: `Prenotazione di ${name} confermata. All'ospite parte l'email di conferma.`,
    failed: 'Errore durante la conferma della prenotazione.',
  });
  const cancel = useStayAction('cancel', {
    done: `Prenotazione di ${name} annullata.`,
    failed: "Errore durante l'annullamento della prenotazione.",
  });
  // Called here and not in the question, because the card needs its `busy` to disable the
  // fieldset.
  const noShow = useNoShow(stay);

  const buttons = (
    <div className="hotel-board__actions">
      {isPending(stay) && (
        <button
          type="button"
          className="button button--small button--main"
          aria-label={`Conferma ${booking}`}
          onClick={() => void confirm.run(stay)}
        >
          {confirm.busy ? 'Conferma...' : 'Conferma prenotazione'}
        </button>
      )}
      {mayBeMissing && (
        <button
          type="button"
          className="button button--small button--plain button--danger"
          aria-label={`Segna che ${name} non si è presentato`}
          onClick={() => setAsking('noShow')}
        >
          Non si è presentato
        </button>
      )}
      {mayCancel && (
        <button
          type="button"
          className="button button--small button--plain button--danger"
          aria-label={`Annulla ${booking}`}
          onClick={() => setAsking('cancel')}
        >
          Annulla prenotazione
        </button>
      )}
    </div>
  );
  // Answering no only brings the buttons back, and nothing is sent.
  const stopAsking = () => setAsking(undefined);
  // Both elements are created on each render, but only the one that `asking` selects is put on the
  // page.
  const questions = {
    noShow: <NoShowQuestion stay={stay} noShow={noShow} onNo={stopAsking} />,
    cancel: (
      <Question
        yes={cancel.busy ? 'Annullamento...' : 'Sì, annulla la prenotazione'}
        yesLabel={`Conferma l'annullamento della prenotazione di ${name}`}
        onYes={() => cancel.run(stay)}
        onNo={stopAsking}
      >
        Annullare la prenotazione di <strong>{name}</strong>? La camera torna libera, all'ospite arriva la
        disdetta e gli eventuali importi già incassati online vengono rimborsati al netto della caparra.
        L'operazione non si annulla.
      </Question>
    ),
  };

  return (
    <fieldset
      className="hotel-board__card hotel-board__booking"
      aria-label={name}
      disabled={confirm.busy || cancel.busy || noShow.busy}
    >
      <div className="hotel-board__facts">
        <div className="cluster">
          <h3>{name}</h3>
          <UnitBadge stay={stay} />
          <Contacts stay={stay} />
        </div>
        <p>{bookedRoomText(stay)}</p>
        <NotReadyMark stay={stay} />
        <StayDates stay={stay} />
        <MoneyLine stay={stay} />
        {stay.notes && <p className="soft">{stay.notes}</p>}
      </div>
      {asking ? questions[asking] : buttons}
    </fieldset>
  );
}

/**
 * Sums up the money of the booking in one line. The room total is left out when it is 0, but the
 * tourist tax is shown even then.
 */
function MoneyLine({ stay }: { stay: HotelStay }) {
  // Missing amounts count as 0, so a booking without a known total looks the same as one with a
  // total of 0.
  const total = stay.totalAmountCents ?? 0;
  const tax = stay.tassaSoggiornoCents ?? 0;
  const taxPaid = stay.tassaSoggiornoIncassataOnlineCents ?? 0;
  const paid = stay.paidAmountCents ?? 0;
  // With a tax of 600 cents, 600 paid online reads as fully collected, while 200 paid shows that
  // amount. With nothing paid, the remark is left out.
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
