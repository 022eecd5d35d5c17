import { expect, test } from 'vitest';
import { pictogramsWithoutGlyph } from './pictogramFont';

test('the font has a glyph for every pictogram in use', () => {
  expect(pictogramsWithoutGlyph()).toEqual([]);
  expect(pictogramsWithoutGlyph(['🧾', '🖧', '✆'])).toEqual(['🖧', '✆']);
});
