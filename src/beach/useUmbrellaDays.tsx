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
  /** If true, an unanswered booking whose last day is over marks the umbrella as late. */
  showsOverdue?: boolean;
}

/** Reads the umbrellas and their status today. */
export function useUmbrellaDays({ showsOverdue = false }: UmbrellaDaysOptions = {}) {
  // Renters are only valid for today, and the cache may be from yesterday.
  // Poll, because the page stays open all day, and no event announces new bookings and rentals.
  const umbrellas = useTodayQuery({ ...umbrellasQuery, refetchInterval: 30_000 });
  const reservations = useQuery({ ...polledBeachReservationsQuery, retry: false });
  const today = useToday();
  const days = useMemo(() => {
    // Wait for the bookings: without them, a booked umbrella would look free.
    if (!umbrellas.data || reservations.isPending) return undefined;
    const bookings = reservations.data ?? [];
    const counted = showsOverdue
      ? bookings
      : bookings.filter((booking) => !beachReservationOverdue(booking, today));
    return umbrellaDays(umbrellas.data, counted, today);
  }, [umbrellas.data, reservations.isPending, reservations.data, today, showsOverdue]);

  const refetch = () => Promise.all([umbrellas.refetch(), reservations.isError && reservations.refetch()]);

  return {
    read: { data: days && umbrellas.data, error: umbrellas.error, refetch },
    days: days ?? NO_DAYS,
    hasReservations: reservations.data !== undefined,
    /** Shown above the umbrellas if the bookings can't be read. If both are stale, `AsyncView` already says so. */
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
