/*
 * Checks the plain functions behind the AI builder: counts read from a request, hours guessed from
 * a menu name, prompts built from the form, and the summaries of a run. No rendering or network is
 * involved.
 */
import { expect, test } from 'vitest';
import { deskSummary, phoneSummary } from './builderTexts';
import {
  BUILDER_KINDS,
  EMPTY_BUILDER_FORMS,
  hoursForMenu,
  isEmptyRequest,
  menuCountIn,
  promptOf,
  recipeCountIn,
  type BuilderKind,
} from './builderRules';

// An explicit 0 stays 0 here, whereas the recipe count is raised to at least 1.
test.each([
  ['3 menù: pranzo e cena', 3],
  ['12 menu', 10],
  ['un menù per il pranzo', 1],
  ['0 menù', 0],
])('"%s" creates %i menus', (text, count) => expect(menuCountIn(text)).toBe(count));

// "2 ricetta" gives 1 because the pattern needs "ricette" or "ricetti", so its digit is never
// read.
test.each([
  ['5 ricette di pesce', 5, 5],
  ['15 ricette', 15, 10],
  ['2 ricetta', 1, 1],
  ['0 ricette', 1, 1],
])('"%s" asks for %i recipes, and creates %i', (text, asked, made) =>
  expect(recipeCountIn(text)).toEqual({ asked, made }),
);

// Names that fit two patterns pin the order of the list: "serale" matches "sera" before
// "aperitivo" is tried, and "domenicale" matches "domenica" before "brunch".
test.each([
  ['Pranzo della domenica', '12:00', undefined],
  ['Aperitivo serale', '19:00', undefined],
  ['Menu del lunedì', '12:00', '1,2,3,4,5'],
  ['Brunch domenicale', '12:00', '6,7'],
  ['Brunch', '10:00', undefined],
])('a menu called "%s" starts at %s', (name, startTime, daysOfWeek) => {
  const hours = hoursForMenu(name);
  expect(hours?.startTime).toBe(startTime);
  expect(hours?.daysOfWeek).toBe(daysOfWeek);
});

test('empty fields of the guided form are left out of the request, or replaced by a default', () => {
  const form = { ...EMPTY_BUILDER_FORMS, dishesCount: '8', dishesCategory: 'Primi', dishesAvgPrice: '14€' };
  expect(promptOf('dishes', form)).toBe('Crea 8 piatti, nella categoria Primi, con prezzo medio 14€.');
  const noTables = { ...form, tablesTwoSeats: '', tablesFourSeats: '', tablesSixSeats: '' };
  expect(promptOf('tables', noTables)).toBe('Crea tavoli: 0 da 2 posti, 0 da 4 posti, 0 da 6 posti.');
});

test('the summary only mentions hours for menus that got them', () => {
  const outcome = { kind: 'menus', created: 2, names: ['Cena', 'Degustazione'] } as const;
  const some = deskSummary({ ...outcome, names: [...outcome.names], withoutHours: ['Degustazione'] });
  expect(some).toContain('configurati automaticamente');
  expect(some).toContain('Senza orari: Degustazione.');
  // The only menu lacks hours, so the anchored pattern proves that no sentence about automatic
  // hours slips in between.
  const none = phoneSummary({ ...outcome, names: ['Degustazione'], withoutHours: ['Degustazione'] });
  expect(none).toMatch(/^Ho creato il menù «Degustazione»\. Senza orari/);
});

test('default numbers in the form count as a request, but empty fields do not', () => {
  // Dishes, menus and recipes start with the counts 5, 3 and 1, while the seat counts start at
  // "0", which is treated as blank.
  const isEmpty = (kind: BuilderKind) => isEmptyRequest(kind, EMPTY_BUILDER_FORMS);
  expect(BUILDER_KINDS.filter(isEmpty)).toEqual(['categories', 'subcategories', 'tables']);
});
