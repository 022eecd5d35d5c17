/*
 * Holds the state of the AI menu assistant: the options, the suggestions made from them, and what
 * came of creating the chosen ones. Each chosen suggestion is created first, then gets its hours,
 * its dishes and, if all went well, is switched on. A failure in these extras becomes a message
 * instead of an error, because the menu itself exists by then.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { saveInTurn } from '../../ui/ai/saveInTurn';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { useAction } from '../../ui/writing/useAction';
import { categoriesQuery, dishesQuery } from '../catalogueQueries';
import {
  addMenuDishes,
  createMenu,
  menuKeys,
  menusQuery,
  saveSchedule,
  setMenuActive,
  suggestMenus,
} from './menusApi';
import {
  DEFAULT_AI_MENU_OPTIONS,
  preselectDishesForMenu,
  suggestedSchedule,
  type AiMenuOptions,
  type MenuSuggestion,
} from './menuSuggestions';

/** Lets the AI propose menus, and creates them. Created menus leave the suggestions, so none is created twice. */
export function useMenuAssistant(menuCount: number, onGaps: (text: string) => void) {
  const client = useQueryClient();
  const sendOnce = useSendOnce();
  const [options, setOptions] = useState(DEFAULT_AI_MENU_OPTIONS);
  const [suggestions, setSuggestions] = useState<MenuSuggestion[]>();
  const [createdCount, setCreatedCount] = useState(0);
  /** Messages about what is missing in the created menus. */
  const [gaps, setGaps] = useState<string[]>([]);

  const generating = useAction(() => suggestMenus(options), {
    failed: 'Errore nella generazione AI',
    ifUnconfirmed: false,
    inPlace: true,
    onDone: setSuggestions,
  });

  /** Returns true if the menu got any dishes. */
  async function addDishes(id: number, suggestion: MenuSuggestion): Promise<boolean> {
    // A stale time of 0 makes the client ask the server again even if it has both lists cached, so
    // the dishes are matched against the current catalogue.
    const [dishes, categories] = await Promise.all([
      client.fetchQuery({ ...dishesQuery, staleTime: 0 }),
      client.fetchQuery({ ...categoriesQuery, staleTime: 0 }),
    ]);
    const dishIds = preselectDishesForMenu(suggestion, dishes, categories);
    if (dishIds.length > 0) await addMenuDishes(id, dishIds);
    return dishIds.length > 0;
  }

  /** Adds hours and dishes. Switches the menu on if it got dishes and nothing has failed. Returns the error messages. */
  async function applyMenuExtras(id: number, suggestion: MenuSuggestion): Promise<string[]> {
    const lacking: string[] = [];
    const { name } = suggestion;
    // The handler returns undefined, so after a failed addDishes the value of hasDishes is falsy
    // and the menu stays off.
    const tell = (text: string) => () => void lacking.push(text);
    const schedule = suggestedSchedule(suggestion, options);
    if (schedule)
      await saveSchedule(id, schedule).catch(
        tell(`Gli orari di «${name}» non sono stati salvati: impostali da «Gestisci», poi attivalo.`),
      );
    if (!options.autoAddDishes) return lacking;
    const hasDishes = await addDishes(id, suggestion).catch(
      tell(`I piatti di «${name}» non sono stati aggiunti.`),
    );
    // If the hours couldn't be saved, the menu isn't switched on, as it would then be active
    // without them.
    if (hasDishes && lacking.length === 0)
      await setMenuActive(id, true).catch(tell(`«${name}» è rimasto disattivato.`));
    return lacking;
  }

  const creating = useAction(
    async (chosen: MenuSuggestion[]) => {
      // Starts from the earlier messages, so a second attempt doesn't wipe what the first one
      // reported.
      const lacking = [...gaps];
      const { rest, error } = await saveInTurn(chosen, async (suggestion, index) => {
        const { name, description } = suggestion;
        // New menus go after the existing ones: with 3 menus, the first two chosen get 3 and 4.
        const menu = { name, description: description ?? '', displayOrder: menuCount + index };
        const { id } = await sendOnce(() => createMenu(menu), byName(menusQuery, name));
        lacking.push(...(await applyMenuExtras(id, suggestion)));
        // Compares by identity, so the chosen objects must be the very ones held in the
        // suggestions, not copies.
        setSuggestions((now) => now?.filter((other) => other !== suggestion));
        setCreatedCount((count) => count + 1);
      });
      // Stored before the error is thrown, so the messages about menus that were created survive
      // the failure of a later one.
      setGaps(lacking);
      onGaps(lacking.join(' '));
      if (rest.length > 0) throw error;
    },
    {
      failed: 'Errore nella creazione dei menù',
      ifUnconfirmed: 'Non sappiamo se il menù è stato creato. Riprova: non verrà duplicato.',
      refresh: menuKeys,
      inPlace: true,
    },
  );

  return {
    options,
    change: (fields: Partial<AiMenuOptions>) => setOptions((now) => ({ ...now, ...fields })),
    /** Undefined while the options are shown. */
    suggestions,
    createdCount,
    gaps,
    generating,
    creating,
    back: () => setSuggestions(undefined),
  };
}

export type MenuAssistant = ReturnType<typeof useMenuAssistant>;
