import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { useSeenOnOpening } from '../useSeenOnOpening';
import { markStaysViewed, reservedStaysQuery, staysBoardQuery } from './staysApi';

const BOOKINGS = [staysBoardQuery.queryKey, reservedStaysQuery.queryKey];

/** Returns today's board, and marks its new bookings as seen. */
export function useStaysBoard() {
  useSeenOnOpening(markStaysViewed, BOOKINGS);
  return useTodayQuery(staysBoardQuery);
}
