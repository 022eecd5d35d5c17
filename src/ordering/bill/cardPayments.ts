import type { SessionMode } from '../../cassa/cassaModel';
import { postPaymentStore } from './postPaymentStore';
import type { TableLink } from '../tableLink';
import { openSplitCheckout, openTableCheckout, requestBill } from './tablePaymentApi';

/**
 * Card payments at the table, for `usePaymentRedirect`: each answers the address of the payment page. The phone
 * remembers the payment before it leaves.
 */

interface BillPayment {
  orderId: number;
  mode: Exclude<SessionMode, 'ROMANA'>;
  /** The guests whose cover charge is in the bill, else 1. */
  coverCount: number;
  /** 0 unless the tip can be chosen right beside the button. */
  tipAmountCents: number;
  email: string;
}

export async function payBillByCard(link: TableLink, payment: BillPayment): Promise<string> {
  const { orderId, mode, coverCount, tipAmountCents, email } = payment;
  const { id: paymentRequestId } = await requestBill(link, { orderId, paymentMethod: 'STRIPE', email });
  const checkout = await openTableCheckout(link, { paymentRequestId, tipAmountCents, email });
  remember(link, { paymentRequestId, mode, coverCount, orderId });
  postPaymentStore.writeToken(link, checkout.paymentToken);
  return checkout.checkoutUrl;
}

interface SharesPayment {
  coverCount: number;
  deviceToken: string;
  email: string;
}

export async function paySharesByCard(link: TableLink, payment: SharesPayment): Promise<string> {
  const { coverCount, deviceToken, email } = payment;
  const checkout = await openSplitCheckout(link, {
    coverCount,
    email,
    deviceToken: deviceToken || undefined,
  });
  const { paymentRequestId, checkoutUrl } = checkout;
  if (typeof paymentRequestId === 'number') remember(link, { paymentRequestId, mode: 'ROMANA', coverCount });
  return checkoutUrl;
}

const remember = (
  link: TableLink,
  payment: { paymentRequestId: number; mode: SessionMode; coverCount: number; orderId?: number },
) => postPaymentStore.write(link, { ...payment, ts: Date.now(), confirmed: false });
