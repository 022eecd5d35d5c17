import { useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { restaurantQuery } from '../../venue/restaurantApi';
import { useSiteRecord } from '../useSiteRecord';
import { socialIconsInBar } from './siteNav';
import { parseSiteTheme, restyled, themeLinkProblems, type SiteTheme, type ThemePatch } from './siteTheme';
import { saveSiteTheme } from './themeApi';

/** Edits a copy of the theme, which only reaches the server when it is saved. */
export function useThemeEditor() {
  // A ready-made theme is saved as a whole. Merged with a colleague's choice, a title could vanish on its background.
  const [ready, setReady] = useState<SiteTheme>();
  const record = useSiteRecord({
    query: restaurantQuery,
    toForm: (venue) => ({
      theme: parseSiteTheme(venue.themeColors),
      restaurantName: venue.name?.trim() || 'Il Mio Ristorante',
      logoUrl: venue.logoUrl?.trim(),
      socialIcons: socialIconsInBar(venue),
    }),
    save: ({ theme }) => saveSiteTheme(ready ? restyled(theme, ready) : theme),
  });
  // Forget the ready-made theme once it is saved or discarded, so that it can't reach the site later.
  if (ready && !record.dirty) setReady(undefined);
  const theme = record.form?.theme;
  const { errors, check } = useFieldErrors(themeLinkProblems(theme ?? {}));

  function replace(next: SiteTheme): void {
    record.change({ theme: next });
    setReady(next);
  }

  return {
    view: record.view,
    change(patch: ThemePatch): void {
      if (!theme) return;
      const next = { ...theme, ...patch };
      if (ready) replace(next);
      else record.change({ theme: next });
    },
    /** Applies a palette or an AI proposal. */
    restyle: (look: SiteTheme) => theme && replace(restyled(theme, look)),
    linkErrors: errors,
    save: () => void (check() && record.save()),
    busy: record.busy,
    saveLabel: record.saveLabel('Salva tema'),
  };
}
