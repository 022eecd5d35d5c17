/*
 * Checks the rules behind a table's order: which limit applies to a dish, how a refusal becomes
 * text, how sent lines are merged, and what a venue gets by default. The functions are called
 * directly with small objects, so no page or server is needed. Texts for guests are compared in
 * full, so new wording must be changed here too.
 */
import { expect, test } from 'vitest';
import { dishLimit, type PublicDish } from '../publicVenueModel';
import { mergeTrackerLines, orderRefusal } from './tableOrderModel';
import { readTableVenue } from '../tableVenue';

const dish = (fields: Partial<PublicDish>): PublicDish => ({ id: 1, name: 'Polpo', price: 14, ...fields });

test.each([
  ['its own limit on the normal menu', { maxPerTable: 2, ayceMaxPerTable: 0 }, false, 2],
  ['no limit by default', {}, false, null],
  ['its own limit for all you can eat, even if that is 0', { ayceMaxPerTable: 0 }, true, 0],
  ["the venue's limit for all you can eat if it has none of its own", { maxPerTable: 2 }, true, 3],
] as const)('a dish has %s', (_, fields, ayce, limit) => {
  // The 3 is the venue's limit for all you can eat. The second row expects null despite it, so it
  // must not reach the normal menu.
  expect(dishLimit(dish(fields), ayce, 3)).toBe(limit);
});

test('turns error codes from the server into messages', () => {
  const refusal = (status: number, message: string) =>
    orderRefusal(message, { response: { status, data: { message } } });
  expect(refusal(409, 'TOO_MANY_PENDING:3:3')).toBe(
    'Hai 3 ordini in attesa di consegna. Attendi prima di ordinare di nuovo (max 3 in sospeso).',
  );
  expect(refusal(409, 'SLOT_FULL: 19:30')).toBe('Quell’orario si è appena riempito: scegline un altro.');
  // Text that matches no known code passes through unchanged, even with status 409.
  expect(refusal(409, 'Il tavolo è chiuso.')).toBe('Il tavolo è chiuso.');
});

test('merges equal dishes of two orders into one line', () => {
  const line = { dishId: 1, dishName: 'Polpo', price: 14 };
  const both = mergeTrackerLines([
    { ...line, key: '1', quantity: 2 },
    { ...line, key: '1|7x1', quantity: 1, modifiers: [{ modifierId: 7, quantity: 1 }] },
    { ...line, key: '1', quantity: 1 },
  ]);
  // Key "1" adds up to 2 + 1 = 3 and stays first, because a Map keeps a key's position when it is
  // set again.
  expect(both.map(({ key, quantity }) => [key, quantity])).toEqual([
    ['1', 3],
    ['1|7x1', 1],
  ]);
});

test('uses defaults for missing venue data, and only accepts web addresses as links', () => {
  const read = readTableVenue({ copertoCents: '250' as never, googleReviewUrl: 'javascript:alert(1)' });
  expect(read).toMatchObject({
    copertoCents: 250,
    googleReviewUrl: undefined,
    menuDefaultLocale: 'it',
    dishReviewsEnabled: true,
    anonymousNotesEnabled: false,
  });
  const address = 'https://recensioni.example/osteria';
  expect(readTableVenue({ googleReviewUrl: address }).googleReviewUrl).toBe(address);
});
