import { expect, test } from 'vitest';
import { pictogramsWithoutGlyph } from './pictogramFont';

test('the font has a glyph for every pictogram of a label', () => {
  expect(pictogramsWithoutGlyph()).toEqual([]);
  expect(pictogramsWithoutGlyph(['🧾', '🖧', '✆'])).toEqual(['🖧', '✆']);
});
