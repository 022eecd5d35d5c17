import { createContext, useContext } from 'react';
import type { EuAllergen, EuAllergenCode } from './allergens';

/** The allergens' names in the language of a guest's menu. Staff see the Italian ones. */
export const AllergenNames = createContext<Partial<Record<EuAllergenCode, string>>>({});

export function useAllergenName(): (allergen: EuAllergen) => string {
  const names = useContext(AllergenNames);
  return ({ code, displayLabel }) => names[code] ?? displayLabel;
}
