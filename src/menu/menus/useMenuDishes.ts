import { useState } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { useDishCatalogue } from '../dishes/useDishCatalogue';
import { addMenuDishes, menuKeys, confirmedDishes, confirmedSwitch, setMenuActive } from './menusApi';
import { toggledTogether, type MenuWithDishes } from './menusModel';

/** Chooses the dishes to add to a menu, in the order of selection. An empty menu can be switched on with them. */
export function useMenuDishes(menu: MenuWithDishes) {
  const catalogue = useDishCatalogue();
  const [isOpen, setOpen] = useState(false);
  const [chosen, setChosen] = useState<number[]>([]);
  const [isWantedOn, setWantedOn] = useState(true);
  const canSwitchOn = !menu.active && menu.dishes.length === 0;
  const switching = useAction(() => setMenuActive(menu.id, true), {
    failed: "I piatti sono nel menù, che però è rimasto disattivato: attivalo dall'elenco dei menù.",
    isDone: confirmedSwitch(menu.id, true),
    refresh: menuKeys,
  });
  const held = new Set(menu.dishes.map(({ id }) => id));
  // Dishes may have been added although the answer was lost.
  const lacking = chosen.filter((id) => !held.has(id));
  function close(): void {
    setOpen(false);
    setChosen([]);
  }
  return {
    catalogue,
    available: catalogue.data?.dishes.filter(({ id }) => !held.has(id)) ?? [],
    isOpen,
    chosen: lacking,
    /** A checkbox that also switches the menu on. Undefined unless the menu is off and empty. */
    switchOnField: canSwitchOn
      ? {
          label: 'Attiva il menù con questi piatti',
          hint:
            menu.schedules.length > 0
              ? 'Da subito. Negli orari delle schedulazioni i clienti ordinano solo dai menù attivi, altrimenti da tutto il listino.'
              : 'Da subito i clienti ordinano solo dai menù attivi, non dal resto del listino.',
          checked: isWantedOn,
          onChange: setWantedOn,
        }
      : undefined,
    /** For `useAction`. Call `finish` once it has succeeded. */
    adding: {
      call: () => addMenuDishes(menu.id, lacking),
      isDone: confirmedDishes(menu.id, lacking, true),
      refresh: menuKeys,
    },
    finish() {
      close();
      if (canSwitchOn && isWantedOn) void switching.run();
    },
    toggle: (ids: number[]) => setChosen((now) => toggledTogether(now, ids)),
    open: () => setOpen(true),
    close,
  };
}

export type DishChoice = ReturnType<typeof useMenuDishes>;
