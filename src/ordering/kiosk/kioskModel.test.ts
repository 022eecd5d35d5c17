/*
 * Runs tickets through followTicket once and checks the turn that ticketTurn derives from the
 * result. The cases cover a ticket's age, the calls it has seen and an empty queue.
 */
import { expect, it } from 'vitest';
import {
  followTicket,
  ticketTurn,
  type KioskQueueState,
  type KioskTicket,
  type TicketTurn,
} from './kioskModel';

const HOUR = 3_600_000;

// A row holds the title, the ticket fields that differ from the default, the queue's answer and
// the expected turn.
it.each<[string, Partial<KioskTicket>, KioskQueueState, TicketTurn]>([
  ['waits for its number', {}, { currentServing: 16, pendingCount: 2 }, 'waiting'],
  ['is called', {}, { currentServing: 17, pendingCount: 0 }, 'called'],
  [
    'still waits if a later number was served first',
    {},
    { currentServing: 18, pendingCount: 1 },
    'overtaken',
  ],
  [
    'is over if it was called before, and now someone else is',
    { wasCalled: true },
    { currentServing: 3, pendingCount: 4 },
    'over',
  ],
  [
    'is over if the phone missed the call and the numbers were reset',
    {},
    { currentServing: 0, pendingCount: 0 },
    'over',
  ],
  [
    'still waits in an empty queue if it was only just paid',
    { givenAt: HOUR / 2 - 4_000 },
    { currentServing: 0, pendingCount: 0 },
    'waiting',
  ],
  ['is over if staff have deleted the order', {}, { currentServing: 16, pendingCount: 0 }, 'over'],
  [
    'is over if it is from the day before, even if its number is called',
    { givenAt: -24 * HOUR },
    { currentServing: 17, pendingCount: 3 },
    'over',
  ],
  ['stays over', { isOver: true }, { currentServing: 17, pendingCount: 3 }, 'over'],
])('a ticket %s', (_what, known, queue, turn) => {
  // By default the ticket is 30 minutes old: past the minute in which an empty queue proves
  // nothing, but within the three-hour limit. The row with HOUR / 2 - 4_000 makes it four seconds
  // old, so it still waits.
  const ticket = followTicket({ number: 17, givenAt: 0, ...known }, queue, HOUR / 2);
  expect(ticketTurn(ticket, queue)).toBe(turn);
});
