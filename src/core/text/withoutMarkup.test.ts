import { expect, test } from 'vitest';
import { stripHtml } from './withoutMarkup';

test.each([
  ['<b>Pesce</b>', 'Pesce'],
  ['<p>Pesce &amp; patate</p><ul><li>fritti</li></ul>', 'Pesce & patate fritti'],
  ['sotto i 3 < 4 gradi', 'sotto i 3 < 4 gradi'],
  [null, ''],
])('%j reads "%s"', (text, words) => expect(stripHtml(text)).toBe(words));
