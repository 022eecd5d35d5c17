import { errorStatus } from '../../core/http/errors';
import type { Cart, CartLine } from '../cart/publicCart';
import { slotRefusal } from '../orderWording';

/** Refusals of a table's orders, and the dishes that it has sent. */

/** Thrown if the page itself holds the order back. The message says why. */
export class HeldBackError extends Error {}

/** Names the sold-out dishes in the language in which the guest ordered them. */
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

/** Returns the reason for a refused order as text. For too many pending orders, the server only sends two numbers. */
export function orderRefusal(message: string, error: unknown): string {
  if (error instanceof HeldBackError) return error.message;
  const slotIsTaken = slotRefusal(message);
  if (slotIsTaken) return slotIsTaken;
  const [, waiting, most] = /^TOO_MANY_PENDING:([^:]*):([^:]*)/.exec(message) ?? [];
  if (errorStatus(error) !== 409 || waiting === undefined) return message;
  const orders = Number(waiting) === 1 ? 'ordine' : 'ordini';
  return `Hai ${waiting} ${orders} in attesa di consegna. Attendi prima di ordinare di nuovo (max ${most} in sospeso).`;
}

/** A line of an order that this page has sent. */
export interface TrackerLine extends CartLine {
  orderId: number;
}

/** Merges lines with the same dish and the same options. */
export function mergeTrackerLines<Line extends CartLine>(sent: readonly Line[]): Line[] {
  const lines = new Map<string, Line>();
  for (const line of sent) {
    const quantity = (lines.get(line.key)?.quantity ?? 0) + line.quantity;
    lines.set(line.key, { ...line, quantity });
  }
  return [...lines.values()];
}
