/*
 * Checks that tags and entities become readable text, and that a "<" before a space isn't taken
 * for a tag.
 */
import { expect, test } from 'vitest';
import { stripHtml, withoutMarkup } from './withoutMarkup';

test.each([
  ['<p>Pesce &amp; patate</p><ul><li>fritti</li></ul>', 'Pesce & patate fritti'],
  ['sotto i 3 < 4 gradi', 'sotto i 3 < 4 gradi'],
  [null, ''],
])('%j becomes "%s"', (text, words) => expect(stripHtml(text)).toBe(words));

test('removes the tags from a text', () => expect(withoutMarkup('<b>Pesce</b> fritto')).toBe('Pesce fritto'));
