import { queryClient } from '../../core/http/queryClient';
import { notKnown } from '../../ui/lostAnswers';
import * as api from './staysApi';
import {
  boardAfterCheckIn,
  boardWith,
  boardWithout,
  type HotelStay,
  type HotelStaysBoard,
  type StayExemption,
} from './staysModel';

/** Each write also changes the cached board, so that it is not offered again when the read after it fails. */

function changeBoard(change: (board: HotelStaysBoard) => HotelStaysBoard): void {
  queryClient.setQueryData(api.staysBoardQuery.queryKey, (board) => board && change(board));
}

const write =
  (call: (id: number) => Promise<unknown>, after: typeof boardWithout) => async (stay: HotelStay) => {
    await call(stay.id);
    changeBoard((board) => after(board, stay));
  };

export const checkIn = write(api.checkInStay, boardAfterCheckIn);
export const checkOut = write(api.checkOutStay, boardWithout);
export const markNoShow = write(api.markStayNoShow, boardWithout);
export const confirmBooking = write(api.confirmStay, boardWithout);
export const cancelBooking = write(api.cancelStay, boardWithout);

/** After a lost answer the board is read again, and "Check-out" may stand where "Check-in" was just pressed. */
export const NOT_KNOWN = {
  checkIn: notKnown('il check-in è stato registrato', 'il soggiorno'),
  checkOut: notKnown('il check-out è stato registrato', 'il soggiorno'),
  markNoShow: notKnown('il mancato arrivo è stato registrato'),
  confirmBooking: notKnown('la prenotazione è stata confermata'),
  cancelBooking: notKnown('la prenotazione è stata annullata'),
};

export async function declareExemptions(
  { id }: HotelStay,
  tassaSoggiornoEsenti: StayExemption[],
): Promise<void> {
  await api.saveStayExemptions(id, tassaSoggiornoEsenti);
  changeBoard((board) => boardWith(board, id, { tassaSoggiornoEsenti }));
}
