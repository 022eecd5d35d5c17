/*
 * Offers shared toppings and a centre spot. A Paint here holds no random state, so the same
 * garnish falls differently with each dish's own brush.
 */
import { placed, sprinkled, strewn } from './arrange';
import * as garden from './garden';
import * as sweets from './sweets';

/** Garnishes that many plates share. */

export const parsley = sprinkled(['#3f7d2b', '#5fa03a'], 34, 100);
export const pepper = sprinkled(['#2f2620'], 22, 100, 2.5);
export const basil = (count = 4, radius = 80) => strewn(garden.basil, count, radius);
export const middle = { x: 0, y: 0 };
export const cold = strewn(sweets.ice, 4, 66, 1.15);
export const slice = (fruit: typeof garden.lemonSlice) =>
  placed(fruit, { x: 38, y: -30, size: 1.5, angle: 20 });
