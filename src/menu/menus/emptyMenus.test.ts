/*
 * Runs `switchOffEmptyMenus` against a mock server that is reachable at once or only after the
 * first attempt. A separate case has the server refuse everything.
 */
import { expect, test, vi } from 'vitest';
import { connectionRestored } from '../../core/cache/connectionRestored';
import { mockServer, NO_NETWORK } from '../../testing/mockServer';
import { switchOffEmptyMenus } from './emptyMenus';

const MENUS = [
  { id: 1, name: 'Brunch', active: true, dishes: [] },
  { id: 2, name: 'Pranzo', active: true, dishes: [{ id: 7 }] },
  { id: 3, name: 'Estate', active: false, dishes: [] },
  // The list may not contain the number of dishes. Then only the menu itself shows whether it is empty.
  { id: 4, name: 'Cena', active: true, dishes: [{ id: 8 }], dishCount: undefined },
];

test.each(['at once', 'once the connection is back'])(
  'active menus without dishes are switched off %s',
  async (when) => {
    // The mock reads this at each request, so setting it to true later brings the server back.
    let isUp = when === 'at once';
    const asked = mockServer(({ method, path }) => {
      if (!isUp) return NO_NETWORK;
      if (method !== 'GET') return { data: {} };
      const [, id] = /(\d+)\/with-dishes$/.exec(path) ?? [];
      if (id) return { data: MENUS.find((menu) => menu.id === Number(id)) };
      // `...menu` comes after the count, so the explicit `undefined` of menu 4 replaces its count
      // of 1.
      return { data: MENUS.map(({ dishes, ...menu }) => ({ dishCount: dishes.length, ...menu })) };
    });
    await switchOffEmptyMenus();
    isUp = true;
    connectionRestored.notify();
    // The array must match in length too, so a second PATCH, for menu 4 for example, would fail
    // the test.
    await vi.waitFor(() =>
      expect(asked.filter(({ method }) => method !== 'GET')).toMatchObject([
        { method: 'PATCH', path: '/api/menus/1/active', body: { active: false } },
      ]),
    );
  },
);

test('members who may not see the menus can still delete dishes', async () => {
  mockServer(() => ({ status: 403, data: {} }));
  await expect(switchOffEmptyMenus()).resolves.toBeUndefined();
});
