import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { StaleNotice } from '../ui/reading/AsyncView';
import { useToday } from '../ui/reading/useToday';
import { useTodayQuery } from '../ui/reading/useTodayQuery';
import { umbrellasQuery } from './beachApi';
import { polledBeachReservationsQuery } from './reservations/beachReservationsApi';
import { beachReservationOverdue } from './reservations/beachReservationsModel';
import { umbrellaDays } from './umbrellaDay';

interface UmbrellaDaysOptions {
  /** An unanswered request of past days comes before how the umbrella stands today. */
  showsOverdue?: boolean;
}

/** The umbrellas, and how each stands today. */
export function useUmbrellaDays({ showsOverdue = false }: UmbrellaDaysOptions = {}) {
  // Who rents an umbrella is told for today: the cache may hold yesterday's.
  // The map stays open all day, and no event tells what colleagues assign and guests book meanwhile.
  const umbrellas = useTodayQuery({ ...umbrellasQuery, refetchInterval: 30_000 });
  const reservations = useQuery({ ...polledBeachReservationsQuery, retry: false });
  const today = useToday();
  const days = useMemo(() => {
    // Before the bookings have answered, a booked umbrella would look free.
    if (!umbrellas.data || reservations.isPending) return undefined;
    const bookings = reservations.data ?? [];
    const counted = showsOverdue
      ? bookings
      : bookings.filter((booking) => !beachReservationOverdue(booking, today));
    return umbrellaDays(umbrellas.data, counted, today);
  }, [umbrellas.data, reservations.isPending, reservations.data, today, showsOverdue]);

  const refetch = () => Promise.all([umbrellas.refetch(), reservations.isError && reservations.refetch()]);

  return {
    /** For `AsyncView`. */
    read: { data: days && umbrellas.data, error: umbrellas.error, refetch },
    days: days ?? NO_DAYS,
    hasReservations: reservations.data !== undefined,
    /** Stands above the umbrellas while their bookings can't be read. Where both are old, `AsyncView` says so. */
    warning: days && reservations.isError && !(umbrellas.error && reservations.data) && (
      <StaleNotice
        what="le prenotazioni"
        message="Non riesco a leggere le prenotazioni: un ombrellone «libero» potrebbe essere prenotato."
        onRetry={() => void reservations.refetch()}
      />
    ),
  };
}

const NO_DAYS: ReturnType<typeof umbrellaDays> = new Map();
