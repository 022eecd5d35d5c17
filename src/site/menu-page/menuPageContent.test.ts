import { expect, test } from 'vitest';
import { MENU_PAGE_DEFAULTS, parseMenuPageContent, serializeMenuPageContent } from './menuPageContent';
import { toggleChoice } from './visibleItems';

test('a menu page is read into four slots and a sound duration, and stored without its blanks', () => {
  const content = parseMenuPageContent(
    '{"images":["","b"],"duration":"99000","effect":"x","courseBoxTitle":" "}',
  );
  expect(content).toMatchObject({ images: ['', 'b', '', ''], duration: 15_000, effect: 'fade' });
  const stored = JSON.parse(serializeMenuPageContent(content));
  expect(stored).toMatchObject({ images: ['b'], closingTitle: '' });
  expect(stored).not.toHaveProperty('courseBoxTitle');
  expect(stored).not.toHaveProperty('allergenFilterPlacement');
});

test('a draft that says nothing of the allergen filter leaves it where it is', () => {
  const onScreen = { ...MENU_PAGE_DEFAULTS, allergenFilterPlacement: 'TOP' as const };
  expect(parseMenuPageContent('{}', onScreen)).toEqual(onScreen);
});

test.each([
  ['hides one of all', null, 1, ['2']],
  ['shows all again', ['2'], 1, null],
  ['hides the last', ['2'], 2, []],
  ['is not misled by a deleted id', ['1', '2', '9'], 1, ['2']],
])('a tap %s', (_, choice, id, after) =>
  expect(toggleChoice(choice, id, [{ id: 1 }, { id: 2 }])).toEqual(after),
);
