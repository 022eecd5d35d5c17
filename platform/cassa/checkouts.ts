import { HOUR, SECOND } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { newSecret } from '../kit/secrets';
import { platformTable, type Stored, type Venue } from '../kit/store';
import { venueOf } from '../venue/staff';

/**
 * The payment service's side of a card payment: a page that takes one amount, once. What is paid for is its
 * area's business: see `cardCheckouts`.
 */

export interface Checkout {
  id: number;
  /** The service's session id. It names the page in its address. */
  key: string;
  venueId: number;
  /** What is paid for: the name given to `cardCheckouts`, and the id of that record. */
  kind: string;
  subjectId: number;
  tipCents: number;
  amountCents: number;
  successUrl: string;
  cancelUrl: string;
  state: 'OPEN' | 'CONFIRMING' | 'PAID' | 'CLOSED';
  openUntil: string;
  /** When the service will have told us that the money is there. Never, where it is silent. */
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

/** What an area says about the things that it sells by card. */
export interface CheckoutRules {
  /** What is to be paid now, without the tip. Nothing when it was paid otherwise, or is no more. */
  dueCents: (subject: CheckoutSubject) => number | undefined;
  /** The money is there. Called once. */
  onPaid: (subject: CheckoutSubject, paid: { amountCents: number; tipCents: number }) => void;
  /** The payer turned back, or the page ran out. */
  onAbandoned?: (subject: CheckoutSubject) => void;
  /** Who turned back may come again to the same page, until it runs out. */
  waitsForPayer?: boolean;
  /** The amount changed while the card was being charged, so the service let go of the money. */
  onVoided?: (subject: CheckoutSubject) => void;
}

interface CheckoutWish {
  /** "{CHECKOUT_SESSION_ID}" in it becomes the session's id; without that, `session_id` is added. */
  successUrl: string;
  cancelUrl: string;
  tipCents?: number;
}

const rulesByKind = new Map<string, CheckoutRules>();

/** Declares, once and at the top of a module, a kind of thing that is paid by card. */
export function cardCheckouts(kind: string, rules: CheckoutRules) {
  if (rulesByKind.has(kind)) throw new Error(`Two kinds of checkout are named "${kind}".`);
  rulesByKind.set(kind, rules);

  /** The payment begins anew: its earlier pages take no more money. One that already has must be waited for. */
  function close(platform: Platform, venue: Venue, id: number): void {
    const earlier = checkouts(platform).where(
      (checkout) => checkout.kind === kind && checkout.venueId === venue.id && checkout.subjectId === id,
    );
    if (earlier.some(({ state }) => state === 'CONFIRMING'))
      refuse(409, 'Il pagamento è già in corso: aspetta la conferma.');
    for (const checkout of earlier)
      if (checkout.state === 'OPEN') checkouts(platform).change(checkout.id, { state: 'CLOSED' });
  }

  /** Opens the page on which the card is entered, and answers its address. */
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

  /** What a session that a payer brings back was for, and whether its money is there. */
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

/** Nobody has paid meanwhile, and the amount is the same. */
const isStillDue = (platform: Platform, checkout: Stored<Checkout>) =>
  rulesByKind.get(checkout.kind)?.dueCents(subjectOf(platform, checkout)) ===
  checkout.amountCents - checkout.tipCents;

/** Whether the page would still take the money. */
export const isPayable = (platform: Platform, checkout: Stored<Checkout>) =>
  checkout.state === 'OPEN' && isStillDue(platform, checkout);

/** How the service tells us that the payer has entered his card: `late` comes only after he is back. */
type Message = 'soon' | 'late' | 'never';

export function payCheckout(platform: Platform, checkout: Stored<Checkout>, message: Message): void {
  if (!isPayable(platform, checkout)) refuse(409, 'Questo pagamento non è più aperto.');
  const comesAt = new Date(platform.clock.now().getTime() + (message === 'late' ? LATE_BY : 0));
  const confirmedAt = message === 'never' ? null : comesAt.toISOString();
  checkouts(platform).change(checkout.id, { state: 'CONFIRMING', confirmedAt });
  confirmCheckouts(platform);
}

/** The payer left the page by its way back. */
export function turnBack(platform: Platform, checkout: Stored<Checkout>): void {
  if (!rulesByKind.get(checkout.kind)?.waitsForPayer) abandonCheckout(platform, checkout);
}

function abandonCheckout(platform: Platform, checkout: Stored<Checkout>): void {
  if (checkout.state !== 'OPEN') return;
  checkouts(platform).change(checkout.id, { state: 'CLOSED' });
  rulesByKind.get(checkout.kind)?.onAbandoned?.(subjectOf(platform, checkout));
}

/** What the payment service has told us since somebody last looked. Call it before listing what is paid. */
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
