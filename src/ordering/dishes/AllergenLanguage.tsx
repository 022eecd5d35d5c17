import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { AllergenNames } from '../../menu/allergens/allergenNames';

/** Those with a file in `public/allergens/names/`. Who reads another language is told the English names. */
const TRANSLATED = 'bg cs da de el en es et fi fr ga hr hu lt lv mt nl pl pt ro sk sl sv';

/** Here the allergens have their official names in the language of the menu, and the Italian ones until those are read. */
export function AllergenLanguage({ locale = 'it', children }: { locale?: string; children: ReactNode }) {
  const [language = ''] = locale.toLowerCase().split('-');
  const file = TRANSLATED.includes(language) ? language : 'en';
  const { data } = useQuery({
    queryKey: ['allergen-names', file],
    queryFn: async () => (await fetch(`/allergens/names/${file}.json`)).json(),
    enabled: language !== 'it',
    staleTime: Infinity,
  });
  return <AllergenNames value={(language !== 'it' && data) || {}}>{children}</AllergenNames>;
}
