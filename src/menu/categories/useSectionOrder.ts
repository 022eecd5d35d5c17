import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { announceMove } from '../../ui/announce';
import { useAction } from '../../ui/writing/useAction';
import { categoriesApi, subCategoriesApi } from './categoriesApi';
import {
  byDisplayOrder,
  placeOrderIds,
  swapOrderIds,
  type Category,
  type MenuSection,
  type SubCategory,
} from './categoriesModel';
import { catalogueKeys, categoriesQuery, subCategoriesQuery } from '../catalogueQueries';
import type { Outcome } from './useSectionActions';

type Rearrange = (list: readonly MenuSection[]) => number[] | null;

/** A screen may have its own words for a failure. */
type OrderOutcome = Outcome & { failed?: string };

interface OrderOptions<Section> extends Outcome {
  failed: string;
  /** The same list, as the server has it now. */
  readNow: () => Promise<Section[]>;
  save: (ids: number[]) => Promise<void>;
}

/**
 * Lets a list be put in order. It stands in its new order at once, and is held until it has been read again.
 * A move is made on the list as it is by then, so that it doesn't undo what somebody else has moved.
 */
function useSectionOrder<Section extends MenuSection>(
  sections: readonly Section[],
  { readNow, save, ...outcome }: OrderOptions<Section>,
) {
  const [expected, setExpected] = useState<number[]>([]);
  const saving = useAction(
    async (rearrange: Rearrange) => {
      const ids = rearrange((await readNow()).toSorted(byDisplayOrder));
      if (ids) await save(ids);
    },
    { refresh: catalogueKeys, ...outcome },
  );

  function move(rearrange: Rearrange): void {
    const ids = rearrange(sections);
    if (!ids || saving.busy) return;
    setExpected(ids);
    void saving.run(rearrange);
  }

  return {
    sections: saving.busy ? inOrderOf(expected, sections) : sections,
    held: saving.busy,
    step(id: number, by: -1 | 1): void {
      const place = sections.findIndex((section) => section.id === id);
      // In place of what `MoveButtons` says, which leaves out the sections that a search hides.
      announceMove(sections[place]?.name, place + by, sections.length);
      move((list) => swapOrderIds(list, id, by));
    },
    place: (id: number, placeOf: number) => move((list) => placeOrderIds(list, id, placeOf)),
  };
}

/** What the ids don't name comes last. */
function inOrderOf<Section extends MenuSection>(ids: readonly number[], sections: readonly Section[]) {
  const places = new Map(ids.map((id, place) => [id, place]));
  const rankOf = ({ id }: Section) => places.get(id) ?? ids.length;
  return sections.toSorted((left, right) => rankOf(left) - rankOf(right));
}

export type SectionOrder = Omit<ReturnType<typeof useSectionOrder>, 'sections'>;

export function useCategoryOrder(categories: readonly Category[], outcome?: OrderOutcome) {
  const client = useQueryClient();
  return useSectionOrder(categories, {
    failed: "Impossibile salvare l'ordine delle categorie.",
    readNow: () => client.fetchQuery({ ...categoriesQuery, staleTime: 0 }),
    save: categoriesApi.reorder,
    ...outcome,
  });
}

/** The order of the sub-categories of one category. */
export function useSubCategoryOrder(
  categoryId: number,
  subCategories: readonly SubCategory[],
  outcome?: OrderOutcome,
) {
  const client = useQueryClient();
  return useSectionOrder(subCategories, {
    failed: "Impossibile salvare l'ordine delle sottocategorie.",
    readNow: async () => {
      const all = await client.fetchQuery({ ...subCategoriesQuery, staleTime: 0 });
      return all.filter((subCategory) => subCategory.categoryId === categoryId);
    },
    save: subCategoriesApi.reorder,
    ...outcome,
  });
}
