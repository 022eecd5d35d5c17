import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { AllergenNames } from '../../menu/allergens/allergenNames';

const readNames = async (language = '') => (await fetch(`/allergens/names/${language}.json`)).json();

/**
 * Here the allergens have their official names in the language of the menu, and the Italian ones until those are read.
 * There is a file for each language of the Union. Who reads another one is told the English names.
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
