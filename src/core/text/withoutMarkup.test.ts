import { expect, test } from 'vitest';
import { stripHtml, withoutMarkup } from './withoutMarkup';

test.each([
  ['<p>Pesce &amp; patate</p><ul><li>fritti</li></ul>', 'Pesce & patate fritti'],
  ['sotto i 3 < 4 gradi', 'sotto i 3 < 4 gradi'],
  [null, ''],
])('%j reads "%s"', (text, words) => expect(stripHtml(text)).toBe(words));

test('tags leave a text that holds nothing else of a page', () =>
  expect(withoutMarkup('<b>Pesce</b> fritto')).toBe('Pesce fritto'));
