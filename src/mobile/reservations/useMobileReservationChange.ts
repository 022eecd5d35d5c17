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
import { isNetworkError, mobileErrorMessage } from '../mobileErrors';
import { flushOutbox } from '../outbox/outbox';
import { queueStatus } from './todaysReservations';

/** Moves a reservation on: at once, or through the outbox when nobody answers. */
export function useMobileReservationChange(reservation: Reservation, isQueued: boolean, onDone: () => void) {
  const client = useQueryClient();
  const readAgain = () => void client.invalidateQueries({ queryKey: reservationsQuery.queryKey });

  async function change(status: ReservationStatus): Promise<'success' | 'warning'> {
    // A change that waits must not be overtaken by the next: this one takes its place.
    if (isQueued && (await queueStatus(reservation, status))) {
      void flushOutbox();
      return 'warning';
    }
    try {
      const statusIn = (all: Reservation[]) => all.find(({ id }) => id === reservation.id)?.status;
      const step = { seen: reservation.status, target: status };
      if (await needsStep(client, reservationsQuery, statusIn, step))
        await setReservationStatus(reservation.id, status);
      readAgain();
      return 'success';
    } catch (error) {
      if (isNetworkError(error) && (await queueStatus(reservation, status))) return 'warning';
      throw error;
    }
  }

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
