import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { restaurantQuery } from '../../venue/restaurantApi';
import { validateSiteCtaHref } from '../siteLinks';
import { useSiteRecord } from '../useSiteRecord';
import { socialIconsInBar } from './siteNav';
import { parseSiteTheme, type SiteTheme } from './siteTheme';
import { saveSiteTheme } from './themeApi';

const linkProblem = (href: string | undefined) => (href?.trim() ? validateSiteCtaHref(href) : null);

/** A working copy of the theme, which reaches the server only when it is saved. */
export function useThemeEditor() {
  const record = useSiteRecord({
    query: restaurantQuery,
    toForm: (venue) => ({
      theme: parseSiteTheme(venue.themeColors),
      restaurantName: venue.name?.trim() || 'Il Mio Ristorante',
      logoUrl: venue.logoUrl?.trim(),
      socialIcons: socialIconsInBar(venue),
    }),
    save: ({ theme }) => saveSiteTheme(theme),
  });
  const theme = record.form?.theme;
  const { errors, check } = useFieldErrors({
    ctaPrimary: linkProblem(theme?.ctaPrimaryHref),
    ctaSecondary: linkProblem(theme?.ctaSecondaryHref),
  });

  return {
    view: record.view,
    replace: (next: SiteTheme) => record.change({ theme: next }),
    linkErrors: errors,
    save: () => check() && void record.save(),
    busy: record.busy,
    saveLabel: record.saveLabel('Salva tema'),
  };
}
