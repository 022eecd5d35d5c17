/*
 * Renders the dish picker with dishes whose category is unknown and checks that each still gets a
 * checkbox, under a final section for the rest.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import type { Category } from '../categories/categoriesModel';
import type { Dish } from '../dishes/dishesModel';
import { DishModifierDishPicker } from './DishModifierDishPicker';
import type { DishModifierGroup } from './modifiersModel';
import type { ModifierEditing } from './useModifierEditing';

const DISHES = [
  { id: 1, name: 'Carbonara', categoryId: 1 },
  { id: 2, name: 'Tiramisù', categoryId: 2 },
] as Dish[];
const PRIMI = { id: 1, name: 'Primi' } as Category;

// The labels are in page order, with each section's checkbox before those of its dishes. Tiramisù
// has category 2, which is missing in both cases, while Carbonara loses its section only in the
// second.
test.each([
  ['one category was deleted', [PRIMI], ['Primi (0/1)', 'Carbonara', 'Altre voci (0/1)', 'Tiramisù']],
  ["the categories couldn't be loaded", [], ['Altre voci (0/2)', 'Carbonara', 'Tiramisù']],
])('the options can be given to every dish, each listed once, if %s', (_case, categories, labels) => {
  render(
    <DishModifierDishPicker
      group={{ id: 1, name: 'Aggiunte', position: 0 } as DishModifierGroup}
      links={[]}
      dishes={DISHES}
      categories={categories}
      editing={{ busy: false } as ModifierEditing}
      onClose={() => undefined}
    />,
  );
  const boxes = screen.getAllByRole<HTMLInputElement>('checkbox');
  // Comparing the whole list also catches a dish that is listed twice.
  expect(boxes.map((box) => box.labels?.[0]?.textContent)).toEqual(labels);
});
