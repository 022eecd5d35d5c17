import { expect, test } from 'vitest';
import { parseOpenSourceLicenses } from './openSourceLicenses';

const VALID = { nome: 'react', licenza: 'MIT', tipo: 'web' };

test.each([
  [{ voci: [{ ...VALID, tipo: 'server' }, { nome: 'react', tipo: 'web' }, null, VALID] }, [VALID]],
  [{ voci: [] }, []],
  [{ voci: {} }, null],
  [[VALID], null],
  [null, null],
])('the licences of %j are %j', (file, entries) => {
  expect(parseOpenSourceLicenses(file)).toEqual(entries);
});
