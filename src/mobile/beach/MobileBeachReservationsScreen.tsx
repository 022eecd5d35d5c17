/*
 * Lets staff accept or refuse beach bookings on the phone. One polled query holds the bookings,
 * and the screen splits them by status into a tab to confirm and a tab of confirmed ones. Each row
 * sends its own decision and reports the outcome upwards, as a text on failure and an empty string
 * on success. The screen keeps that single message above the list, where it outlives the row that
 * caused it.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { joinWithDots } from '../../core/text/values';
import { formatCentsOrDash, umbrellaPlace } from '../../beach/beachModel';
import {
  beachReservationsQuery,
  decideBeachReservation,
  polledBeachReservationsQuery,
} from '../../beach/reservations/beachReservationsApi';
import {
  beachPeriodLabel,
  beachReservationOverdue,
  beachReservationsByStatus,
  currentFirst,
  refusalQuestion,
  toConfirmLabel,
  type BeachDecision,
  type BeachReservation,
} from '../../beach/reservations/beachReservationsModel';
import { OffSaleMark } from '../../beach/reservations/OffSaleMark';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useStatusChange } from '../../ui/writing/useStatusChange';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { useToday } from '../../ui/reading/useToday';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { withHaptics } from '../outcomes';
import { bookingTerms, DECISION_FAILED, withCount } from './beachWording';
import '../../styles/beach/beach.css';

/**
 * The keys are booking statuses and tab ids at once, and they also index the split lists below.
 */
const EMPTY = {
  PENDING: 'Nessuna prenotazione da confermare.',
  CONFIRMED: 'Nessuna prenotazione confermata.',
};
type Tab = keyof typeof EMPTY;
/**
 * One shared array, so data keeps the same identity until bookings load. A new [] on each render
 * would make the memo below recompute each time.
 */
const NONE: BeachReservation[] = [];

export default function MobileBeachReservationsScreen() {
  const reservations = useQuery(polledBeachReservationsQuery);
  const today = useToday();
  const [tab, setTab] = useState<Tab>('PENDING');
  const [problem, setProblem] = useState('');
  const { data = NONE } = reservations;
  // The day is a dependency because the order of confirmed bookings turns on it. On 10 July,
  // bookings for 10 and 30 July come first, followed by those for 9 July and 1 June.
  const lists = useMemo(
    () => ({
      PENDING: beachReservationsByStatus(data, 'PENDING'),
      CONFIRMED: currentFirst(beachReservationsByStatus(data, 'CONFIRMED'), today),
    }),
    [data, today],
  );
  // Without data the pending list is empty too, so the subtitle waits for the read instead of
  // reporting zero bookings.
  useMobileHeader({
    title: 'Prenotazioni lido',
    subtitle: reservations.data && toConfirmLabel(lists.PENDING.length),
  });

  return (
    <>
      <MobileTabs<Tab>
        label="Prenotazioni da mostrare"
        options={[
          { id: 'PENDING', label: withCount('Da confermare', lists.PENDING.length) },
          { id: 'CONFIRMED', label: withCount('Confermate', lists.CONFIRMED.length) },
        ]}
        value={tab}
        onChange={setTab}
      />
      <FailureLine>{problem}</FailureLine>
      <AsyncView query={reservations} what="le prenotazioni">
        {() => (
          <div className="stack">
            <PagedList key={tab} items={lists[tab]}>
              {(shown) =>
                shown.map((booking) => (
                  <MobileBeachReservationRow
                    key={booking.id}
                    booking={booking}
                    overdue={tab === 'PENDING' && beachReservationOverdue(booking, today)}
                    onProblem={setProblem}
                  />
                ))
              }
            </PagedList>
            {lists[tab].length === 0 && <EmptyNote>{EMPTY[tab]}</EmptyNote>}
          </div>
        )}
      </AsyncView>
    </>
  );
}

interface MobileBeachReservationRowProps {
  booking: BeachReservation;
  /**
   * Worked out by the screen, and true only on the tab of bookings to confirm. It changes the
   * card's look and label, not the actions offered.
   */
  overdue: boolean;
  /** Called when a decision fails. The row can't show the message, because a refresh may remove it from the list. */
  onProblem: (message: string) => void;
}

function MobileBeachReservationRow({ booking, overdue, onProblem }: MobileBeachReservationRowProps) {
  const { guestName, guestPhone, depositCents } = booking;
  // Decides whether the two buttons appear. A confirmed booking is shown for reading only.
  const isPending = booking.status === 'PENDING';
  // The two buttons share busy, so while one decision is being sent the opposite one can't be
  // pressed.
  const { run, busy } = useStatusChange(beachReservationsQuery, booking, decideBeachReservation, {
    failed: DECISION_FAILED,
    describe: mobileErrorMessage,
    onFailed: onProblem,
    // The message belongs to the screen, so a stored decision has to empty it explicitly; nothing
    // here would remove it otherwise.
    onStored: () => onProblem(''),
  });
  const confirm = useConfirm();
  // Clears the old message before sending, so a failure from an earlier press, perhaps on another
  // row, doesn't seem to belong to this one. The promise is not awaited, because failures come
  // back through onFailed.
  function decide(status: BeachDecision): void {
    onProblem('');
    void withHaptics(run(status));
  }
  // Overdue is tested first because an overdue booking is still PENDING. In the other order it
  // would read "da confermare" and lose its danger tone.
  const [state, tone] = overdue
    ? ['in ritardo', 'danger']
    : isPending
      ? ['da confermare', 'warning']
      : ['confermata', 'success'];

  // Accepting is sent at once, while refusing asks for confirmation first. A deposit of 0 or null
  // becomes false through the double negation, so no "acconto" part is built for it.
  return (
    <article className={overdue ? 'card beach-card beach-card--late' : 'card beach-card'}>
      <header>
        <h2>⛱️ {umbrellaPlace(booking)}</h2>
        <span className={`state state--${tone}`}>{state}</span>
      </header>
      <OffSaleMark reservation={booking} />
      <p>{beachPeriodLabel(booking)}</p>
      <p>
        <strong>{guestName}</strong>
      </p>
      {guestPhone ? (
        <a className="beach-card__phone" href={`tel:${guestPhone}`}>
          📞 {guestPhone}
        </a>
      ) : (
        <p className="soft">Nessun telefono lasciato</p>
      )}
      <p className="soft">
        {joinWithDots(bookingTerms(booking), !!depositCents && `acconto ${formatCentsOrDash(depositCents)}`)}
      </p>
      {isPending && (
        <>
          <MobileButton size="hot" block disabled={busy} onClick={() => decide('CONFIRMED')}>
            Accetta
          </MobileButton>
          <MobileButton
            variant="danger"
            block
            disabled={busy}
            onClick={() => confirm(refusalQuestion(booking), () => decide('CANCELLED'))}
          >
            Rifiuta
          </MobileButton>
        </>
      )}
    </article>
  );
}
