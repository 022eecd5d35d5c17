import { useQueryClient } from '@tanstack/react-query';
import { toast } from 'sonner';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { cassaKeys } from '../cassaApi';

type BillActionOptions<Arguments extends unknown[], Result> = Omit<
  ActionOptions<Arguments, Result>,
  'refresh'
>;

/**
 * One call about a bill. The requests are read again after a failure too: a refusal means that a colleague was
 * quicker, and behind a lost answer the money may be in the till already.
 */
export function useBillAction<Arguments extends unknown[], Result>(
  call: (...args: Arguments) => Promise<Result>,
  options: BillActionOptions<Arguments, Result>,
) {
  const client = useQueryClient();
  return useAction(call, {
    ...options,
    refresh: cassaKeys,
    onFailed: (message, error) => {
      void client.invalidateQueries({ queryKey: ['cassa'] });
      if (options.onFailed) options.onFailed(message, error);
      else if (!options.inPlace) toast.error(message);
    },
  });
}
