import { offerDocuments } from './fiscalDocuments';
import { HOUR, SECOND } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { newSecret } from '../kit/secrets';
import { platformTable, type Stored, type Venue } from '../kit/store';
import { chargeOf, payments, type Payment } from './payments';
import { cancelPayment, settlePayment } from './settlements';
import { venueOf } from '../venue/staff';

/** The payment service's side of a card payment: a page that takes one amount, once. */

export interface Checkout {
  id: number;
  /** Names the page in its address. */
  key: string;
  venueId: number;
  paymentId: number;
  tipCents: number;
  amountCents: number;
  successUrl: string;
  cancelUrl: string;
  state: 'OPEN' | 'CONFIRMING' | 'PAID' | 'CLOSED';
  openUntil: string;
  /** When the service will have told us that the money is there. */
  confirmedAt: string | null;
}

const checkouts = platformTable<Checkout>('checkouts');

export const CHECKOUT_PATH = '/test-payments';

const OPEN_FOR = HOUR / 2;
const LATE_BY = 20 * SECOND;

interface CheckoutWish {
  successUrl: string;
  cancelUrl: string;
  tipCents: number;
}

/** Opens the page for a payment. */
export function openCheckout(platform: Platform, venue: Venue, payment: Payment, wish: CheckoutWish): string {
  const { successUrl, cancelUrl, tipCents } = wish;
  if (![successUrl, cancelUrl].every((address) => /^https?:\/\//i.test(address)))
    refuse(400, 'L’indirizzo di ritorno non è valido.');
  closeCheckoutsOf(platform, venue, payment);

  const { key } = checkouts(platform).add({
    key: newSecret(),
    venueId: venue.id,
    paymentId: payment.id,
    tipCents,
    amountCents: chargeOf(venue, payment, tipCents),
    successUrl,
    cancelUrl,
    state: 'OPEN',
    openUntil: new Date(platform.clock.now().getTime() + OPEN_FOR).toISOString(),
    confirmedAt: null,
  });
  return platform.link(`${CHECKOUT_PATH}/${key}`);
}

/** The payment begins anew: its earlier pages take no more money. One that already has must be waited for. */
export function closeCheckoutsOf(platform: Platform, venue: Venue, payment: Payment): void {
  const earlier = checkouts(platform).where(
    ({ venueId, paymentId }) => venueId === venue.id && paymentId === payment.id,
  );
  if (earlier.some(({ state }) => state === 'CONFIRMING'))
    refuse(409, 'Il pagamento è già in corso: aspetta la conferma.');
  for (const { id } of earlier) checkouts(platform).change(id, { state: 'CLOSED' });
}

export const findCheckout = (platform: Platform, key: string | undefined) =>
  checkouts(platform).find((checkout) => checkout.key === key);

const paymentOf = (platform: Platform, { venueId, paymentId }: Stored<Checkout>) =>
  payments(venueOf(platform, venueId)).get(paymentId);

/** Nobody has paid meanwhile, and the bill is the same. */
function isStillDue(platform: Platform, checkout: Stored<Checkout>): boolean {
  const payment = paymentOf(platform, checkout);
  const due = chargeOf(venueOf(platform, checkout.venueId), payment, checkout.tipCents);
  return payment.status === 'PENDING' && due === checkout.amountCents;
}

/** Whether the page would still take the money. */
export const isPayable = (platform: Platform, checkout: Stored<Checkout>) =>
  checkout.state === 'OPEN' && isStillDue(platform, checkout);

/** The guest has entered his card. `late`: the service tells us only after he is back. */
export function payCheckout(platform: Platform, checkout: Stored<Checkout>, late: boolean): void {
  if (!isPayable(platform, checkout)) refuse(409, 'Questo pagamento non è più aperto.');
  const confirmedAt = new Date(platform.clock.now().getTime() + (late ? LATE_BY : 0)).toISOString();
  checkouts(platform).change(checkout.id, { state: 'CONFIRMING', confirmedAt });
  confirmCheckouts(platform);
}

/** The guest has left without paying. A share that he had taken is free for the others again. */
export function closeCheckout(platform: Platform, checkout: Stored<Checkout>): void {
  if (checkout.state !== 'OPEN') return;
  checkouts(platform).change(checkout.id, { state: 'CLOSED' });
  const payment = paymentOf(platform, checkout);
  const isShare = payment.splitSessionId !== null;
  if (isShare && payment.status === 'PENDING') cancelPayment(venueOf(platform, checkout.venueId), payment);
}

/** What the payment service has told us since somebody last looked. */
export function confirmCheckouts(platform: Platform): void {
  const now = platform.clock.now().toISOString();
  for (const checkout of checkouts(platform).all()) {
    if (checkout.state === 'OPEN' && checkout.openUntil <= now) closeCheckout(platform, checkout);
    if (checkout.state !== 'CONFIRMING' || (checkout.confirmedAt ?? '') > now) continue;
    const venue = venueOf(platform, checkout.venueId);
    const { paymentId, tipCents } = checkout;
    if (!isStillDue(platform, checkout)) {
      // The desk was quicker, if only with a part: the service lets go of the money that it had only held.
      checkouts(platform).change(checkout.id, { state: 'CLOSED' });
      const payment = paymentOf(platform, checkout);
      if (payment.status === 'PENDING') cancelPayment(venue, payment);
      continue;
    }
    checkouts(platform).change(checkout.id, { state: 'PAID' });
    const paid = settlePayment(platform, venue, paymentId, { tipAmountCents: tipCents });
    offerDocuments(platform, venue, paid);
  }
}
