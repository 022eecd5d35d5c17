/*
 * Lets the owner pick a link's target from the site's pages, or type one. The dropdown and the
 * text field edit the same `value`; what is shown is derived from it at each render, plus one flag
 * for an explicit wish to type. In slug mode the text goes through `PageSlugField`, in href mode
 * through a plain field that accepts other addresses.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { DropdownField, TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { sitePagesQuery, type SitePage } from '../../venue/sitePagesApi';
import { SITE_CTA_HREF_MAX_LENGTH, toPageSlug } from '../siteLinks';
import { PageSlugField } from './PageSlugField';

interface SitePagePickerFieldProps {
  label?: string;
  value: string;
  onChange: (value: string) => void;
  disabled?: boolean;
  /** "slug" stores a page's slug. "href" stores "/slug", or any other address. */
  mode?: 'slug' | 'href';
  error?: string;
}

/**
 * Offered while the site's pages are still loading, and when none of them can be linked.
 */
const USUAL_PAGES = [
  { slug: 'menu', title: 'Menu' },
  { slug: 'chi-siamo', title: 'Chi siamo' },
  { slug: 'contatti', title: 'Contatti' },
  { slug: 'prenotazioni', title: 'Prenotazioni' },
];
/**
 * The slash sets this option apart from page slugs, which are written without one.
 */
const CUSTOM = '/custom';

const MODES = {
  slug: {
    custom: 'Altro slug…',
    placeholder: 'es. prenotazioni',
    hint: (
      <>
        Pagine disponibili sul sito pubblico. Usa solo il nome pagina (senza /), es. <code>prenotazioni</code>{' '}
        → …/tuo-slug/prenotazioni
      </>
    ),
  },
  href: {
    custom: 'Altro indirizzo…',
    placeholder: 'es. https://… oppure /prenotazioni',
    hint: (
      <>
        Una pagina del sito, oppure un indirizzo esterno (<code>https://…</code>, <code>tel:</code>,{' '}
        <code>mailto:</code>) o un'àncora (<code>#contatti</code>).
      </>
    ),
  },
};

function linkablePages(pages: readonly SitePage[] = []) {
  // Leaves out the home page and pages without a slug. A page without a title is listed under its
  // slug.
  const own = pages
    .filter(({ slug }) => slug && slug !== 'home')
    .map(({ slug, title }) => ({ slug, title: title || slug }));
  return own.length > 0
    ? own.toSorted((one, other) => one.title.localeCompare(other.title, 'it'))
    : USUAL_PAGES;
}

export function SitePagePickerField(props: SitePagePickerFieldProps) {
  const { label = 'Pagina di destinazione', value, onChange, disabled, mode = 'slug', error } = props;
  // Until the query has data, a stored slug outside the usual pages counts as custom; it moves to
  // the dropdown once its page arrives.
  const pages = linkablePages(useQuery(sitePagesQuery).data);
  const [wantsCustom, setWantsCustom] = useState(false);
  const isAddress = mode === 'href';
  const slug = toPageSlug(value);
  const isPath = !isAddress || /^\s*(\/(?!\/)|$)/.test(value);
  // With a page "menu" in the list, "/menu" selects it in the dropdown, but an unlisted "/eventi"
  // shows the text field. An empty slug isn't custom by itself, so the prompt to choose a page
  // appears.
  const isCustom = wantsCustom || !isPath || (slug !== '' && !pages.some((page) => page.slug === slug));

  // Choosing the custom option leaves the value alone, so the text field starts with the current
  // target.
  function choose(choice: string): void {
    setWantsCustom(choice === CUSTOM);
    if (choice !== CUSTOM) onChange(isAddress ? `/${choice}` : choice);
  }

  // Carries the error to the text field. Without that field, the error is shown below the
  // dropdown, in place of the hint.
  const custom = {
    label: `${label} (personalizzato)`,
    placeholder: MODES[mode].placeholder,
    disabled,
    error,
    value,
    onChange(text: string): void {
      // Keep the text field if the text happens to match a page: it must not vanish while the user is typing.
      setWantsCustom(true);
      onChange(text);
    },
  };

  return (
    <div className="field">
      <DropdownField label={label} disabled={disabled} value={isCustom ? CUSTOM : slug} onChange={choose}>
        {!slug && (
          <option value="" disabled>
            — Scegli pagina —
          </option>
        )}
        {pages.map((page) => (
          <option key={page.slug} value={page.slug}>
            {page.title} ({page.slug})
          </option>
        ))}
        <option value={CUSTOM}>{MODES[mode].custom}</option>
      </DropdownField>
      {isCustom &&
        (isAddress ? (
          <TextField {...custom} maxLength={SITE_CTA_HREF_MAX_LENGTH} />
        ) : (
          <PageSlugField {...custom} />
        ))}
      {error && !isCustom ? (
        <FieldError>{error}</FieldError>
      ) : (
        <p className="field__hint">{MODES[mode].hint}</p>
      )}
    </div>
  );
}
