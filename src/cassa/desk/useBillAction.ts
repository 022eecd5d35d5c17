import { useQueryClient } from '@tanstack/react-query';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { applyToRequestLists, cassaKeys, rereadRequest } from '../cassaApi';
import type { PaymentRequest } from '../cassaModel';

type BillChange = Partial<Pick<PaymentRequest, 'status' | 'receiptStatus'>>;

interface BillActionOptions<Arguments extends unknown[]> extends Omit<
  ActionOptions<Arguments, void>,
  'refresh' | 'isDone'
> {
  /** What the call makes of the request. The lists show it at once, also when they can't be read again. */
  change: BillChange;
}

/** A correction is known by its receipt: the money of a bill may have gone back before. */
const hasHappened = (now: PaymentRequest, { status, receiptStatus }: BillChange) =>
  receiptStatus ? now.receiptStatus === receiptStatus : now.status === status;

/**
 * One call about a bill. The requests are read again after a failure too: a refusal means that a colleague was
 * quicker. Behind a lost answer the money may be in the till already, so the bill itself is asked.
 */
export function useBillAction<Arguments extends unknown[]>(
  request: PaymentRequest,
  call: (...args: Arguments) => Promise<unknown>,
  { change, ...options }: BillActionOptions<Arguments>,
) {
  const client = useQueryClient();

  async function isDone(): Promise<boolean | undefined> {
    const now = await rereadRequest(request);
    if (now && hasHappened(now, change)) return true;
    // Money may still be on its way to the guest's card: that is not "failed".
    const goesBack = change.status === 'REFUNDED' || change.receiptStatus === 'CANCELLED';
    return now && !goesBack ? false : undefined;
  }

  return useAction(async (...args: Arguments) => void (await call(...args)), {
    ...options,
    isDone,
    onStored: () => applyToRequestLists(client, request.id, change),
    refresh: cassaKeys,
  });
}
