import type { UseQueryOptions } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { hotelRoomsQuery } from '../../hotel/hotelApi';
import { siteVisitsQuery } from '../../site/seo/searchTextsApi';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { useToday } from '../../ui/reading/useToday';
import { beachPendingQuery, beachUmbrellasQuery, dashboardStatsQuery, hotelStaysQuery } from './dashboardApi';
import type { BeachSummary, HotelSummary, Verticals } from './dashboardModel';

export type VenueFigures = ReturnType<typeof useVenueFigures>;

/** Reads the figures for the dashboard. Each request fails on its own. If a refresh fails, the last figures stay. */
export function useVenueFigures({ hotel, beach }: Verticals) {
  const { hasPermission } = useAuth();
  const stats = useFreshQuery(dashboardStatsQuery);
  const failure = stats.error;
  useEffect(() => {
    if (failure) console.error('[DashboardPage] failed to load dashboard stats:', failure);
  }, [failure]);

  const today = useToday();
  const hotelSummary: HotelSummary = {
    ...useFigures(ofDay(hotelStaysQuery, today), hotel && hasPermission('HOTEL_STAYS')),
    rooms: useFigures(hotelRoomsQuery, hotel && hasPermission('HOTEL_ROOMS'))?.length,
  };
  const beachSummary: BeachSummary = {
    ...useFigures(ofDay(beachUmbrellasQuery, today), beach && hasPermission('BEACH')),
    ...useFigures(beachPendingQuery, beach && hasPermission('BEACH')),
  };
  return {
    stats: stats.lastAnswer,
    statsFailed: stats.failed,
    visits: useFreshQuery(ofDay(siteVisitsQuery, today)).lastAnswer ?? undefined,
    hotel: hotelSummary,
    beach: beachSummary,
  };
}

/** Adds the day to the key, so that today's figures aren't shown tomorrow. */
const ofDay = <Query extends { queryKey: string[] }>(query: Query, day: string) => ({
  ...query,
  queryKey: [...query.queryKey, day],
});

/** Returns the figures only while the member may see them. */
function useFigures<Figures>(
  query: UseQueryOptions<Figures, Error, Figures, string[]>,
  allowed: boolean,
): Figures | undefined {
  const { lastAnswer } = useFreshQuery({ ...query, enabled: allowed });
  return allowed ? lastAnswer : undefined;
}
