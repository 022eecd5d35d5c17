import { useQueryClient } from '@tanstack/react-query';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { applyToRequestLists, cassaKeys, rereadRequest } from '../cassaApi';
import type { PaymentRequest } from '../cassaModel';

type BillChange = Partial<Pick<PaymentRequest, 'status' | 'receiptStatus'>>;

interface BillActionOptions<Arguments extends unknown[]> extends Omit<
  ActionOptions<Arguments, void>,
  'refresh' | 'isDone'
> {
  /** How the call changes the request. The lists show it at once, even if they can't be refreshed. */
  change: BillChange;
}

/** For a correction, only the receipt counts, because the payment may have been refunded earlier. */
const hasHappened = (now: PaymentRequest, { status, receiptStatus }: BillChange) =>
  receiptStatus ? now.receiptStatus === receiptStatus : now.status === status;

/** Runs a call that changes a payment request. After a lost answer, checks the request: it may have succeeded. */
export function useBillAction<Arguments extends unknown[]>(
  request: PaymentRequest,
  call: (...args: Arguments) => Promise<unknown>,
  { change, ...options }: BillActionOptions<Arguments>,
) {
  const client = useQueryClient();

  async function isDone(): Promise<boolean | undefined> {
    const now = await rereadRequest(request);
    if (now && hasHappened(now, change)) return true;
    // A refund may still be on its way to the guest's card, so don't report it as failed.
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
