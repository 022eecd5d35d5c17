/*
 * Shows one stay on the board, with the buttons that `stayOffers` allows for its column and day.
 * Check-in runs directly, a no-show first asks for confirmation in place of the buttons, and
 * check-out opens a dialog. Folding hides only the details: the buttons and the note stay visible.
 */
import { useState } from 'react';
import { CheckOutDialog } from './CheckOutDialog';
import { NotReadyMark } from './NotReadyMark';
import { NoShowQuestion, useNoShow } from './NoShowQuestion';
import { Contacts, StayDates, UnitBadge } from './stayCardParts';
import { StayExemptions } from './StayExemptions';
import { partyText, stayOffers, type BoardColumn, type HotelStay } from './staysModel';
import { useStayAction } from './useStayAction';

interface StayCardProps {
  stay: HotelStay;
  /**
   * Not just passed to `stayOffers`: the warning about an unready room appears only under
   * arrivals, and the check-out button has a different style under departures.
   */
  column: BoardColumn;
  today: string;
  /** True in a long column, where a card starts with only the room, the guest, the buttons and any note. */
  startsFolded: boolean;
}

export function StayCard({ stay, column, today, startsFolded }: StayCardProps) {
  const name = stay.guestName;
  const offers = stayOffers(stay, column, today);
  // `startsFolded` is only the initial value. If the column grows or shrinks later, a mounted card
  // keeps the state that staff left it in.
  const [isFolded, setFolded] = useState(startsFolded);
  // The question also requires `offers.noShow`. If fresh data withdraws that offer while the
  // question is open, the card falls back to its buttons, even though this flag is still true.
  const [isAsking, setAsking] = useState(false);
  // The dialog is mounted only while this is true, so each opening starts with fresh component
  // state.
  const [isLeaving, setLeaving] = useState(false);
  const checkIn = useStayAction('checkIn', {
    done: `Check-in effettuato per ${name}.`,
    failed: 'Errore durante il check-in.',
  });
  // Called here rather than in the question, because its busy flag has to disable the whole card,
  // including the check-in button.
  const noShow = useNoShow(stay);

  return (
    <fieldset
      className="hotel-board__card hotel-board__stay"
      aria-label={name}
      disabled={checkIn.busy || noShow.busy}
    >
      <h3>
        <button
          type="button"
          className="hotel-board__fold"
          aria-expanded={!isFolded}
          onClick={() => setFolded(!isFolded)}
        >
          <strong className="num">{stay.roomNumber}</strong> <span title={name}>{name}</span>
        </button>
      </h3>
      {isAsking && offers.noShow ? (
        <NoShowQuestion stay={stay} noShow={noShow} onNo={() => setAsking(false)} />
      ) : (
        <div className="hotel-board__actions">
          {offers.withoutCheckIn && <span className="state state--warning">senza check-in</span>}
          {offers.checkIn && column === 'arrivals' && <NotReadyMark stay={stay} />}
          {offers.noShow && (
            <button
              type="button"
              className="button button--small button--plain button--danger"
              aria-label={`Segna che ${name} non si è presentato`}
              onClick={() => setAsking(true)}
            >
              Non si è presentato
            </button>
          )}
          {offers.checkIn && (
            <button
              type="button"
              className="button button--small button--quiet"
              onClick={() => void checkIn.run(stay)}
            >
              {checkIn.busy ? 'Check-in...' : 'Check-in'}
            </button>
          )}
          {offers.checkOut && (
            <button
              type="button"
              className={`button button--small button--${column === 'departures' ? 'quiet' : 'plain'}`}
              onClick={() => setLeaving(true)}
            >
              Check-out
            </button>
          )}
        </div>
      )}
      {stay.notes && <p className="hotel-board__note">{stay.notes}</p>}
      <div className="hotel-board__facts" hidden={isFolded}>
        <p>
          Camera {stay.roomNumber} · {partyText(stay)}
        </p>
        <UnitBadge stay={stay} />
        <StayDates stay={stay} />
        <Contacts stay={stay} />
        <StayExemptions stay={stay} />
      </div>
      {isLeaving && <CheckOutDialog stay={stay} onClose={() => setLeaving(false)} />}
    </fieldset>
  );
}
