import { expect, test } from 'vitest';
import { pictogramsWithoutGlyph } from './pictogramFont';

test('the font has a glyph for every pictogram of a label', () => {
  expect(pictogramsWithoutGlyph()).toEqual([]);
  // Older and newer than the font's set.
  expect(pictogramsWithoutGlyph(['🧾', '🖧', '✆'])).toEqual(['🖧', '✆']);
});
