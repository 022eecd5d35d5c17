/*
 * Moves one reservation to another status from the phone. A press enters through the returned run,
 * which checks it against the status the user has seen before it reaches change. That hands
 * sendOrQueue two ways to do the work: send for the network and queueStatus for the outbox.
 * Success writes the new status to the cached list, while failure has the list read again.
 */
import { useQueryClient } from '@tanstack/react-query';
import { hapticFeedback } from '../../core/native/haptics';
import {
  reservationsQuery,
  type Reservation,
  type ReservationStatus,
} from '../../reservations/records/reservationRecords';
import { applyToReservations, setReservationStatus } from '../../reservations/reservationsApi';
import { needsStep, useSeenStatus } from '../../ui/writing/seenStatus';
import { useAction } from '../../ui/writing/useAction';
import { mobileErrorMessage } from '../mobileErrors';
import { sendOrQueue } from '../outbox/sendOrQueue';
import { queueStatus } from './todaysReservations';

/** Changes a reservation's status: at once, or through the outbox if there is no answer. */
export function useMobileReservationChange(reservation: Reservation, isQueued: boolean, onDone: () => void) {
  const client = useQueryClient();
  const readAgain = () => void client.invalidateQueries({ queryKey: reservationsQuery.queryKey });

  async function send(status: ReservationStatus): Promise<void> {
    const statusIn = (all: Reservation[]) => all.find(({ id }) => id === reservation.id)?.status;
    // The status on screen travels with the target, so needsStep can weigh both against the list.
    // If it answers no, the request is skipped, but the list is still invalidated.
    const step = { seen: reservation.status, target: status };
    if (await needsStep(client, reservationsQuery, statusIn, step))
      await setReservationStatus(reservation.id, status);
    readAgain();
  }
  const change = (status: ReservationStatus) =>
    sendOrQueue(
      isQueued,
      () => queueStatus(reservation, status),
      () => send(status),
    );

  const isSeen = useSeenStatus(reservation.status);
  const action = useAction(change, {
    failed: 'Non è stato possibile aggiornare la prenotazione.',
    describe: mobileErrorMessage,
    onFailed() {
      hapticFeedback('error');
      readAgain();
    },
    onDone(feel, status) {
      hapticFeedback(feel);
      applyToReservations(client, reservation.id, { status });
      onDone();
    },
  });
  return {
    ...action,
    run: async (status: ReservationStatus) => isSeen(status) && action.run(status),
  };
}
