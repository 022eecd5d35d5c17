import { useState } from 'react';
import { useDishCatalogue } from '../dishes/useDishCatalogue';
import { toggled, type MenuWithDishes } from './menusModel';

/** The dishes that a menu lacks, and those of them that are chosen, in the order of choosing. */
export function useDishChoice(menu: MenuWithDishes) {
  const catalogue = useDishCatalogue();
  const [isOpen, setOpen] = useState(false);
  const [chosen, setChosen] = useState<number[]>([]);
  const held = new Set(menu.dishes.map(({ id }) => id));
  return {
    catalogue,
    available: catalogue.data?.dishes.filter(({ id }) => !held.has(id)) ?? [],
    isOpen,
    // An addition whose answer was lost may have been stored all the same.
    chosen: chosen.filter((id) => !held.has(id)),
    toggle: (ids: number[]) => setChosen((now) => toggled(now, ids)),
    open: () => setOpen(true),
    close: () => {
      setOpen(false);
      setChosen([]);
    },
  };
}

export type DishChoice = ReturnType<typeof useDishChoice>;
