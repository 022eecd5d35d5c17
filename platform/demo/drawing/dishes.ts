/*
 * Merges three sets of dish pictures by name; a repeated name takes the later set's.
 */
import type { Paint } from './brush';
import { KITCHEN_PLATES } from './kitchenPlates';
import { OTHER_VENUES } from './otherVenues';
import { PIZZAS_AND_TREATS } from './pizzasAndTreats';

export const DISH_PICTURES: Record<string, Paint> = {
  ...KITCHEN_PLATES,
  ...PIZZAS_AND_TREATS,
  ...OTHER_VENUES,
};
