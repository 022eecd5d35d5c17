/*
 * Offers the actions that a reservation's state allows and runs them. Status changes share one
 * hook, deletion has its own, and refunds and receipt corrections continue in a dialog. Confirming
 * and arrival run at once, while no-show, cancellation and deletion wait for the answer to a
 * question. A running status change or deletion disables all the buttons.
 */
import { useByServiceClock } from '../../service/orders/serviceClock';
import { useOpenDialog } from '../../ui/dialogs/DialogHost';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useStatusChange } from '../../ui/writing/useStatusChange';
import { reservationsQuery, type Reservation } from '../records/reservationRecords';
import { deleteReservation, setReservationStatus } from '../reservationsApi';
import {
  canCorrectReservationReceipt,
  canMarkNoShow,
  canRefundReservation,
  CORRECTION_LABEL,
  isClosed,
  isDayOver,
  REFUND_LABEL,
  testoConfermaAnnullamento,
  testoConfermaEliminazione,
} from '../reservationsModel';
import { CorrectionDialog, RefundDialog } from './refundDialogs';
import { useReservationChange } from './useReservationChange';

/** The buttons for one reservation, with the questions that some of them ask first. */
export function ReservationActions({ reservation, today }: { reservation: Reservation; today: string }) {
  const { id, guestName, status, paymentRequestId: paymentId } = reservation;
  const confirm = useConfirm();
  // This follows the service clock and only hides the confirm button. The no-show button depends
  // on the day passed in as today.
  const isOver = useByServiceClock((now) => isDayOver(reservation, now));
  const openDialog = useOpenDialog();
  // All four moves, to CONFIRMED, ARRIVED, NO_SHOW and CANCELLED, go through this one hook, so its
  // busy flag covers each of them.
  const moving = useStatusChange(reservationsQuery, reservation, setReservationStatus, {
    failed: 'Non è stato possibile aggiornare la prenotazione.',
  });
  // changeOf gives null because a deleted reservation leaves no changed record behind.
  const deleting = useReservationChange(id, () => deleteReservation(id), {
    changeOf: () => null,
    failed: 'Non è stato possibile eliminare la prenotazione.',
  });

  // The status changes only in the callback, after the guest's absence is confirmed. A reservation
  // without a name gets a neutral wording in the title.
  const markNoShow = () =>
    confirm(
      {
        title: `Segnare il mancato arrivo di ${guestName || 'questa prenotazione'}?`,
        text: 'Al cliente non viene mandata alcuna email e non parte alcun rimborso automatico: un eventuale incasso resta dov’è.',
        confirm: 'Segna come non presentato',
      },
      () => moving.run('NO_SHOW'),
    );

  // Staff who pressed "È arrivato" for the wrong guest may take "Annulla" for the way back.
  const cancel = () =>
    confirm(
      {
        title: `Prenotazione di ${guestName}`,
        text: (
          <p className="reservations__question">
            {reservation.paymentStatus === 'PAID'
              ? testoConfermaAnnullamento(reservation)
              : 'Il tavolo torna libero e la prenotazione non si può ripristinare: andrebbe rifatta.'}
          </p>
        ),
        confirm: 'Sì, annulla la prenotazione',
        back: 'No, mantieni la prenotazione',
      },
      () => moving.run('CANCELLED'),
    );

  // The delete button is shown in every status, so the text of the question is built from the
  // reservation itself.
  const remove = () =>
    confirm(
      {
        title: 'Eliminare questa prenotazione?',
        text: <p className="reservations__question">{testoConfermaEliminazione(reservation)}</p>,
        confirm: 'Elimina',
      },
      deleting.run,
    );

  // Returns a click handler for the given dialog, so refund and correction share one way of
  // opening. Both dialogs have to accept the props of RefundDialog. The check against null also
  // narrows paymentId for the dialog, and an id of 0 would still open it.
  const giveBack = (Question: typeof RefundDialog) => () =>
    paymentId != null &&
    openDialog((close) => <Question reservation={reservation} paymentId={paymentId} onClose={close} />);

  // This is a function that returns an element, not a component. A component defined during render
  // would be a new type each time, and React would rebuild the buttons and lose the focus.
  const button = (label: string, look: string, onClick: () => unknown, title?: string) => (
    <button
      type="button"
      className={`button button--small ${look}`}
      title={title}
      disabled={moving.busy || deleting.busy}
      onClick={onClick}
    >
      {label}
    </button>
  );

  // Each condition is tested separately, so several buttons can appear together. A PENDING
  // reservation whose day is over loses the confirm button but keeps the delete button.
  return (
    <div className="record__actions">
      {status === 'PENDING' && !isOver && button('✓ Conferma', 'button--main', () => moving.run('CONFIRMED'))}
      {status === 'CONFIRMED' &&
        button(
          '🍽️ È arrivato',
          'button--line',
          () => moving.run('ARRIVED'),
          'Gli ordini di quel tavolo verranno collegati a questa prenotazione',
        )}
      {canMarkNoShow(reservation, today) &&
        button(
          '🚫 Non presentato',
          'button--plain',
          markNoShow,
          'Il cliente non si è presentato: niente email, niente rimborso automatico',
        )}
      {!isClosed(reservation) && button('✗ Annulla', 'button--plain', cancel)}
      {canRefundReservation(reservation) && button(REFUND_LABEL, 'button--plain', giveBack(RefundDialog))}
      {canCorrectReservationReceipt(reservation) &&
        button(CORRECTION_LABEL, 'button--plain', giveBack(CorrectionDialog))}
      {button('Elimina', 'button--plain button--danger', remove)}
    </div>
  );
}
