/*
 * Shows one umbrella with its rental and booking, and offers the single kind of action that fits
 * its state: decide a pending booking, release a rental, or assign the umbrella for today.
 * useUmbrellaActions owns the three writes and the typed name. Its result goes to the sheet, which
 * shows the combined error and busy state, and to the footer, which draws the buttons. The three
 * writes refresh the same reads and receive the sheet's onClose as their follow-up.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { umbrellasQuery } from '../../beach/beachApi';
import type { BeachRental, BeachUmbrella } from '../../beach/beachModel';
import {
  cancelRental,
  createRental,
  isCancelled,
  RENTAL_READS,
  rentalsQuery,
} from '../../beach/rentals/rentalsApi';
import { currentRental, newRentalForm, rentalProblems, rentedLine } from '../../beach/rentals/rentalsModel';
import {
  beachReservationsQuery,
  decideBeachReservation,
} from '../../beach/reservations/beachReservationsApi';
import { beachPeriodLabel, refusalQuestion } from '../../beach/reservations/beachReservationsModel';
import { useSeenStatus } from '../../ui/writing/seenStatus';
import { useStatusChange } from '../../ui/writing/useStatusChange';
import { formatDayMonthIt, todayInRome } from '../../core/text/dates';
import { joinWithDots } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FieldError } from '../../ui/fields/FieldError';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { hapticOutcome } from '../outcomes';
import { MobileSheet } from '../MobileSheet';
import { bookingTerms, DECISION_FAILED, sunbeds } from './beachWording';
import type { UmbrellaTile } from './umbrellaTiles';

interface MobileUmbrellaSheetProps {
  /**
   * Rebuilt by the map after each refresh, so its state can change while the sheet is open.
   */
  tile: UmbrellaTile;
  onClose: () => void;
}

/** Shows one umbrella, and what can be done with it now. */
export function MobileUmbrellaSheet({ tile, onClose }: MobileUmbrellaSheetProps) {
  const { umbrella, reservation } = tile;
  const actions = useUmbrellaActions(tile, onClose);
  // Must stay in step with the branches of Actions, whose last branch shows the assign form for
  // whatever the first two don't catch. A seasonal umbrella with no renter name and no pending
  // booking gets no footer, and so can't be assigned here.
  const hasAction = tile.reservationPending || umbrella.rentedToName || tile.dayState === 'LIBERO';
  return (
    <MobileSheet
      open
      title={`Ombrellone ${tile.number}`}
      busy={actions.busy}
      onClose={onClose}
      footer={hasAction && <Actions tile={tile} actions={actions} />}
    >
      <p>
        <strong>{joinWithDots(tile.state, umbrella.sector)}</strong>
      </p>
      {umbrella.rentedToName && <p>{rentedLine(umbrella, (day) => `fino al ${formatDayMonthIt(day)}`)}</p>}
      {umbrella.status === 'ABBONATO' && !umbrella.rentedToName && (
        <p>Abbonamento stagionale. Le modifiche si fanno dal gestionale, in «Ombrelloni».</p>
      )}
      {reservation && (
        <section className="beach-card__note">
          <h3 className="record__title">
            {tile.reservationPending ? 'Prenotazione da confermare' : 'Prenotazione'}
          </h3>
          <p>
            <span dir="auto">{reservation.guestName}</span>
            {reservation.guestPhone && ` · ${reservation.guestPhone}`}
          </p>
          <p>{joinWithDots(beachPeriodLabel(reservation), bookingTerms(reservation))}</p>
        </section>
      )}
      {tile.dayState === 'LIBERO' && !reservation && <p>Libero. «Assegna» lo occupa per oggi.</p>}
      <p className="soft">
        {tile.value} al giorno · {sunbeds(umbrella.lettiniCount)}
      </p>
      <FailureLine>{actions.error}</FailureLine>
    </MobileSheet>
  );
}

function useUmbrellaActions({ umbrella, reservation }: UmbrellaTile, onDone: () => void) {
  // The tile's state is built from rentals and bookings together, so each of the three writes
  // refreshes both.
  const refresh = [...RENTAL_READS, beachReservationsQuery.queryKey];
  // Held here and not in the footer, because the write and the check for an existing assignment
  // both need it.
  const [name, setName] = useState('');
  const sendOnce = useSendOnce();
  // Tells sendOnce how to recognise in the umbrella list that this assignment is already stored.
  const isAssigned = {
    list: umbrellasQuery,
    // The typed name is trimmed before comparing, so "Anna " matches a stored "Anna".
    matches: ({ id, rentedToName }: BeachUmbrella) => id === umbrella.id && rentedToName === name.trim(),
  };
  // The form is built when the write runs, so its day is the current one in Rome even if the sheet
  // was opened before midnight. The name comes after the spread and so replaces the form's own.
  const createToday = () => createRental(umbrella, { ...newRentalForm(todayInRome()), name });
  const assign = useAction(() => sendOnce(createToday, isAssigned), {
    ...hapticOutcome('Assegnazione non riuscita. Riprova.', onDone),
    refresh,
    ifUnconfirmed: unknownWhether("l'ombrellone è stato assegnato", 'il suo stato'),
  });
  const free = useAction(cancelRental, {
    ...hapticOutcome('Non è stato possibile liberare l’ombrellone.', onDone),
    refresh,
    // isCancelled takes the rental first and returns a function of the client, so this only adapts
    // the order of the arguments.
    isDone: (client, rental) => isCancelled(rental)(client),
  });
  // Called even without a booking, since hooks must run on each render. The footer uses it only
  // when the booking exists.
  const decide = useStatusChange(beachReservationsQuery, reservation, decideBeachReservation, {
    ...hapticOutcome(DECISION_FAILED, onDone),
    refresh,
  });
  // The combined actions supply the one busy flag and one error that the sheet and the buttons
  // share, so a running write blocks the others.
  return {
    name,
    setName,
    assign,
    free,
    decide,
    ...combineActions(assign, free, decide),
  };
}

/**
 * Picks the action in a fixed order: a pending booking comes before a rental, and a rental before
 * assigning. An umbrella that is rented and also has a pending booking therefore offers the
 * decision first. The hooks stand above the early returns because React needs them in the same
 * order on each render.
 */
function Actions({ tile, actions }: { tile: UmbrellaTile; actions: ReturnType<typeof useUmbrellaActions> }) {
  const { umbrella, reservation } = tile;
  const { name, setName, assign, free, decide, busy } = actions;
  // Only the problem with the name is taken, because the other form values come from newRentalForm
  // and can't be edited here.
  const { errors, check } = useFieldErrors({
    name: rentalProblems({ ...newRentalForm(todayInRome()), name }).name,
  });
  // Without a renter name there is nothing to release, so nothing is read.
  const rentals = useQuery({ ...rentalsQuery(umbrella.id), enabled: Boolean(umbrella.rentedToName) });
  const confirm = useConfirm();
  // The map refreshes every 30 seconds: a press on «Assegna» must not hit the «Libera» of a colleague's guest.
  const isSeen = useSeenStatus(tile.dayState);

  // Ends a rental, asking first only if days remain after today. On 10 July, one that ends on the
  // 10th is cancelled at once, while one that ends on the 20th opens the question. When isSeen
  // returns false the press does nothing.
  function release(rental: BeachRental): void {
    if (!isSeen('LIBERO')) return;
    const act = () => free.run(rental);
    if (rental.endDate <= todayInRome()) return void act();
    // This also cancels the remaining days, and with wet fingers the wrong umbrella is quickly tapped.
    confirm(
      {
        title: `Annullare il noleggio di ${rental.renterName}?`,
        text: `Dura fino al ${formatDayMonthIt(rental.endDate)}: l'ombrellone tornerà libero anche nei giorni che restano.`,
        confirm: 'Annulla il noleggio',
        back: 'Mantieni il noleggio',
      },
      act,
    );
  }

  // Accepting passes through the isSeen check, while refusing opens a question that already needs
  // a second press.
  if (tile.reservationPending && reservation)
    return (
      <>
        <MobileButton
          size="hot"
          block
          disabled={busy}
          onClick={() => isSeen('PRENOTATO') && decide.run('CONFIRMED')}
        >
          Accetta
        </MobileButton>
        <MobileButton
          variant="secondary"
          block
          disabled={busy}
          onClick={() => confirm(refusalQuestion(reservation), () => decide.run('CANCELLED'))}
        >
          Rifiuta
        </MobileButton>
      </>
    );
  if (umbrella.rentedToName) {
    // Comes before the button, which would otherwise stay disabled without a rental and give no
    // way to read again.
    if (rentals.isError)
      return (
        <LoadFailure message="Non riesco a leggere il noleggio." onRetry={() => void rentals.refetch()} />
      );
    // A cached list is ignored until a read made since this footer appeared has finished, so a
    // press can't cancel a rental picked from old data. Until then the button is disabled. With
    // several rentals, the umbrella's rentedUntil tells which is the current one.
    const rental = rentals.isFetchedAfterMount ? currentRental(rentals.data ?? [], umbrella) : undefined;
    return (
      <MobileButton
        variant="secondary"
        block
        disabled={busy || !rental}
        onClick={() => rental && release(rental)}
      >
        Libera
      </MobileButton>
    );
  }
  // Given the condition on the footer, this form is reached only when the umbrella is LIBERO. A
  // failed name check stops the press before the write starts.
  return (
    <>
      <input
        className="input"
        placeholder="Nome cliente"
        aria-label="Nome del cliente a cui assegnare l’ombrellone"
        aria-invalid={errors.name ? true : undefined}
        aria-describedby={errors.name && 'umbrella-renter-problem'}
        value={name}
        onChange={(event) => setName(event.target.value)}
      />
      <FieldError id="umbrella-renter-problem">{errors.name}</FieldError>
      <MobileButton size="hot" block disabled={busy} onClick={() => check() && void assign.run()}>
        Assegna
      </MobileButton>
    </>
  );
}
