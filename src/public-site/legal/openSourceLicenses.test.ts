/*
 * Checks that the parser drops invalid entries one by one, keeps an empty list as an empty array,
 * and returns null when voci is not an array.
 */
import { expect, test } from 'vitest';
import { parseOpenSourceLicenses } from './openSourceLicenses';

const VALID = { nome: 'react', licenza: 'MIT', tipo: 'web' };

// In the first row each rejected entry fails differently: unknown tipo, missing licenza, null.
test.each([
  [{ voci: [{ ...VALID, tipo: 'server' }, { nome: 'react', tipo: 'web' }, null, VALID] }, [VALID]],
  [{ voci: [] }, []],
  [{ voci: {} }, null],
  [[VALID], null],
  [null, null],
])('reads the licences in %j as %j', (file, entries) => {
  expect(parseOpenSourceLicenses(file)).toEqual(entries);
});
