import { useQuery, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useEffect } from 'react';
import { serverTime } from '../../core/http/serverClock';
import { todayInRome } from '../../core/text/dates';
import { useToday } from './useToday';

/**
 * A read that tells of today, such as the arrivals. The cache may hold yesterday's, and a screen may stay open over
 * midnight: an answer of another day is none.
 */
export function useTodayQuery<Data, Key extends QueryKey>(options: UseQueryOptions<Data, Error, Data, Key>) {
  // Draws again on a new day. The answer itself may have taught the device the right one.
  useToday();
  const read = useQuery(options);
  const { data, dataUpdatedAt, refetch } = read;
  const isOfToday = todayInRome(new Date(serverTime(dataUpdatedAt))) === todayInRome();
  const isOver = data !== undefined && !isOfToday;
  useEffect(() => {
    if (isOver) void refetch();
  }, [isOver, refetch]);
  return { ...read, data: isOfToday ? data : undefined };
}
