import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { sitePagesQuery } from '../../venue/sitePagesApi';
import { isPageSlug, toPageSlug } from '../siteLinks';

interface PageSlugFieldProps {
  label: string;
  placeholder?: string;
  disabled?: boolean;
  error?: string;
  /** Its button has no text, and so isn't shown, or it leads elsewhere. */
  unused?: boolean;
  value: string;
  onChange: (slug: string) => void;
}

const NO_PAGE = 'Scrivi il nome di una pagina del sito, ad esempio prenotazioni: gli indirizzi esterni no.';

const GONE =
  '⚠️ Il sito non ha una pagina con questo nome: il pulsante porterebbe a un indirizzo che non esiste.';
/** They open at every venue's address, also without a page of that name. */
const OTHER_PLACES = ['home', 'prenotazioni', 'ordina-asporto', 'ombrellone', 'privacy'];

/** The bare name of a page of the site: "/Menu " is "menu". An outside address is marked and not taken. */
export function PageSlugField({ value, onChange, error, unused, ...field }: PageSlugFieldProps) {
  const pages = useQuery(sitePagesQuery).data;
  const places = pages && ['', ...OTHER_PLACES, ...pages.map(({ slug }) => slug)];
  const [typing, setTyping] = useState<string>();
  const problem = typing !== undefined && !isPageSlug(toPageSlug(typing)) ? NO_PAGE : '';
  return (
    <TextField
      {...field}
      autoCapitalize="none"
      spellCheck={false}
      error={error || problem}
      // A page that was renamed or removed leaves its name in the buttons that led there.
      hint={typing === undefined && !unused && places?.includes(toPageSlug(value)) === false && GONE}
      ref={(control) => control?.setCustomValidity(problem)}
      value={typing ?? value}
      onChange={(text) => {
        setTyping(text);
        const slug = toPageSlug(text);
        if (isPageSlug(slug)) onChange(slug);
      }}
      onBlur={() => !problem && setTyping(undefined)}
    />
  );
}
