import { createContext, useContext } from 'react';
import type { EuAllergen, EuAllergenCode } from './allergens';

/** The allergens' names in the language of a guest's menu. Staff read the table's own, in Italian. */
export const AllergenNames = createContext<Partial<Record<EuAllergenCode, string>>>({});

export function useAllergenName(): (allergen: EuAllergen) => string {
  const names = useContext(AllergenNames);
  return ({ code, displayLabel }) => names[code] ?? displayLabel;
}
