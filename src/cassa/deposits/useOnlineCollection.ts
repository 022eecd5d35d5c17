import { useQueryClient } from '@tanstack/react-query';
import { errorStatus } from '../../core/http/errors';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { restaurantQuery } from '../../venue/restaurantApi';
import { fiscalStatusQuery } from '../cassaApi';
import { usePlatformPayments } from '../online/platformPayments';
import { onlineCollection } from './depositForm';

/**
 * Returns whether the venue can collect online, for `AsyncView`. Has no data until the server answers: a save based on
 * a guess could delete the deposit. `receiptFrom` says where to find out whether receipts are on.
 */
export function useOnlineCollection(receiptFrom: 'venue' | 'status') {
  const { comingSoon } = usePlatformPayments();
  const client = useQueryClient();
  const venue = useFreshQuery(restaurantQuery);
  const status = useFreshQuery({ ...fiscalStatusQuery, enabled: receiptFrom === 'status' });
  // Members who may not read the status use the venue's record instead.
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
