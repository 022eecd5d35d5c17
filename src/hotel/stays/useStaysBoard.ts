import { useRunOnce } from '../../ui/writing/useRunOnce';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { markStaysViewed, staysBoardQuery } from './staysApi';

/** Today's board. Whoever opens it has seen the new bookings. */
export function useStaysBoard() {
  useRunOnce(() => void markStaysViewed().catch(() => undefined));
  return useTodayQuery(staysBoardQuery);
}
