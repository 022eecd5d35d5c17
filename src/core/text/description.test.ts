/*
 * Checks the markup made from plain lines: paragraphs, bullets, numbered items and escaping. The
 * small builders below write the expected HTML, so each row of the table shows just the texts that
 * matter. The last test compares the two entry points that treat stored entities differently.
 */
import { expect, test } from 'vitest';
import { formatBulletText, formatBulletTextDecoded, toFormattedHtml } from './description';

// Texts with markup are tested in a real browser: journeys/building-blocks.test.ts.

const plain = (...lines: string[]) => `<div class="dish-formatted-plain">${lines.join('<br>')}</div>`;
/**
 * The builders don't escape anything, so expected lines with special characters must be given
 * already escaped, such as "&lt;3".
 */
const items = (lines: string[]) => lines.map((line) => `<li>${line}</li>`).join('');
const bullets = (...lines: string[]) => `<ul class="dish-formatted-list">${items(lines)}</ul>`;
const numbers = (...lines: string[]) =>
  `<ol class="dish-formatted-list dish-formatted-list--ordered">${items(lines)}</ol>`;

// Blocks follow each other with nothing between them, so a mixed text is expected as builders
// joined by `+`. A blank line starts a new block, while a single line break becomes `<br>`.
test.each([
  ['lines and paragraphs', 'Uno\r\ndue\n\ntre', plain('Uno', 'due') + plain('tre')],
  ['numbered lines', '1) Primo\n 2 . Secondo', numbers('Primo', 'Secondo')],
  ['a quantity is not a list item', '0.75 l', plain('0.75 l')],
  [
    'another kind of item starts a new list',
    '- a\n* b\n1. c\nd',
    bullets('a', 'b') + numbers('c') + plain('d'),
  ],
  ['a year is not a list number', '2024. Annata', plain('2024. Annata')],
  ['a single hyphen is not a list item', '-', plain('-')],
  ['a minus sign counts as a bullet', '-5 gradi', bullets('5 gradi')],
  ['special characters', '<3 & "amore"', plain('&lt;3 &amp; &quot;amore&quot;')],
  ['invisible characters at both ends', '\ufeff\u200bPane\u200b', plain('Pane')],
  ['non-breaking spaces', 'Pane\u00a0e\u202folio', plain('Pane e olio')],
  ['an empty text', '  \n ', ''],
])('%s', (_, text, html) => {
  expect(toFormattedHtml(text)).toBe(html);
});

test('a stored HTML entity is not escaped twice', () => {
  // "&amp;" is first decoded to "&" and then escaped once, which gives the stored text again.
  expect(formatBulletTextDecoded('Fish &amp; chips')).toBe(plain('Fish &amp; chips'));
  // Without decoding, the "&" of "&amp;" is itself escaped.
  expect(formatBulletText('Fish &amp; chips')).toBe(plain('Fish &amp;amp; chips'));
});
