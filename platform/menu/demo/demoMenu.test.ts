/*
 * Starts one demo and checks, as the owner of each venue, that the dish pictures load and that the
 * VAT notice disappears once acknowledged.
 */
import { expect, it } from 'vitest';
import type { Dish, DishVatNotice } from '../../../src/menu/dishes/dishesModel';
import { runningDemo } from '../../testing/runningDemo';
import { staffCalls } from '../../testing/staffCalls';

const running = await runningDemo();

it.each([
  ['titolare@osteria.example', { show: false, dishesWithoutRate: 0 }],
  ['titolare@belvedere.example', { show: true, dishesWithoutRate: 0 }],
  ['titolare@lido.example', { show: true, dishesWithoutRate: 2 }],
])('all dishes of %s have a picture, and the notice about VAT rates is correct', async (email, notice) => {
  const call = await staffCalls(running, email);
  const { data: dishes } = await call<Dish[]>('GET', '/api/dishes');
  const pictures = await Promise.all(dishes.map(({ imageUrl }) => fetch(running.origin + imageUrl)));
  // Compares names instead of a count, so that a failure shows which dishes lack a picture.
  expect(dishes.filter((_, index) => !pictures[index]?.ok).map(({ name }) => name)).toEqual([]);

  const readNotice = async () => (await call<DishVatNotice>('GET', '/api/dishes/vat-notice')).data;
  expect(await readNotice()).toMatchObject(notice);
  await call('POST', '/api/dishes/vat-notice/ack');
  // Acknowledging hides the notice but doesn't change the number of dishes without a rate.
  expect(await readNotice()).toMatchObject({ ...notice, show: false });
});
