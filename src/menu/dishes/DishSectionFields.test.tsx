/*
 * Checks that both dropdowns report a complete pair of category and subcategory IDs.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { Category, SubCategory } from '../categories/categoriesModel';
import { DishSectionFields } from './DishSectionFields';

/**
 * Listed against their displayOrder, so the array order differs from the sorted one.
 */
const categories = [
  { id: 2, name: 'Primi', displayOrder: 2 },
  { id: 1, name: 'Antipasti', displayOrder: 1 },
] as Category[];
const subCategories = [{ id: 7, name: 'Freddi', categoryId: 1 }] as SubCategory[];

it('choosing a subcategory also sends its category, because a colleague may be changing it', () => {
  const onChange = vi.fn<(place: object) => void>();
  render(
    <DishSectionFields
      categories={categories}
      subCategories={subCategories}
      place={{ categoryId: 1, subcategoryId: null }}
      onChange={onChange}
      none="Nessuna"
    />,
  );
  // The DOM value is the string '7', but the callback must receive the number 7.
  fireEvent.change(screen.getByLabelText('Sottocategoria'), { target: { value: '7' } });
  expect(onChange).toHaveBeenLastCalledWith({ categoryId: 1, subcategoryId: 7 });
  // The place prop still holds category 1. Choosing category 2 must reset the subcategory, since 7
  // belongs to category 1.
  fireEvent.change(screen.getByLabelText('Categoria'), { target: { value: '2' } });
  expect(onChange).toHaveBeenLastCalledWith({ categoryId: 2, subcategoryId: null });
});
