/*
 * Holds the sheets that open from the phone's board: one for a room, with check-in and check-out,
 * and one for a booking that waits for confirmation. Both take their stay from the caller and keep
 * no copy, so a refresh of the board changes what they show while they are open. Each write goes
 * through useStayAction, whose busy flag locks the buttons and is passed to the sheet, and whose
 * error is shown at the top of the content.
 */
import { mailHref, telHref } from '../../core/page/contactLinks';
import { formatDayAndTimeIt } from '../../core/text/dates';
import { joinWithDots } from '../../core/text/values';
import { floorLabel } from '../../hotel/hotelModel';
import { DepartureBalance, useIsBalanceComing } from '../../hotel/charges/DepartureBalance';
import { NotReadyMark } from '../../hotel/stays/NotReadyMark';
import type { RoomBoardTile } from '../../hotel/stays/roomTiles';
import { bookedRoomText, partyText, type HotelStay } from '../../hotel/stays/staysModel';
import { useStayAction } from '../../hotel/stays/useStayAction';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useSeenStatus } from '../../ui/writing/seenStatus';
import { combineActions } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';

/**
 * A billing unit that isn't listed here is shown as its raw code.
 */
const STAY_BILLING_LABELS = { NIGHTLY: 'notturno', DAILY: 'giornaliero', HOURLY: 'orario' };

const datesOf = ({ checkinAt, checkoutAt }: HotelStay) =>
  `${formatDayAndTimeIt(checkinAt)} → ${formatDayAndTimeIt(checkoutAt)}`;

/**
 * Used for the guest of the room and for the one who is leaving, so that both read the same when
 * they share a sheet.
 */
const StayLines = ({ stay }: { stay: HotelStay }) => (
  <div>
    <p>
      <strong>{stay.guestName}</strong>
    </p>
    <p>{datesOf(stay)}</p>
    <p className="soft">
      {partyText(stay)} · {STAY_BILLING_LABELS[stay.billingUnit] ?? stay.billingUnit}
    </p>
    {stay.notes && <p>{stay.notes}</p>}
  </div>
);

/**
 * A room can have two guests on one day: leaving is the one who departs, with a card and a
 * check-out button of their own, and stay is the one the footer acts on. Without a stay the room
 * is described as free and the footer is empty.
 */
export function MobileRoomStaySheet({
  tile: { room, state, stay, showCheckin, showCheckout, leaving },
  onClose,
}: {
  tile: RoomBoardTile;
  onClose: () => void;
}) {
  // Check-in and check-out are separate actions so that each button can show its own progress
  // text.
  const checkIn = useStayAction(
    'checkIn',
    hapticOutcome('Non è stato possibile registrare il check-in.', onClose),
  );
  const checkOut = useStayAction(
    'checkOut',
    hapticOutcome('Non è stato possibile registrare il check-out.', onClose),
  );
  // Either action locks both buttons, so a check-in can't start while a check-out is still
  // running.
  const { busy, error } = combineActions(checkIn, checkOut);
  // The departing guest's balance comes first, because theirs is the check-out on offer when two
  // guests share the day.
  const isBalanceComing = useIsBalanceComing(leaving?.stay ?? stay);
  // The board refreshes every minute: a press on «Check-in» must not hit «Check-out» for a guest who just arrived.
  const isSeen = useSeenStatus(stay?.status);
  // Stays disabled while the balance is still coming, so nobody is checked out before the amount
  // due can be read. The press is dropped if isSeen refuses it.
  const checkOutButton = (guest: HotelStay) => (
    <MobileButton
      block
      variant="secondary"
      disabled={busy || isBalanceComing}
      onClick={() => isSeen('CHECKED_OUT') && void checkOut.run(guest)}
    >
      {checkOut.busy ? 'Check-out…' : 'Check-out'}
    </MobileButton>
  );
  const checkInButton = (guest: HotelStay) => (
    <MobileButton size="hot" block disabled={busy} onClick={() => void checkIn.run(guest)}>
      {checkIn.busy ? 'Check-in…' : 'Check-in'}
    </MobileButton>
  );

  // In the footer, check-in wins over check-out. It also stays there while checkIn.busy is true,
  // even if a refresh has already cleared showCheckin; otherwise the button would turn into
  // «Check-out» under the finger before the request has ended.
  return (
    <MobileSheet
      open
      title={`Camera ${room.roomNumber}`}
      busy={busy}
      onClose={onClose}
      footer={
        stay && (showCheckin || checkIn.busy ? checkInButton(stay) : showCheckout && checkOutButton(stay))
      }
    >
      <div className="stack">
        <p className="soft">{joinWithDots(state, floorLabel(room.floor))}</p>
        <FailureLine>{error}</FailureLine>
        {leaving && (
          <section className="reception__card" aria-label="Parte oggi">
            <p className="soft">{leaving.state}</p>
            <StayLines stay={leaving.stay} />
            <DepartureBalance stay={leaving.stay} />
            {checkOutButton(leaving.stay)}
          </section>
        )}
        {stay ? (
          <>
            <StayLines stay={stay} />
            {showCheckin && <NotReadyMark stay={stay} />}
            {showCheckout && <DepartureBalance stay={stay} />}
          </>
        ) : (
          <p>
            Camera {room.roomTypeName && `(${room.roomTypeName}) `}libera. Il nuovo soggiorno si crea dal
            gestionale, in «Soggiorni».
          </p>
        )}
      </div>
    </MobileSheet>
  );
}

/**
 * Offers the phone number before the confirmation, since these bookings are settled by a call.
 * Without a number a sentence takes the link's place, while a missing email just leaves its link
 * out.
 */
export function MobilePendingBookingSheet({ stay, onClose }: { stay: HotelStay; onClose: () => void }) {
  const { guestName, guestPhone, guestEmail, roomNumber } = stay;
  const { run, busy, error } = useStayAction(
    'confirm',
    hapticOutcome('Non è stato possibile confermare la prenotazione.', onClose),
  );
  return (
    <MobileSheet
      open
      title={`Prenotazione di ${guestName}`}
      busy={busy}
      onClose={onClose}
      footer={
        <MobileButton
          size="hot"
          block
          aria-label={`Conferma la prenotazione di ${guestName}, camera ${roomNumber}`}
          disabled={busy}
          onClick={() => void run(stay)}
        >
          {busy ? 'Conferma…' : 'Conferma prenotazione'}
        </MobileButton>
      }
    >
      <div className="stack">
        <p className="soft">da confermare</p>
        <FailureLine>{error}</FailureLine>
        <p>
          <strong>{guestName}</strong>
        </p>
        {guestPhone ? (
          <a
            className="button button--line"
            href={telHref(guestPhone)}
            aria-label={`Chiama ${guestName} al ${guestPhone}`}
          >
            ☎ {guestPhone}
          </a>
        ) : (
          <p>Nessun numero di telefono in prenotazione.</p>
        )}
        {guestEmail && <a href={mailHref(guestEmail)}>✉ {guestEmail}</a>}
        <p>{datesOf(stay)}</p>
        <p>{bookedRoomText(stay)}</p>
        <NotReadyMark stay={stay} />
        {stay.notes && <p>{stay.notes}</p>}
        <p className="help">
          Confermando, all'ospite parte in automatico l'email di conferma. Se invece rinuncia, la prenotazione
          si annulla dal gestionale, in «Soggiorni».
        </p>
      </div>
    </MobileSheet>
  );
}
