/*
 * Edits a page slug through two values: the raw text in local state and the slug that the parent
 * holds. Each keystroke stores the text, but `onChange` only gets its slug form, and only if
 * `isPageSlug` accepts it.
 */
import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { isPageSlug, toPageSlug } from '../siteLinks';

interface PageSlugFieldProps {
  label: string;
  placeholder?: string;
  disabled?: boolean;
  error?: string;
  value: string;
  onChange: (slug: string) => void;
}

const NO_PAGE = 'Scrivi il nome di una pagina del sito, ad esempio prenotazioni: gli indirizzi esterni no.';

/** Edits the slug of a page on the site: "/Menu " becomes "menu". External addresses are refused. */
export function PageSlugField({ value, onChange, error, ...field }: PageSlugFieldProps) {
  // Undefined means that nobody is typing, so the field shows `value`. Leaving the field resets
  // it, unless the text is refused.
  const [typing, setTyping] = useState<string>();
  // Also becomes the control's custom validity, so the browser's form validation fails while
  // refused text is on screen.
  const problem = typing !== undefined && !isPageSlug(toPageSlug(typing)) ? NO_PAGE : '';
  return (
    <TextField
      {...field}
      autoCapitalize="none"
      spellCheck={false}
      error={error || problem}
      ref={(control) => control?.setCustomValidity(problem)}
      value={typing ?? value}
      onChange={(text) => {
        setTyping(text);
        const slug = toPageSlug(text);
        // After refused text, the parent still holds the last accepted slug.
        if (isPageSlug(slug)) onChange(slug);
      }}
      onBlur={() => !problem && setTyping(undefined)}
    />
  );
}
