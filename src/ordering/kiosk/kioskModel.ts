/** The queue of the kiosk, where guests order and pay by themselves, and are called by a number. */

export interface KioskQueueState {
  /** Missing or 0 until the first number is called. */
  currentServing?: number | null;
  pendingCount?: number | null;
}

export const isValidKioskEmail = (email: string) => /^[^\s@]+@[^\s@]+$/.test(email);

export const readQueueNumber = (text: string | null | undefined) =>
  Number.parseInt(text ?? '', 10) || undefined;

/** The number that guests get once they have paid. It stays on the screen until they start a new order. */
export interface KioskTicket {
  number: number;
  /** A timestamp in milliseconds. */
  givenAt: number;
  wasCalled?: boolean;
  /** True if the queue has had pending orders since this number was given. */
  wasQueued?: boolean;
  /** True if no order is waiting for this number any more. Another guest may already have the same one. */
  isOver?: boolean;
}

export const isKioskTicket = (value: unknown): value is KioskTicket =>
  typeof value === 'object' && value !== null && 'number' in value && 'givenAt' in value;

/** After a break, the numbers start again. A phone that was asleep must not react to another guest's number. */
const LONGEST_WAIT = 3 * 3_600_000;

/** The queue may only include an order shortly after its payment. Until then, an empty queue says nothing about it. */
const LONGEST_WAY_TO_QUEUE = 60_000;

/**
 * Orders aren't always handed out in sequence, so a higher number says nothing. The turn is over if the guest was
 * called and now someone else is, or if nothing is pending: then they missed the call, or staff have deleted the order.
 */
const hasTurnPassed = (
  { number, givenAt, wasCalled, wasQueued }: KioskTicket,
  { currentServing, pendingCount }: KioskQueueState,
  now: number,
) => {
  const age = now - givenAt;
  const isEmptied = pendingCount === 0 && (wasQueued === true || age > LONGEST_WAY_TO_QUEUE);
  return age > LONGEST_WAIT || (currentServing !== number && (wasCalled === true || isEmptied));
};

/** Updates the ticket from the queue. Returns the same object if nothing has changed. */
export function followTicket(ticket: KioskTicket, queue: KioskQueueState, now: number): KioskTicket {
  if (ticket.isOver) return ticket;
  if (hasTurnPassed(ticket, queue, now)) return { ...ticket, isOver: true };
  const wasCalled = ticket.wasCalled || queue.currentServing === ticket.number;
  const wasQueued = ticket.wasQueued || (queue.pendingCount ?? 0) > 0;
  const isNews = wasCalled !== Boolean(ticket.wasCalled) || wasQueued !== Boolean(ticket.wasQueued);
  return isNews ? { ...ticket, wasCalled, wasQueued } : ticket;
}

export type TicketTurn = 'waiting' | 'called' | 'overtaken' | 'over';

export function ticketTurn({ number, isOver }: KioskTicket, queue: KioskQueueState | undefined): TicketTurn {
  const serving = queue?.currentServing ?? 0;
  if (isOver) return 'over';
  if (serving === number) return 'called';
  return serving > number ? 'overtaken' : 'waiting';
}
