/*
 * Holds the guest's avoided allergens as React state, mirrors them to local storage, and binds the
 * partition functions to them. The stored list is read once at mount, and later changes flow from
 * the state to the storage through an effect. Callers get the selection and its actions as one
 * memoized object.
 */
import { useEffect, useMemo, useState } from 'react';
import { localStore } from '../../core/browserStorage';
import { isText } from '../../core/text/json';
import { toggled } from '../../core/text/values';
import { readAllergenCodes, type EuAllergenCode } from '../../menu/allergens/allergens';
import {
  partitionDishes,
  partitionMenuByAllergens,
  type AllergenFacts,
  type DishPartition,
  type MenuPartition,
} from './allergenFilter';
import { ALLERGEN_FILTER_STORAGE_KEY } from '../deviceKeys';

interface AllergenFilterOptions {
  /** False if the selection must not be stored, for example on devices that several guests share. */
  persist?: boolean;
  storageKey?: string;
}

export interface AllergenFilterSelection {
  codes: readonly EuAllergenCode[];
  selected: ReadonlySet<EuAllergenCode>;
  active: boolean;
  toggle: (code: EuAllergenCode) => void;
  clear: () => void;
  partition: <Dish extends AllergenFacts>(
    dishes: readonly Dish[],
    optionGroupsOf?: (dish: Dish) => unknown,
  ) => DishPartition<Dish>;
  partitionMenu: <Category, Dish extends AllergenFacts>(
    categories: readonly Category[],
    dishesOf: (category: Category) => readonly Dish[],
    optionGroupsOf?: (dish: Dish) => unknown,
  ) => MenuPartition<Category, Dish>;
}

/**
 * Stored text may be outdated or malformed, so it passes through `readAllergenCodes` before it
 * becomes state.
 */
const readSelection = (key: string): readonly EuAllergenCode[] =>
  readAllergenCodes(localStore.readList(key, isText));

/** Keeps the allergens that a guest avoids, and filters menus by them. */
export function useAllergenFilter({
  persist = true,
  storageKey = ALLERGEN_FILTER_STORAGE_KEY,
}: AllergenFilterOptions = {}): AllergenFilterSelection {
  // The initializer runs only when the component mounts, so later renders don't read the storage
  // again.
  const [codes, setCodes] = useState(() => (persist ? readSelection(storageKey) : []));
  useEffect(() => {
    // An empty selection is passed as `undefined`, which leaves no entry behind instead of storing
    // "[]".
    if (persist) localStore.write(storageKey, codes.length > 0 ? JSON.stringify(codes) : undefined);
  }, [codes, persist, storageKey]);

  // The set and the functions keep their identity until `codes` changes. React keeps `setCodes`
  // stable, so it needn't be a dependency.
  return useMemo(() => {
    const selected = new Set(codes);
    return {
      codes,
      selected,
      active: codes.length > 0,
      // The updater form makes two taps before the next render both count. `readAllergenCodes`
      // restores the official order: GLUTINE chosen after SEDANO still comes first.
      toggle: (code) => setCodes((before) => readAllergenCodes(toggled(before, code))),
      clear: () => setCodes([]),
      partition: (dishes, optionGroupsOf) => partitionDishes(dishes, selected, optionGroupsOf),
      partitionMenu: (categories, dishesOf, optionGroupsOf) =>
        partitionMenuByAllergens(categories, dishesOf, selected, optionGroupsOf),
    };
  }, [codes]);
}
