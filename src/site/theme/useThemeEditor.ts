import { useState } from 'react';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { restaurantQuery } from '../../venue/restaurantApi';
import { useSiteRecord } from '../useSiteRecord';
import { socialIconsInBar } from './siteNav';
import { parseSiteTheme, restyled, themeLinkProblems, type SiteTheme, type ThemePatch } from './siteTheme';
import { saveSiteTheme } from './themeApi';

/** A working copy of the theme, which reaches the server only when it is saved. */
export function useThemeEditor() {
  // A ready theme is saved whole. Merged with one that a colleague chose meanwhile, a title could vanish on its ground.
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
  // Once it is saved or given up, nothing of it may reach the site again.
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
    /** For a palette or a proposal. */
    restyle: (look: SiteTheme) => theme && replace(restyled(theme, look)),
    linkErrors: errors,
    save: () => void (check() && record.save()),
    busy: record.busy,
    saveLabel: record.saveLabel('Salva tema'),
  };
}
