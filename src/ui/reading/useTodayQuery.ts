import { useQuery, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useEffect } from 'react';
import { serverTime } from '../../core/http/serverClock';
import { todayInRome } from '../../core/text/dates';
import { dayBegun, useToday } from './useToday';

/**
 * A query about today, such as the arrivals. Answers from another day are ignored, because the cache may contain
 * yesterday's, and the screen may stay open past midnight.
 */
export function useTodayQuery<Data, Key extends QueryKey>(options: UseQueryOptions<Data, Error, Data, Key>) {
  // Re-renders on a new day, also if the answer itself has corrected the device's idea of the date.
  useToday();
  const read = useQuery(options);
  const { data, dataUpdatedAt, refetch } = read;
  const isOfToday = todayInRome(new Date(serverTime(dataUpdatedAt))) >= dayBegun();
  const isOver = data !== undefined && !isOfToday;
  useEffect(() => {
    if (isOver) void refetch();
  }, [isOver, refetch]);
  return { ...read, data: isOfToday ? data : undefined };
}
