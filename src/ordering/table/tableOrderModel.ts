import { errorStatus } from '../../core/http/errors';
import type { Cart, CartLine } from '../cart/publicCart';
import { slotRefusal } from '../orderWording';
import type { PublicDish } from '../publicVenueModel';

/** What a table may order, and what became of it. */

/** How often the dish may be in one order; null for as often as one likes. */
export const dishLimit = (dish: PublicDish, ayce: boolean, ayceDefault: number | undefined) =>
  (ayce ? (dish.ayceMaxPerTable ?? ayceDefault) : dish.maxPerTable) ?? null;

/** The page itself holds the order back, and says why. */
export class HeldBackError extends Error {}

/** Names what has run out in the language in which the guest ordered it. */
export class SoldOutError extends HeldBackError {
  constructor(gone: Cart) {
    const names = [...new Set(gone.map(({ dishName }) => `«${dishName}»`))];
    const rest =
      names.length === 1
        ? 'non è più disponibile: toglilo per inviare il resto.'
        : 'non sono più disponibili: toglili per inviare il resto.';
    super(`${new Intl.ListFormat('it').format(names)} ${rest}`);
  }
}

/**
 * Why an order was refused, in words. While too many are on their way, the server answers with two numbers.
 */
export function orderRefusal(message: string, error: unknown): string {
  if (error instanceof HeldBackError) return error.message;
  const slotIsTaken = slotRefusal(message);
  if (slotIsTaken) return slotIsTaken;
  const [, waiting, most] = /^TOO_MANY_PENDING:([^:]*):([^:]*)/.exec(message) ?? [];
  if (errorStatus(error) !== 409 || waiting === undefined) return message;
  const orders = Number(waiting) === 1 ? 'ordine' : 'ordini';
  return `Hai ${waiting} ${orders} in attesa di consegna. Attendi prima di ordinare di nuovo (max ${most} in sospeso).`;
}

/** A line of what this page has sent. */
export interface TrackerLine extends CartLine {
  orderId: number;
}

/** What was ordered more than once, with the same options, is one line. */
export function mergeTrackerLines<Line extends CartLine>(sent: readonly Line[]): Line[] {
  const lines = new Map<string, Line>();
  for (const line of sent) {
    const quantity = (lines.get(line.key)?.quantity ?? 0) + line.quantity;
    lines.set(line.key, { ...line, quantity });
  }
  return [...lines.values()];
}
