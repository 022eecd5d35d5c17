/*
 * Checks which changes are sent when a dish leaves a menu or the catalogue, and in which order.
 * The mock server can hold fewer dishes than the member sees, and the expected requests follow
 * what the server holds.
 */
import { expect, test } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { removeMenuDish, switchOffMenusOfOnly } from './menusApi';
import type { MenuWithDishes } from './menusModel';

/** What the server holds by now, and what is sent to it. */
function serve(dishIds: number[]) {
  const menu = { id: 3, name: 'Brunch', active: true, dishCount: dishIds.length };
  const asked = mockServer(({ method, path }) => {
    if (method !== 'GET') return { data: {} };
    return {
      data: path.endsWith('with-dishes') ? { ...menu, dishes: dishIds.map((id) => ({ id })) } : [menu],
    };
  });
  // Filters when it is called, so call it after the action. Reads are left out.
  return () => asked.filter(({ method }) => method !== 'GET').map(({ method, path }) => `${method} ${path}`);
}

const OFF = 'PATCH /api/menus/3/active';
/** As the member still sees it: a colleague may have taken a dish since. */
const seen = { id: 3, active: true, dishes: [{ id: 1 }, { id: 2 }] } as MenuWithDishes;

// In the first row the server holds only dish 2, although `seen` has two dishes. `toEqual` also
// fixes the order: PATCH before DELETE.
test.each([
  ['the last dish', [2], [OFF, 'DELETE /api/menus/3/dishes/2']],
  ['one of two', [1, 2], ['DELETE /api/menus/3/dishes/2']],
])('a menu that loses %s', async (_what, held, sent) => {
  const log = serve(held);
  await removeMenuDish(seen, 2);
  expect(log()).toEqual(sent);
});

test.each([
  [[2], [OFF]],
  [[1], []],
])('before dish 2 leaves the catalogue, a menu of %j', async (held, sent) => {
  const log = serve(held);
  await switchOffMenusOfOnly(2);
  expect(log()).toEqual(sent);
});
