import { expect, it } from 'vitest';
import {
  followTicket,
  ticketTurn,
  type KioskQueueState,
  type KioskTicket,
  type TicketTurn,
} from './kioskModel';

const HOUR = 3_600_000;

it.each<[string, Partial<KioskTicket>, KioskQueueState, TicketTurn]>([
  ['waits for its number', {}, { currentServing: 16, pendingCount: 2 }, 'waiting'],
  ['is called', {}, { currentServing: 17, pendingCount: 0 }, 'called'],
  [
    'still waits when a later one was handed out first',
    {},
    { currentServing: 18, pendingCount: 1 },
    'overtaken',
  ],
  [
    'is over once somebody else is called',
    { wasCalled: true },
    { currentServing: 3, pendingCount: 4 },
    'over',
  ],
  ['slept through its call and the reset', {}, { currentServing: 0, pendingCount: 0 }, 'over'],
  ['was paid a moment ago', { givenAt: HOUR / 2 - 4_000 }, { currentServing: 0, pendingCount: 0 }, 'waiting'],
  ['was deleted at the desk', {}, { currentServing: 16, pendingCount: 0 }, 'over'],
  [
    "is another guest's number by now",
    { givenAt: -24 * HOUR },
    { currentServing: 17, pendingCount: 3 },
    'over',
  ],
  ['stays over', { isOver: true }, { currentServing: 17, pendingCount: 3 }, 'over'],
])('a ticket %s', (_what, known, queue, turn) => {
  const ticket = followTicket({ number: 17, givenAt: 0, ...known }, queue, HOUR / 2);
  expect(ticketTurn(ticket, queue)).toBe(turn);
});
