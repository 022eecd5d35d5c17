import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { boardKeys } from './staysApi';
import type { HotelStay } from './staysModel';
import { STAY_WRITES } from './stayWrites';

/** An action on a stay, for the boards on desktop and phone. */
export function useStayAction(
  kind: keyof typeof STAY_WRITES,
  outcome: Omit<ActionOptions<[HotelStay], void>, 'refresh' | 'ifUnconfirmed' | 'isDone'>,
) {
  const { send, ...doubt } = STAY_WRITES[kind];
  return useAction(send, { ...outcome, ...doubt, refresh: boardKeys });
}
