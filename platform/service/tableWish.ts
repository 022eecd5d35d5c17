/*
 * Turns an optional number of tables, a usual capacity and Italian instructions into one seat
 * count per table, with a message for the staff. Sizes found in the text fill the list from the
 * front, or from the back if they are called the last ones, and the usual size fills the gap
 * between. It only computes the list; the caller creates the tables.
 */
import { pluralize, groupBy } from '../../src/core/text/values';
import { readCount } from '../ai/italian';
import { integer, orNull, read, text } from '../kit/fields';
import { refuse } from '../kit/refusal';

/** Reads from a sentence how many tables of which size to create: "I primi 4 da 2 posti, gli altri da 6". */

/** Matches "ultimi 2 tavoli tondi da 8": whether they come last, how many (or "altri"), and their seats. */
const SIZE = /(?:(ultim[ie]) )?(\w+)(?: tavol[oi](?: \w+)?)? (?:da|di|con|per) (\w+)/g;

const MOST_TABLES = 40;
const MOST_SEATS = 50;

export function readTableWish(body: unknown): { capacities: number[]; message: string } {
  const wish = read(body, {
    count: orNull(integer),
    defaultCapacity: orNull(integer),
    instructions: orNull(text),
  });
  const instructions = (wish.instructions ?? '').toLowerCase();
  // A count that can't be read as a number, such as "altri", becomes 0. That marks the size for
  // the remaining tables. Sizes without a readable seat count are dropped.
  const sizes = [...instructions.matchAll(SIZE)]
    .map(([, last, count, seats]) => ({ last, count: readCount(count) ?? 0, seats: readCount(seats) ?? 0 }))
    .filter(({ seats }) => seats > 0 && seats <= MOST_SEATS);

  const named = sizes.filter(({ count }) => count > 0);
  const tables = (some: typeof named) => some.flatMap(({ count, seats }) => Array<number>(count).fill(seats));
  const first = tables(named.filter(({ last }) => !last));
  const last = tables(named.filter((size) => size.last));

  // An explicit count wins over the sum of the tables named in the text.
  const count = wish.count ?? first.length + last.length;
  if (count > MOST_TABLES) refuse(400, `Si creano al massimo ${MOST_TABLES} tavoli alla volta.`);
  if (count < 1) {
    const message = 'Scrivi quanti tavoli vuoi e da quanti posti, per esempio «10 tavoli da 4».';
    return { capacities: [], message };
  }
  const usual = sizes.find((size) => size.count === 0)?.seats ?? wish.defaultCapacity ?? 4;
  // For 5 tables with "primi 2 da 2, altri da 6", this adds 3 of 6. The lower bound of 0 matters
  // because an array can't have a negative length.
  const between = Array<number>(Math.max(0, count - first.length - last.length)).fill(usual);
  // If the text names more tables than the count allows, those at the end are cut.
  const capacities = [...first, ...between, ...last].slice(0, count);
  const ignored = instructions && sizes.length === 0 ? ' Nelle istruzioni non ho trovato capienze.' : '';
  return { capacities, message: describe(capacities) + ignored };
}

function describe(capacities: readonly number[]): string {
  const sizes = [...groupBy(capacities, (seats) => seats)].map(
    ([seats, { length }]) => `${length} da ${pluralize(seats, 'posto', 'posti')}`,
  );
  const created = capacities.length === 1 ? 'Creato 1 tavolo' : `Creati ${capacities.length} tavoli`;
  return `${created}: ${sizes.join(', ')}.`;
}
