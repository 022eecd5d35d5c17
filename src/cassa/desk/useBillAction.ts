import { useQueryClient } from '@tanstack/react-query';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { applyToRequestLists, cassaKeys } from '../cassaApi';
import type { PaymentRequest } from '../cassaModel';

interface BillActionOptions<Arguments extends unknown[]> extends Omit<
  ActionOptions<Arguments, void>,
  'refresh'
> {
  /** What the call makes of the request. The lists show it at once, also when they can't be read again. */
  change: Partial<PaymentRequest>;
}

/**
 * One call about a bill. The requests are read again after a failure too: a refusal means that a colleague was
 * quicker, and behind a lost answer the money may be in the till already.
 */
export function useBillAction<Arguments extends unknown[]>(
  id: number,
  call: (...args: Arguments) => Promise<unknown>,
  { change, ...options }: BillActionOptions<Arguments>,
) {
  const client = useQueryClient();
  return useAction(
    async (...args: Arguments) => {
      await call(...args);
      applyToRequestLists(client, id, change);
    },
    { ...options, refresh: cassaKeys },
  );
}
