import { expect, test } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { switchOffEmptyMenus } from './emptyMenus';

const MENUS = [
  { id: 1, name: 'Brunch', active: true, dishes: [] },
  { id: 2, name: 'Pranzo', active: true, dishes: [{ id: 7 }] },
  { id: 3, name: 'Estate', active: false, dishes: [] },
  // The list may not count the dishes: the menu itself tells.
  { id: 4, name: 'Cena', active: true, dishes: [{ id: 8 }], dishCount: undefined },
];

test('of the menus, those that are on and empty are switched off', async () => {
  const asked = mockServer(({ method, path }) => {
    if (method !== 'GET') return { data: {} };
    const [, id] = /(\d+)\/with-dishes$/.exec(path) ?? [];
    if (id) return { data: MENUS.find((menu) => menu.id === Number(id)) };
    return { data: MENUS.map(({ dishes, ...menu }) => ({ dishCount: dishes.length, ...menu })) };
  });
  await switchOffEmptyMenus();
  expect(asked.filter(({ method }) => method !== 'GET')).toMatchObject([
    { method: 'PATCH', path: '/api/menus/1/active', body: { active: false } },
  ]);
});

test('who may not see the menus can delete all the same', async () => {
  mockServer(() => ({ status: 403, data: {} }));
  await expect(switchOffEmptyMenus()).resolves.toBeUndefined();
});
