/*
 * Reports the tables and creates new ones. An answer runs again from the start after a question or
 * an interruption, so creation checks permission, size and seats before it yields its single
 * change, and reads the announced number back from `desk.told`.
 */
import { pluralize } from '../../src/core/text/values';
import { serviceStatuses } from '../service/orders';
import { addTable, addTables, diningTables, MOST_AT_ONCE } from '../service/tables';
import { readCount } from './italian';
import { ADD, SHOW, phrase, type Desk, type Skill } from './skill';

/**
 * Reads the first word of the reply, so "4 posti" works. If it isn't a count, asks again. Each
 * call uses up one reply, and `ask` throws when none is left, which ends the recursion.
 */
function askSeats(desk: Desk): number {
  return readCount(desk.ask('Da quanti posti?', ['2', '4', '6']).split(' ', 1)[0]) ?? askSeats(desk);
}

export const tableSkills: Skill[] = [
  {
    words: phrase(`${SHOW} .*tavol[oi].*`),
    *answer({ venue }) {
      const tables = diningTables(venue).where(({ active }) => active);
      if (tables.length === 0) {
        yield 'Non hai ancora tavoli. Scrivimi per esempio «Crea 10 tavoli da 4».';
        return;
      }
      const seats = tables.reduce((sum, { capacity }) => sum + (capacity ?? 0), 0);
      yield `Hai ${pluralize(tables.length, 'tavolo', 'tavoli')} per ${pluralize(seats, 'posto', 'posti')}.`;
      // Sorts as numbers, because the default order would put 10 before 2.
      const taken = [...serviceStatuses(venue).keys()].toSorted((left, right) => left - right);
      yield taken.length === 0 ? ' Ora sono tutti liberi.' : ` Ora sono occupati: ${taken.join(', ')}.`;
    },
  },
  {
    words: phrase(
      `${ADD} (?:(?<count>\\w+) )?(?:nuov[oi] |altr[oi] )?tavol[oi](?: nuov[oi])?(?: (?:numero )?(?<number>\\d+))?(?: (?:da|per|con) (?<seats>\\w+)(?: posti?| persone| coperti)?)?`,
    ),
    *answer(desk, { count, number, seats }) {
      desk.allow('creare tavoli', 'TABLES');
      const { venue } = desk;
      // A table number means a single table, and so does a request without a count.
      const size = number ? 1 : (readCount(count) ?? 1);
      if (size > MOST_AT_ONCE) {
        yield `Posso creare al massimo ${MOST_AT_ONCE} tavoli alla volta.`;
        return;
      }
      const capacity = readCount(seats) ?? askSeats(desk);
      // Includes inactive tables, so that their numbers aren't given out again.
      const numbers = diningTables(venue)
        .all()
        .map(({ tableNumber }) => tableNumber);
      // After an interruption, continue with the number that was announced.
      const begun = /tavol[oi] (?:da )?(\d+)/.exec(desk.told)?.[1];
      // The requested number comes first, then the announced one, then the highest plus one: 3, 5
      // and 8 give 9. The 0 makes the first table number 1.
      const first = Number(number ?? begun ?? Math.max(0, ...numbers) + 1);
      if (numbers.includes(first)) {
        yield `Il tavolo ${first} c'è già.`;
        return;
      }
      const named = size === 1 ? `Il tavolo ${first}` : `I tavoli da ${first} a ${first + size - 1}`;
      yield {
        label: `Creo ${pluralize(size, 'tavolo', 'tavoli')}`,
        says: `${named}, da ${pluralize(capacity, 'posto', 'posti')}:`,
        run: () =>
          void (number
            ? addTable(venue, { tableNumber: first, capacity })
            : addTables(venue, Array<number>(size).fill(capacity))),
      };
      yield size === 1 ? ' creato.' : ' creati.';
    },
  },
];
