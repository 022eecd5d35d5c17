import type { QueryClient } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { WordedError } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { isSame } from '../../ui/forms/mergeEdits';
import { unknownWhether, confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { chargesQuery } from '../charges/chargesApi';
import { sumAmountCents } from '../charges/chargesModel';
import * as api from './staysApi';
import {
  boardAfterCheckIn,
  boardWith,
  boardWithout,
  isCheckedIn,
  isOver,
  staysOnBoard,
  type HotelStay,
  type HotelStaysBoard,
  type StayExemption,
} from './staysModel';

/** Each write also updates the cached lists, so that it isn't offered again if the next read fails. */

function changeBoard(change: (board: HotelStaysBoard) => HotelStaysBoard): void {
  queryClient.setQueryData(api.staysBoardQuery.queryKey, (board) => board && change(board));
}

const write = (call: (id: number) => Promise<unknown>, after: typeof boardWithout) =>
  async function send(stay: HotelStay): Promise<void> {
    await call(stay.id);
    changeBoard((board) => after(board, stay));
    queryClient.setQueryData(api.reservedStaysQuery.queryKey, (stays) =>
      stays?.filter(({ id }) => id !== stay.id),
    );
  };

const isIn = (stays: readonly HotelStay[], { id }: HotelStay) => stays.some((stay) => stay.id === id);

const hasEnded = (client: QueryClient, stay: HotelStay) =>
  confirmedBy(api.staysBoardQuery, (board) => isOver(board, stay))(client);

const isReserved = (client: QueryClient, stay: HotelStay) =>
  confirmedBy(api.reservedStaysQuery, (stays) => isIn(stays, stay))(client);

const BILL_CHANGED = new WordedError('Il conto è cambiato: controlla il saldo, poi premi di nuovo.');

/**
 * Stops the check-out if the bill has changed since staff saw it: a dinner that was charged while the guest was paying
 * would never be collected. If the bill can't be read, the check-out goes on.
 */
async function requireBillAsSeen({ id }: HotelStay): Promise<void> {
  const seen = queryClient.getQueryData(chargesQuery(id).queryKey);
  const now = seen && (await queryClient.fetchQuery({ ...chargesQuery(id), retry: false }).catch(() => seen));
  if (now && sumAmountCents(now) !== sumAmountCents(seen)) throw BILL_CHANGED;
}

const checkOut = write(api.checkOutStay, boardWithout);

/** The reception's actions on a stay. After a lost answer, `isDone` finds out with a fresh read whether it was done. */
export const STAY_WRITES = {
  checkIn: {
    send: write(api.checkInStay, boardAfterCheckIn),
    isDone: (client: QueryClient, stay: HotelStay) =>
      confirmedBy(api.staysBoardQuery, (board) => isIn(staysOnBoard(board).filter(isCheckedIn), stay))(
        client,
      ),
    ifUnconfirmed: unknownWhether('il check-in è stato registrato', 'il soggiorno'),
  },
  checkOut: {
    send: (stay: HotelStay) => requireBillAsSeen(stay).then(() => checkOut(stay)),
    isDone: hasEnded,
    ifUnconfirmed: unknownWhether('il check-out è stato registrato', 'il soggiorno'),
  },
  noShow: {
    send: write(api.markStayNoShow, boardWithout),
    isDone: hasEnded,
    ifUnconfirmed: unknownWhether('il mancato arrivo è stato registrato'),
  },
  confirm: {
    send: write(api.confirmStay, boardWithout),
    isDone: isReserved,
    ifUnconfirmed: unknownWhether('la prenotazione è stata confermata'),
  },
  cancel: {
    send: write(api.cancelStay, boardWithout),
    // If a colleague has confirmed the booking in the meantime, it is also gone from the board.
    isDone: async (client: QueryClient, stay: HotelStay) =>
      (await hasEnded(client, stay)) && !(await isReserved(client, stay)),
    ifUnconfirmed: unknownWhether('la prenotazione è stata annullata'),
  },
};

/** Merges what was typed into the current declaration, which a colleague may have changed. */
type Declare = (now: HotelStay['tassaSoggiornoEsenti']) => StayExemption[];

/** Doesn't treat null like an empty list: null means that nothing was declared yet, not that nobody is exempt. */
export const areExemptionsDeclared = (client: QueryClient, { id }: HotelStay, declare: Declare) =>
  confirmedBy(api.staysBoardQuery, (board) =>
    staysOnBoard(board).some(
      (stay) => stay.id === id && isSame(stay.tassaSoggiornoEsenti, declare(stay.tassaSoggiornoEsenti)),
    ),
  )(client);

export async function declareExemptions(seen: HotelStay, declare: Declare): Promise<void> {
  const { id } = seen;
  const stays = staysOnBoard(await fetchNow(queryClient, api.staysBoardQuery));
  const now = stays.find((stay) => stay.id === id) ?? seen;
  const tassaSoggiornoEsenti = declare(now.tassaSoggiornoEsenti);
  await api.saveStayExemptions(id, tassaSoggiornoEsenti);
  changeBoard((board) => boardWith(board, id, { tassaSoggiornoEsenti }));
}
