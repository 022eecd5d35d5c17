/*
 * Lets staff reorder categories, or the subcategories of one category, and shows the new order
 * while it is being saved. A move is first worked out on the shown list, for display, and then
 * again on the server's current list, for saving. The two exported hooks supply the fetch, the
 * save call and the error text for their level, and `useSectionOrder` does the rest.
 */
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

/**
 * A move is kept as a function, not as a finished list of IDs, because it is applied to two lists
 * that may differ. Null means that the move isn't possible.
 */
type Rearrange = (list: readonly MenuSection[]) => number[] | null;

type OrderOutcome = Outcome & { failed?: string };

interface OrderOptions<Section> extends Outcome {
  failed: string;
  /** Returns the current list from the server. */
  readNow: () => Promise<Section[]>;
  save: (ids: number[]) => Promise<void>;
}

/** Reorders a list, with an optimistic update. Moves apply to the server's current list, to keep colleagues' moves. */
function useSectionOrder<Section extends MenuSection>(
  sections: readonly Section[],
  { readNow, save, ...outcome }: OrderOptions<Section>,
) {
  // Only used while a save is running, so it needs no reset afterwards.
  const [expected, setExpected] = useState<number[]>([]);
  const saving = useAction(
    async (rearrange: Rearrange) => {
      // Suppose the screen shows 1, 2, 3 and a colleague has saved 3, 1, 2. Moving 2 up shows 2,
      // 1, 3 for the moment, but saves 3, 2, 1, so the colleague's move survives.
      const ids = rearrange((await readNow()).toSorted(byDisplayOrder));
      // Null here means that the move no longer applies to the server's list, for example because
      // the record was deleted. Then nothing is written.
      if (ids) await save(ids);
    },
    { refresh: catalogueKeys, ...outcome },
  );

  function move(rearrange: Rearrange): void {
    const ids = rearrange(sections);
    // A second move during a save is dropped, since `expected` holds the order of one move only.
    if (!ids || saving.busy) return;
    setExpected(ids);
    void saving.run(rearrange);
  }

  // Once the save ends, the list passed in counts again, so a failed move disappears from the
  // screen without extra code.
  return {
    sections: saving.busy ? inOrderOf(expected, sections) : sections,
    held: saving.busy,
    step(id: number, by: -1 | 1): void {
      const place = sections.findIndex((section) => section.id === id);
      // Replaces the announcement of `MoveButtons`, which doesn't count the sections that a search hides.
      announceMove(sections[place]?.name, place + by, sections.length);
      move((list) => swapOrderIds(list, id, by));
    },
    place: (id: number, placeOf: number) => move((list) => placeOrderIds(list, id, placeOf)),
  };
}

/** Sorts the sections by the given IDs. Any others come last. */
function inOrderOf<Section extends MenuSection>(ids: readonly number[], sections: readonly Section[]) {
  const places = new Map(ids.map((id, place) => [id, place]));
  // With the IDs 5 and 2, section 5 ranks 0, section 2 ranks 1 and all others rank 2. The sort is
  // stable, so those others keep their relative order.
  const rankOf = ({ id }: Section) => places.get(id) ?? ids.length;
  return sections.toSorted((left, right) => rankOf(left) - rankOf(right));
}

export type SectionOrder = Omit<ReturnType<typeof useSectionOrder>, 'sections'>;

export function useCategoryOrder(categories: readonly Category[], outcome?: OrderOutcome) {
  const client = useQueryClient();
  return useSectionOrder(categories, {
    failed: "Impossibile salvare l'ordine delle categorie.",
    // A stale time of 0 makes the query client fetch again instead of answering from its cache.
    readNow: () => client.fetchQuery({ ...categoriesQuery, staleTime: 0 }),
    save: categoriesApi.reorder,
    ...outcome,
  });
}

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
      // The query returns the subcategories of all categories. Without this filter, a step could
      // swap with a neighbour from another category, and the saved IDs would include foreign ones.
      return all.filter((subCategory) => subCategory.categoryId === categoryId);
    },
    save: subCategoriesApi.reorder,
    ...outcome,
  });
}
