/*
 * Asks staff to bring or prepare the bill, notes the result on the phone and tells the guest. The
 * wording for each method is shared with the bill panels.
 */
import { isAnswerLost } from '../../core/http/errors';
import { announce } from '../../ui/announce';
import { toast } from '../../ui/notices';
import type { OrderTerms } from '../table/orderTerms';
import type { TableLink } from '../tableLink';
import { notePayment, noteRefusal } from './paymentNotes';
import { requestBill } from './tablePaymentApi';
import { openBills } from './openBills';
import { visitStore } from './visitStore';

type Method = NonNullable<OrderTerms['billBy']>;

export const BILL_ASKED: Record<Method, string> = {
  TABLE: '✓ Richiesta inviata! Il personale arriverà a breve.',
  CASHIER: '✓ Puoi recarti alla cassa quando vuoi.',
};
export const BILL_NOT_ASKED = "Errore nell'invio della richiesta. Riprova o chiama il personale.";
export const BILL_NOT_KNOWN =
  'Non sappiamo se la richiesta è arrivata: chiedi al personale prima di ripeterla.';

/** Asks staff for the bill right after an order, for guests who chose how to pay while ordering. */
export async function askForBill(
  link: TableLink,
  orderId: number,
  paymentMethod: Method,
  email: string | undefined,
): Promise<void> {
  // One bill can cover several orders: if order 12 belongs to a bill with 11 and 12, the result is
  // noted for both. Without a matching open bill, only the given order is noted.
  const bill = openBills(visitStore.read(link).orders).find(({ orderIds }) => orderIds.includes(orderId));
  const orderIds = bill?.orderIds ?? [orderId];
  try {
    await requestBill(link, { orderId, paymentMethod, email });
    notePayment(link, orderIds, { askedFor: paymentMethod });
    announce(BILL_ASKED[paymentMethod]);
  } catch (error) {
    // A toast appears only if `noteRefusal` returns false. A lost answer gets its own text,
    // because the request may have arrived.
    if (!noteRefusal(link, orderIds, error))
      toast.error(isAnswerLost(error) ? BILL_NOT_KNOWN : BILL_NOT_ASKED);
  }
}
