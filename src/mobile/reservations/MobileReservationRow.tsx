/*
 * Draws one reservation as a card, with its details, the next step in its life and a way to cancel
 * it. Both actions go through one `change` from `useMobileReservationChange`, so they share their
 * busy state and their error. Moving forward takes one tap, while cancelling first opens a sheet
 * that asks for confirmation. The status drawn is the one the caller passes in, which may still be
 * waiting for the network.
 */
import { useState } from 'react';
import { telHref } from '../../core/page/contactLinks';
import { formatDayMonthIt } from '../../core/text/dates';
import { badgePagamentoPrenotazione } from '../../cassa/deposits/caparraVersata';
import { shortTime } from '../../reservations/booking/bookingDays';
import type { Reservation, ReservationStatus } from '../../reservations/records/reservationRecords';
import { isClosed, RESERVATION_STATUS_CLASSES } from '../../reservations/reservationsModel';
import { useIsSwitchedOff } from '../../service/tables/useIsSwitchedOff';
import { FailureLine } from '../../ui/reading/FailureLine';
import type { Action } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { coversLabel, isForLater, isLate, isOfLastEvening, statusWord } from './todaysReservations';
import { useMobileReservationChange } from './useMobileReservationChange';

/**
 * The forward button for each status. A request goes from PENDING to CONFIRMED, then to ARRIVED. A
 * status without an entry, such as ARRIVED, gets no forward button, which is why the record is
 * partial.
 */
const NEXT_STEP: Partial<Record<ReservationStatus, { label: string; target: ReservationStatus }>> = {
  PENDING: { label: 'Conferma', target: 'CONFIRMED' },
  CONFIRMED: { label: 'Segna arrivato', target: 'ARRIVED' },
};

interface MobileReservationRowProps {
  reservation: Reservation;
  /** True if the reservation's status is waiting in the outbox. */
  queued: boolean;
  /**
   * The time in milliseconds. It comes from the caller, so all rows of one render judge lateness
   * and dates by the same moment.
   */
  now: number;
}

export function MobileReservationRow({ reservation, queued, now }: MobileReservationRowProps) {
  const { guestName, guestPhone, status, notes, tableNumber, selectedDishes } = reservation;
  // A closed reservation passes null instead of its table. The choice is made in the argument
  // because the hook itself can't be called conditionally.
  const isTableOff = useIsSwitchedOff(isClosed(reservation) ? null : reservation.tableId);
  const [isCancelling, setCancelling] = useState(false);
  // Gives the hook a way to close the cancel sheet, which doesn't close itself after its button is
  // tapped.
  const change = useMobileReservationChange(reservation, queued, () => setCancelling(false));
  // Lateness takes precedence over the status in the badge: a late CONFIRMED reservation reads 'in
  // ritardo', in the warning style.
  const late = isLate(reservation, now);
  const next = NEXT_STEP[status];
  const payment = badgePagamentoPrenotazione(reservation);

  // The error is shown in one place at a time: in the sheet while it is open, otherwise on the
  // card. A closed reservation has no buttons at all. `tableNumber != null` leaves out both null
  // and undefined but would keep a 0, and a dish without a quantity counts as one, so 'Risotto'
  // alone reads '1× Risotto'.
  return (
    <article className="card m-reservation" aria-label={guestName} data-status={status} data-late={late}>
      <header className="m-reservation__head">
        <b className="m-reservation__time num">{shortTime(reservation.reservationTime)}</b>
        <p>
          <b>{guestName || 'Senza nome'}</b>{' '}
          <span className="small soft">
            {isForLater(reservation, now) && `${formatDayMonthIt(reservation.reservationDate)} · `}
            {coversLabel(reservation.guestsCount)}
            {tableNumber != null && ` · tavolo ${tableNumber}${isTableOff ? ' (disattivato)' : ''}`}
            {isOfLastEvening(reservation, now) && ' · di ieri sera'}
          </span>
        </p>
        <span className={late ? 'state state--warning' : RESERVATION_STATUS_CLASSES[status]}>
          {late ? 'in ritardo' : statusWord(status)}
        </span>
      </header>
      {guestPhone ? (
        <a className="m-reservation__phone" href={telHref(guestPhone)}>
          📞 {guestPhone}
        </a>
      ) : (
        <p className="small soft">Nessun telefono lasciato</p>
      )}
      {selectedDishes && selectedDishes.length > 0 && (
        <p className="small">
          Piatti già scelti:{' '}
          {selectedDishes.map(({ name, quantity }) => `${quantity ?? 1}× ${name}`).join(', ')}
        </p>
      )}
      {notes && <p className="small">Nota: {notes}</p>}
      {payment && <p className="small">{payment.label}</p>}
      {queued && (
        <p className="small soft" role="status">
          In attesa di rete — parte da sé appena torna il collegamento.
        </p>
      )}
      {!isCancelling && <FailureLine>{change.error}</FailureLine>}
      {!isClosed(reservation) && (
        <div className="m-reservation__actions">
          {next && (
            <MobileButton size="hot" disabled={change.busy} onClick={() => void change.run(next.target)}>
              {next.label}
            </MobileButton>
          )}
          <MobileButton
            variant={status === 'PENDING' ? 'danger' : 'secondary'}
            disabled={change.busy}
            onClick={() => setCancelling(true)}
          >
            {status === 'PENDING' ? 'Rifiuta' : 'Cancella'}
          </MobileButton>
        </div>
      )}
      {isCancelling && (
        <MobileReservationCancelSheet
          reservation={reservation}
          change={change}
          onClose={() => setCancelling(false)}
        />
      )}
    </article>
  );
}

interface CancelSheetProps {
  reservation: Reservation;
  /**
   * The row's own action, not a second one, so a change running from the card also disables the
   * button here.
   */
  change: Action<[ReservationStatus]>;
  onClose: () => void;
}

/**
 * Asks before a reservation is cancelled. The parent mounts it when needed, so `open` is fixed.
 */
function MobileReservationCancelSheet({ reservation, change, onClose }: CancelSheetProps) {
  // Changes the wording alone: a request is refused and a reservation is cancelled, but both run
  // the same change to CANCELLED.
  const isRequest = reservation.status === 'PENDING';
  // For a reservation paid online, the warning says that the refund and the receipt are handled
  // elsewhere, as this button changes nothing but the status. If the change fails, the error
  // appears under the text.
  return (
    <MobileSheet
      open
      title={`${isRequest ? 'Rifiutare' : 'Cancellare'} ${reservation.guestName}?`}
      onClose={onClose}
      footer={
        <MobileButton
          variant="danger"
          block
          disabled={change.busy}
          onClick={() => void change.run('CANCELLED')}
        >
          {isRequest ? 'Sì, rifiuta' : 'Sì, cancella'}
        </MobileButton>
      }
    >
      <p>
        {shortTime(reservation.reservationTime)} · {coversLabel(reservation.guestsCount)}
      </p>
      {reservation.paymentStatus === 'PAID' && (
        <p className="notice notice--warning">
          Questa prenotazione è pagata online: il rimborso e l'annullo dello scontrino si gestiscono dal
          gestionale, non da qui.
        </p>
      )}
      <FailureLine>{change.error}</FailureLine>
    </MobileSheet>
  );
}
