import { useAction } from '../../ui/useAction';
import { boardKeys } from './staysApi';
import type { HotelStay } from './staysModel';

/** A button of a card on the desk's board. */
export const useStayAction = (
  stay: HotelStay,
  write: (stay: HotelStay) => Promise<unknown>,
  notices: { done: string; failed: string; ifLost: string },
) => useAction(() => write(stay), { refresh: boardKeys, ...notices });
