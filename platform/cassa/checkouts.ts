import { HOUR, SECOND } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { newSecret } from '../kit/secrets';
import { platformTable, type Stored, type Venue } from '../kit/store';
import { venueOf } from '../venue/staff';

/** A card payment, as the payment service sees it. `cardCheckouts` connects it to the record that is paid for. */

export interface Checkout {
  id: number;
  /** The session ID of the payment service. It is part of the page's address. */
  key: string;
  venueId: number;
  /** The name given to `cardCheckouts`. Together with `subjectId`, it identifies the record that is paid for. */
  kind: string;
  subjectId: number;
  tipCents: number;
  amountCents: number;
  successUrl: string;
  cancelUrl: string;
  state: 'OPEN' | 'CONFIRMING' | 'PAID' | 'CLOSED';
  openUntil: string;
  /** When the payment service reports the payment. Null if it hasn't been made, or if the service is silent. */
  confirmedAt: string | null;
}

const checkouts = platformTable<Checkout>('checkouts');

export const CHECKOUT_PATH = '/test-payments';

const OPEN_FOR = HOUR / 2;
const LATE_BY = 20 * SECOND;

/** The record that a checkout pays for. */
export interface CheckoutSubject {
  platform: Platform;
  venue: Venue;
  id: number;
}

/** How an area handles card payments for its records. */
export interface CheckoutRules {
  /** Returns the amount due, without the tip. Undefined if it was paid in another way, or the record is gone. */
  dueCents: (subject: CheckoutSubject) => number | undefined;
  /** Called once, when the payment is confirmed. */
  onPaid: (subject: CheckoutSubject, paid: { amountCents: number; tipCents: number }) => void;
  /** Called when the payer goes back without paying, or the page expires. */
  onAbandoned?: (subject: CheckoutSubject) => void;
  /** True if payers who went back can return to the same page until it expires. */
  waitsForPayer?: boolean;
  /** Called when the amount changed while the card was being charged, so that the service released the money. */
  onVoided?: (subject: CheckoutSubject) => void;
}

interface CheckoutWish {
  /** "{CHECKOUT_SESSION_ID}" is replaced by the session ID. Without it, `session_id` is added to the query. */
  successUrl: string;
  cancelUrl: string;
  tipCents?: number;
}

const rulesByKind = new Map<string, CheckoutRules>();

/** Declares a kind of record that can be paid by card. Call it once, at the top of a module. */
export function cardCheckouts(kind: string, rules: CheckoutRules) {
  if (rulesByKind.has(kind)) throw new Error(`Two kinds of checkout are named "${kind}".`);
  rulesByKind.set(kind, rules);

  /** Closes the earlier payment pages of a record. Refuses the request if the card is already being charged on one. */
  function close(platform: Platform, venue: Venue, id: number): void {
    const earlier = checkouts(platform).where(
      (checkout) => checkout.kind === kind && checkout.venueId === venue.id && checkout.subjectId === id,
    );
    if (earlier.some(({ state }) => state === 'CONFIRMING'))
      refuse(409, 'Il pagamento è già in corso: aspetta la conferma.');
    for (const checkout of earlier)
      if (checkout.state === 'OPEN') checkouts(platform).change(checkout.id, { state: 'CLOSED' });
  }

  /** Opens a page for the card payment and returns its address. */
  function open(platform: Platform, venue: Venue, id: number, wish: CheckoutWish): string {
    const { successUrl, cancelUrl, tipCents = 0 } = wish;
    if (![successUrl, cancelUrl].every((address) => /^https?:\/\//i.test(address)))
      refuse(400, "L'indirizzo di ritorno non è valido.");
    confirmCheckouts(platform);
    close(platform, venue, id);
    const dueCents = rules.dueCents({ platform, venue, id }) ?? refuse(409, "Non c'è più nulla da pagare.");
    const { key } = checkouts(platform).add({
      key: newSecret(),
      venueId: venue.id,
      kind,
      subjectId: id,
      tipCents,
      amountCents: dueCents + tipCents,
      successUrl,
      cancelUrl,
      state: 'OPEN',
      openUntil: new Date(platform.clock.now().getTime() + OPEN_FOR).toISOString(),
      confirmedAt: null,
    });
    return platform.link(`${CHECKOUT_PATH}/${key}`);
  }

  /** Returns which record a session paid for, and whether the payment is confirmed. */
  function verify(platform: Platform, venue: Venue, sessionId: string) {
    const checkout = findCheckout(platform, sessionId);
    if (checkout?.kind !== kind || checkout.venueId !== venue.id) return undefined;
    if (checkout.state === 'CONFIRMING' && !checkout.confirmedAt)
      checkouts(platform).change(checkout.id, { confirmedAt: platform.clock.now().toISOString() });
    confirmCheckouts(platform);
    return { id: checkout.subjectId, paid: checkouts(platform).get(checkout.id).state === 'PAID' };
  }

  return { open, close, verify };
}

export const findCheckout = (platform: Platform, key: string | undefined) =>
  checkouts(platform).find((checkout) => checkout.key === key);

const subjectOf = (platform: Platform, { venueId, subjectId }: Stored<Checkout>): CheckoutSubject => ({
  platform,
  venue: venueOf(platform, venueId),
  id: subjectId,
});

/** True if nobody has paid in the meantime, and the amount is the same. */
const isStillDue = (platform: Platform, checkout: Stored<Checkout>) =>
  rulesByKind.get(checkout.kind)?.dueCents(subjectOf(platform, checkout)) ===
  checkout.amountCents - checkout.tipCents;

export const isPayable = (platform: Platform, checkout: Stored<Checkout>) =>
  checkout.state === 'OPEN' && isStillDue(platform, checkout);

/** When the payment service reports the payment. "late" means after the payer has come back. */
type Message = 'soon' | 'late' | 'never';

export function payCheckout(platform: Platform, checkout: Stored<Checkout>, message: Message): void {
  if (!isPayable(platform, checkout)) refuse(409, 'Questo pagamento non è più aperto.');
  const comesAt = new Date(platform.clock.now().getTime() + (message === 'late' ? LATE_BY : 0));
  const confirmedAt = message === 'never' ? null : comesAt.toISOString();
  checkouts(platform).change(checkout.id, { state: 'CONFIRMING', confirmedAt });
  confirmCheckouts(platform);
}

/** Called when the payer leaves the page by its link back. */
export function turnBack(platform: Platform, checkout: Stored<Checkout>): void {
  if (!rulesByKind.get(checkout.kind)?.waitsForPayer) abandonCheckout(platform, checkout);
}

function abandonCheckout(platform: Platform, checkout: Stored<Checkout>): void {
  if (checkout.state !== 'OPEN') return;
  checkouts(platform).change(checkout.id, { state: 'CLOSED' });
  rulesByKind.get(checkout.kind)?.onAbandoned?.(subjectOf(platform, checkout));
}

/** Handles the reports that have arrived from the payment service. Call it before listing payments. */
export function confirmCheckouts(platform: Platform): void {
  const now = platform.clock.now().toISOString();
  for (const checkout of checkouts(platform).all()) {
    if (checkout.state === 'OPEN' && checkout.openUntil <= now) abandonCheckout(platform, checkout);
    const { state, confirmedAt } = checkout;
    if (state !== 'CONFIRMING' || !confirmedAt || confirmedAt > now) continue;
    const isDue = isStillDue(platform, checkout);
    checkouts(platform).change(checkout.id, { state: isDue ? 'PAID' : 'CLOSED' });
    const rules = rulesByKind.get(checkout.kind);
    if (isDue) rules?.onPaid(subjectOf(platform, checkout), checkout);
    else rules?.onVoided?.(subjectOf(platform, checkout));
  }
}
