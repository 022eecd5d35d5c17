import { expect, test } from 'vitest';
import { completeWebAddress, isWebAddress } from './webAddress';

test.each([
  [' www.facebook.com/osteria ', 'https://www.facebook.com/osteria', true],
  ['http://osteria.example', 'http://osteria.example', true],
  ['', '', false],
  ['@osteria', 'https://@osteria', false],
  ['pippo', 'https://pippo', false],
  ['la mia pagina.it', 'https://la mia pagina.it', false],
  ['javascript:alert(1)', 'javascript:alert(1)', false],
])('%j is completed as %j', (typed, complete, isSound) => {
  expect(completeWebAddress(typed)).toBe(complete);
  expect(isWebAddress(typed)).toBe(isSound);
});
