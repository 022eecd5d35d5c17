/*
 * Checks that separators are dropped while digits and a plus sign stay.
 */
import { expect, it } from 'vitest';
import { telHref } from './contactLinks';

it.each([
  ['333/123 45-67', 'tel:3331234567'],
  ['+39 (0)541 555', 'tel:+390541555'],
])('%s is dialled as %s', (written, dialled) => {
  expect(telHref(written)).toBe(dialled);
});
