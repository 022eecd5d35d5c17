import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { useSeenOnOpening } from '../useSeenOnOpening';
import { markStaysViewed, reservedStaysQuery, staysBoardQuery } from './staysApi';

const BOOKINGS = [staysBoardQuery.queryKey, reservedStaysQuery.queryKey];

/** Today's board. Whoever opens it has seen the new bookings. */
export function useStaysBoard() {
  useSeenOnOpening(markStaysViewed, BOOKINGS);
  return useTodayQuery(staysBoardQuery);
}
