/*
 * Checks which text a failed request shows, and how a quoted message is shortened.
 */
import { expect, it } from 'vitest';
import { buildQuotePreview, FORUM_FAILED, forumErrorMessage } from './forumModel';

const refusedWith = (data: unknown) => ({ response: { status: 409, data } });

it.each([
  [refusedWith('La discussione è chiusa.'), 'La discussione è chiusa.'],
  [refusedWith('   '), FORUM_FAILED],
  [refusedWith('<html><h1>502</h1></html>'), FORUM_FAILED],
  [refusedWith({ message: '', detail: 'Troppo lungo.', error: 'Bad Request' }), 'Troppo lungo.'],
  [new Error('Network Error'), FORUM_FAILED],
])("an error shows the server's message, or a generic one if there is none", (error, told) => {
  expect(forumErrorMessage(error)).toBe(told);
});

it('quotes a short message unchanged, and shortens a long one to a single line', () => {
  // "Uno\n\ndue" has 8 characters, so with 152 more this is exactly the limit of 160.
  const short = `Uno\n\ndue${'x'.repeat(152)}`;
  expect(buildQuotePreview(short)).toBe(short);
  // At 162 characters, the first 159 are kept. The two line breaks then become one space, and the
  // ellipsis is added.
  expect(buildQuotePreview(`${short}yz`)).toBe(`Uno due${'x'.repeat(151)}…`);
});
