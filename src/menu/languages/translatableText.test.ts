/*
 * Checks what is sent for translation when a catalogue text is plain, simple HTML or formatted
 * HTML. Paragraphs and lists become lines, but a single formatting tag such as `strong` leaves the
 * whole text as it was.
 */
import { expect, test } from 'vitest';
import { formatBulletText } from '../../core/text/description';
import { translatableText } from './translatableText';

test.each([
  ['a name is trimmed', ' Zuppa ', 'Zuppa'],
  ['an empty editor gives an empty text', '<p></p>', ''],
  [
    'paragraphs and line breaks become lines',
    '<p>Uno<br>due</p><p>Tre &amp; quattro</p>',
    'Uno\ndue\n\nTre & quattro',
  ],
  [
    'a list becomes lines with dashes',
    '<p>Con:</p><ul><li><p>pane</p></li><li><p>olio</p></li></ul>',
    'Con:\n\n- pane\n- olio',
  ],
  ['a numbered list keeps its numbers', '<ol><li>Prima</li><li>Poi</li></ol>', '1. Prima\n2. Poi'],
  [
    'a text with formatting keeps its tags',
    '<p>Molto <strong>piccante</strong></p>',
    '<p>Molto <strong>piccante</strong></p>',
  ],
])('%s', (_, text, sent) => expect(translatableText(text)).toBe(sent));

test('the menu shows plain lines in the same way as the original HTML', () => {
  // Formats the lines, turns the result back into lines and formats those again. Nothing may be
  // lost or added on the way.
  const shown = formatBulletText('Con:\n\n- pane\n- olio');
  expect(formatBulletText(translatableText(shown))).toBe(shown);
});
