import { expect, test } from 'vitest';
import { formatBulletText } from '../../core/text/description';
import { translatableText } from './translatableText';

test.each([
  ['a name', ' Zuppa ', 'Zuppa'],
  ['an emptied editor', '<p></p>', ''],
  ['paragraphs and breaks', '<p>Uno<br>due</p><p>Tre &amp; quattro</p>', 'Uno\ndue\n\nTre & quattro'],
  ['lists', '<p>Con:</p><ul><li><p>pane</p></li><li><p>olio</p></li></ul>', 'Con:\n\n- pane\n- olio'],
  ['a numbered list', '<ol><li>Prima</li><li>Poi</li></ol>', '1. Prima\n2. Poi'],
  ['a look of its own', '<p>Molto <strong>piccante</strong></p>', '<p>Molto <strong>piccante</strong></p>'],
])('%s', (_, text, sent) => expect(translatableText(text)).toBe(sent));

test('the menu shows the lines as it showed the markup', () => {
  const shown = formatBulletText('Con:\n\n- pane\n- olio');
  expect(formatBulletText(translatableText(shown))).toBe(shown);
});
