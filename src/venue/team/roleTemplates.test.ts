/*
 * Checks which standard roles a venue is offered, when a saved role counts as one of them, and
 * when one can be created.
 */
import { expect, test } from 'vitest';
import type { BusinessCategory } from '../restaurant';
import {
  createdBadge,
  draftOf,
  isCreatable,
  resolveRoleTemplates,
  type TemplateContext,
} from './roleTemplates';

/**
 * Defaults to a hotel, which is offered four roles in this order: Magazziniere, Reception, Ai
 * piani, Responsabile hotel. The positions in the tests below rely on it.
 */
const resolve = (context: Partial<TemplateContext>) =>
  resolveRoleTemplates({ permissions: [], roles: [], declaredCategories: ['HOTEL'], ...context });

test.each<[BusinessCategory[], string]>([
  [[], 'Cameriere, Cuoco, Barman, Cassiere, Responsabile di sala, Magazziniere'],
  [['HOTEL', 'BALNEAZIONE'], 'Magazziniere, Bagnino, Reception, Ai piani, Responsabile hotel'],
])('a venue with the categories %j is offered %s', (declaredCategories, names) => {
  expect(
    resolve({ declaredCategories })
      .map(({ template }) => template.name)
      .join(', '),
  ).toBe(names);
});

test('a saved role is recognised by its name or an alias, regardless of case', () => {
  // The first name matches an alias of Reception, so the badge quotes it. The second equals "Ai
  // piani" once trimmed and in lower case, so the badge needs no name.
  const roles = ['receptionist', ' ai PIANI'].map((name, id) => ({ id, name, permissionCodes: [] }));
  expect(resolve({ roles }).map(createdBadge)).toEqual([
    undefined,
    'Già creato come «receptionist»',
    'Già creato',
    undefined,
  ]);
});

test('a standard role needs all of its permissions, and lists them in the order of the catalogue', () => {
  const resolved = resolve({
    permissions: [
      { code: 'EXPENSES', label: 'Spese' },
      { code: 'INVENTORY', label: 'Magazzino' },
      { code: 'HOTEL_STAYS', label: 'Soggiorni', groupLabel: 'Hotel' },
    ],
  });
  // The template lists INVENTORY first, but the draft follows the catalogue.
  expect(resolved.filter(isCreatable).map(draftOf)).toMatchObject([
    { name: 'Magazziniere', permissionCodes: ['EXPENSES', 'INVENTORY'] },
  ]);
  // Reception has only HOTEL_STAYS here. "Altro" is the group of the two entries without a label.
  expect(resolved[1]).toMatchObject({
    missingCodes: ['HOTEL_CHARGES', 'HOTEL_BOOKING'],
    excludedGroups: ['Altro'],
  });
});
