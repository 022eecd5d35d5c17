/*
 * Checks which VAT numbers get a warning, and which part of the message appears.
 */
import { expect, test } from 'vitest';
import { vatNumberWarning } from './vatNumber';

test.each([
  ['', ''],
  ['01234567897', ''],
  ['IT 01234567897', ''],
  ['DE123456789', ''],
  ['01234567890', 'Una cifra non torna'],
  ['0123456789', 'ha 11 cifre'],
  ['0123456789A', 'ha 11 cifre'],
])('for the VAT number "%s", the warning is "%s"', (typed, warning) => {
  // With no warning expected, the pattern accepts only an empty result.
  expect(vatNumberWarning(typed) ?? '').toMatch(warning || /^$/);
});
