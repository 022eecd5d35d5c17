import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { AllergenNames } from '../../menu/allergens/allergenNames';

const readNames = async (language = '') => (await fetch(`/allergens/names/${language}.json`)).json();

/**
 * Provides the official allergen names in the menu's language, and the Italian ones until those are loaded. There is a
 * file for each EU language. All other languages get the English names.
 */
export function AllergenLanguage({ locale = 'it', children }: { locale?: string; children: ReactNode }) {
  const [language] = locale.toLowerCase().split('-');
  const { data } = useQuery({
    queryKey: ['allergen-names', language],
    queryFn: () => readNames(language).catch(() => readNames('en')),
    enabled: language !== 'it',
    staleTime: Infinity,
  });
  return <AllergenNames value={data ?? {}}>{children}</AllergenNames>;
}
