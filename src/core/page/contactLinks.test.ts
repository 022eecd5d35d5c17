import { expect, it } from 'vitest';
import { telHref } from './contactLinks';

it.each([
  ['0541 555 0112', 'tel:+3905415550112'],
  ['333/1234567', 'tel:+393331234567'],
  ['+39 (0)541 555', 'tel:+390541555'],
  ['+378 (0)549 882 000', 'tel:+3780549882000'],
  ['+49 (0)151 / 234-56 78', 'tel:+491512345678'],
  ['0043 (0)1 23456', 'tel:0043123456'],
  ['800 123 456', 'tel:800123456'],
  ['112', 'tel:112'],
])('%s is dialled as %s', (written, dialled) => {
  expect(telHref(written)).toBe(dialled);
});
