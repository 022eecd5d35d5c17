/** The counter at which guests order and pay by themselves, and are called by a number. */

export interface KioskQueueState {
  /** None or 0 until the first number is called. */
  currentServing?: number | null;
  pendingCount?: number | null;
}

export const isValidKioskEmail = (email: string) => /^[^\s@]+@[^\s@]+$/.test(email);

export const readQueueNumber = (text: string | null | undefined) =>
  Number.parseInt(text ?? '', 10) || undefined;

/** What a guest who has paid waits with. It stays in sight until he begins anew. */
export interface KioskTicket {
  number: number;
  /** In milliseconds. */
  givenAt: number;
  wasCalled?: boolean;
  /** The queue has told of waiting orders since. */
  wasQueued?: boolean;
  /** No order waits under it any more, and the number may already be another guest's. */
  isOver?: boolean;
}

export const isKioskTicket = (value: unknown): value is KioskTicket =>
  typeof value === 'object' && value !== null && 'number' in value && 'givenAt' in value;

/** After a pause the numbers begin again, and a phone that slept must not answer to another guest's. */
const LONGEST_WAIT = 3 * 3_600_000;

/** The queue may count an order a little after its payment: until then "nothing waits" says nothing about it. */
const LONGEST_WAY_TO_QUEUE = 60_000;

/**
 * Orders aren't always handed out in turn, so a higher number says nothing. The turn is over when the guest was
 * called and somebody else is now, or when nothing waits at all: the call was slept through, or staff have deleted
 * the order.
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

/** The ticket after the latest news of the queue; the same object where nothing has changed. */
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
