/*
 * Checks that page content survives reading and storing, and how a tap changes a choice of ids.
 */
import { expect, test } from 'vitest';
import { MENU_PAGE_DEFAULTS, parseMenuPageContent, serializeMenuPageContent } from './menuPageContent';
import { toggleChoice } from './visibleItems';

test('a menu page is read with four image slots and a valid duration, and stored without blank fields', () => {
  const content = parseMenuPageContent(
    '{"images":["","b"],"duration":"99000","effect":"x","courseBoxTitle":" "}',
  );
  expect(content).toMatchObject({ images: ['', 'b', '', ''], duration: 15_000, effect: 'fade' });
  const stored = JSON.parse(serializeMenuPageContent(content));
  // closingTitle is kept although it is blank, because only the optional keys are dropped. The
  // image moves up to the first slot.
  expect(stored).toMatchObject({ images: ['b'], closingTitle: '' });
  expect(stored).not.toHaveProperty('courseBoxTitle');
  expect(stored).not.toHaveProperty('allergenFilterPlacement');
});

test('an AI draft that does not mention the allergen filter leaves it in its place', () => {
  const onScreen = { ...MENU_PAGE_DEFAULTS, allergenFilterPlacement: 'TOP' as const };
  expect(parseMenuPageContent('{}', onScreen)).toEqual(onScreen);
});

// The result is null as soon as all items are chosen, and an empty array if none is. Ids come out
// as strings even though the items have numbers.
test.each([
  ['hides one category', null, 1, ['2']],
  ['shows all categories again', ['2'], 1, null],
  ['hides the last visible category', ['2'], 2, []],
  ['ignores a deleted id', ['1', '2', '9'], 1, ['2']],
])('a tap %s', (_, choice, id, after) =>
  expect(toggleChoice(choice, id, [{ id: 1 }, { id: 2 }])).toEqual(after),
);
