import type { ReturnKeys } from '../../cassa/online/paymentReturn';
import { sessionStore } from '../../core/browserStorage';
import type { BeachOrderReceipt, UmbrellaLink } from './umbrellaOrderApi';

/** Leads a card payment back to its umbrella, and keeps the order there until it is paid. */

export const RETURN_KEYS: ReturnKeys = { session: 'beach_order_session' };

type Place = Pick<UmbrellaLink, 'slug' | 'umbrellaId'>;

export const returnPlace = ({ slug, umbrellaId }: Place) => `umbrella:${slug}:${umbrellaId}`;

interface OwedOrder extends BeachOrderReceipt {
  /** A timestamp in milliseconds. */
  leftAt: number;
}

const owedKey = (place: Place) => `unpaidOrder:${returnPlace(place)}`;

const isOwedOrder = (value: unknown): value is OwedOrder =>
  typeof value === 'object' && value !== null && 'id' in value && 'leftAt' in value;

/** After this time, the guest has paid on the beach, or has left. */
const LONGEST_STAY = 4 * 3_600_000;

/** Keeps the order, so that guests who come back without paying don't think that it is lost and send it again. */
export const keepOwedOrder = (place: Place, { id, totalCents }: BeachOrderReceipt) =>
  sessionStore.writeJson(owedKey(place), { id, totalCents, leftAt: Date.now() });

export const forgetOwedOrder = (place: Place) => sessionStore.remove(owedKey(place));

export function readOwedOrder(place: Place): BeachOrderReceipt | undefined {
  const order = sessionStore.readJson(owedKey(place), isOwedOrder);
  return order && Date.now() - order.leftAt < LONGEST_STAY ? order : undefined;
}
