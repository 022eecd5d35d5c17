import { useQueryClient } from '@tanstack/react-query';
import { errorStatus } from '../../core/http/errors';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { restaurantQuery } from '../../venue/restaurantApi';
import { fiscalStatusQuery } from '../cassaApi';
import { usePlatformPayments } from '../online/platformPayments';
import { onlineCollection } from './depositForm';

/**
 * Whether the venue can collect online, as a read for `AsyncView`. It has no data until the server has
 * answered during this visit: a guess would let a save wipe the stored deposit.
 *
 * The electronic receipt is told by the venue's record, or by the receipt service's own status.
 */
export function useOnlineCollection(receiptFrom: 'venue' | 'status') {
  const { comingSoon } = usePlatformPayments();
  const client = useQueryClient();
  const venue = useFreshQuery(restaurantQuery);
  const status = useFreshQuery({ ...fiscalStatusQuery, enabled: receiptFrom === 'status' });
  // A member who may not read the status still has the venue's record.
  const usesStatus = receiptFrom === 'status' && errorStatus(status.error) !== 403;
  const reads = usesStatus ? [venue, status] : [venue];
  const fiscalEnabled = usesStatus
    ? Boolean(status.lastAnswer?.configured && status.lastAnswer.enabled)
    : venue.lastAnswer?.fiscalEnabled;

  return {
    data: reads.every(({ lastAnswer }) => lastAnswer)
      ? onlineCollection({ ...venue.lastAnswer, fiscalEnabled }, comingSoon)
      : undefined,
    error: reads.find(({ error }) => error)?.error ?? null,
    refetch: () =>
      Promise.all(
        [restaurantQuery, fiscalStatusQuery].map(({ queryKey }) => client.invalidateQueries({ queryKey })),
      ),
  };
}
