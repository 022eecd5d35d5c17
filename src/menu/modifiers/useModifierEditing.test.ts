/*
 * Checks which requests a move sends, and in which order.
 */
import { expect, test } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import type { DishModifierGroup, DishModifierLink } from './modifiersModel';
import { moveGroup } from './useModifierEditing';

test('moving a group also moves it on its dishes, and keeps their own settings', async () => {
  const group = (id: number, position: number) => ({ id, position, name: `G${id}` }) as DishModifierGroup;
  const link = (groupId: number, requiredOverride: boolean | null): DishModifierLink => ({
    dishId: 9,
    groupId,
    position: 7,
    requiredOverride,
  });
  const asked = mockServer(() => ({}));
  const groups = [group(1, 0), group(2, 5), group(3, 7)];
  // The new order is 1, 3, 2 with positions 0, 1, 2. Group 1 is already at 0, so neither it nor
  // its link is written, although that link says 7. Group 3 goes from 7 to 1, group 2 from 5 to 2.
  await moveGroup({ groups, links: [link(1, null), link(3, false)] }, 3, -1);

  expect(asked.map(({ path, body }) => [path, body])).toMatchObject([
    ['/api/dish-modifiers/groups/3', { position: 1 }],
    ['/api/dish-modifiers/dishes/9/groups', { groupId: 3, position: 1, requiredOverride: false }],
    ['/api/dish-modifiers/groups/2', { position: 2 }],
  ]);
});
