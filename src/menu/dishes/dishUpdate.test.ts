/*
 * Checks that a quick edit changes just its own field in the update body, while the rest is sent
 * as stored.
 */
import { expect, test } from 'vitest';
import { dishToForm } from './dishForm';
import type { Dish } from './dishesModel';
import { buildDishUpdatePayload, type DishEdits } from './dishUpdate';

const zuppa = {
  ...dishToForm({ name: 'Zuppa', price: 9, categoryId: 1, subcategoryId: 4, vatRate: '10' }),
  imageUrl: '/zuppa.jpg',
  maxPerTable: 3,
  ayceMaxPerTable: null,
  foodBadge: null,
} as unknown as Dish;

/**
 * The stored photo is absent here because the body contains a photo only when it was edited.
 */
const KEPT = {
  name: 'Zuppa',
  price: 9,
  categoryId: 1,
  subcategoryId: 4,
  available: true,
  maxPerTable: 3,
  ayceMaxPerTable: null,
  foodBadge: null,
  vatRate: '10',
};

// The values false, 0 and null are real edits and must not fall back to the stored ones.
test.each<[string, DishEdits, object]>([
  ['sold out', { available: false }, { ...KEPT, available: false }],
  ['free of charge', { price: 0 }, { ...KEPT, price: 0 }],
  ['removed from its subcategory', { subcategoryId: null }, { ...KEPT, subcategoryId: null }],
  ['a new photo', { imageUrl: '/nuova.jpg' }, { ...KEPT, imageUrl: '/nuova.jpg' }],
])('%s: the other fields are sent as they are stored', (_, edits, body) => {
  expect(buildDishUpdatePayload(zuppa, edits)).toEqual(body);
});
