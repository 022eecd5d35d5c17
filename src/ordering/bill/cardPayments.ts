import { mayStillArrive } from '../../cassa/online/paymentOutcome';
import { errorStatus } from '../../core/http/errors';
import type { TableLink } from '../tableLink';
import { postPaymentStore, type PostPaymentMarker } from './postPaymentStore';
import { openSplitCheckout, openTableCheckout, requestBill } from './tablePaymentApi';
import { openBills } from './openBills';
import { visitStore } from './visitStore';

/**
 * Card payments at the table, for `usePaymentRedirect`: each function returns the payment page's URL. The phone stores
 * the payment and its orders before the guest leaves.
 */

/** True while a payment may still be confirmed. Don't offer another one until then: the phone only tracks one. */
export function isConfirmingPayment(link: TableLink): boolean {
  const marker = postPaymentStore.read(link);
  return mayStillArrive(marker?.returnedAt, Date.now()) && !marker?.confirmed;
}

const remember = (link: TableLink, payment: Omit<PostPaymentMarker, 'ts' | 'confirmed'>) =>
  postPaymentStore.write(link, { ...payment, ts: Date.now(), confirmed: false });

interface BillPayment {
  /** The bill's last order. */
  orderId: number;
  /** 0 unless guests can choose a tip next to the pay button. */
  tipAmountCents: number;
  email: string;
  withOrder?: boolean;
}

export async function payBillByCard(link: TableLink, payment: BillPayment): Promise<string> {
  const { orderId, tipAmountCents, email, withOrder } = payment;
  const bill = openBills(visitStore.read(link).orders).find(({ orderIds }) => orderIds.includes(orderId));
  const { id: paymentRequestId } = await requestBill(link, { orderId, paymentMethod: 'STRIPE', email });
  const checkout = await openTableCheckout(link, { paymentRequestId, tipAmountCents, email });
  postPaymentStore.writeToken(link, checkout.paymentToken);
  remember(link, {
    paymentRequestId,
    mode: bill?.mode === 'AYCE' ? 'AYCE' : 'NORMAL',
    coverCount: bill?.guests ?? 1,
    orderIds: bill?.orderIds ?? [orderId],
    // Takeaway and deliveries are eaten after the payment, even if guests don't pay while ordering.
    withOrder: withOrder || (bill !== undefined && bill.orderType !== 'TABLE'),
  });
  return checkout.checkoutUrl;
}

interface SharesPayment {
  coverCount: number;
  deviceToken: string;
  email: string;
  orderIds: number[];
  /** The payment page of shares that the guest has left unpaid. */
  openPage: string | undefined;
}

export async function paySharesByCard(link: TableLink, payment: SharesPayment): Promise<string> {
  const { coverCount, deviceToken, email, orderIds, openPage } = payment;
  try {
    const { paymentRequestId, checkoutUrl } = await openSplitCheckout(link, {
      coverCount,
      email,
      deviceToken: deviceToken || undefined,
    });
    if (typeof paymentRequestId === 'number')
      remember(link, { paymentRequestId, mode: 'ROMANA', coverCount, orderIds, checkoutUrl });
    return checkoutUrl;
  } catch (error) {
    // If the server still reserves the shares for the earlier page, none are left for a new one.
    if (openPage && [400, 409].includes(errorStatus(error) ?? 0)) return openPage;
    throw error;
  }
}
