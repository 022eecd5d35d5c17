import { isFilledText, isText } from '../../core/text/json';
import { asArray } from '../../core/text/values';
import { withLaterEntries } from './navCustomization';

/** The venue's changes to its admin panel: brand, theme and hidden entries. They apply to all staff. */
export interface AdminCustomization {
  logoUrl: string | null;
  brandTitle: string | null;
  /** "OVT" means that the venue hasn't chosen a theme. */
  theme: 'LIGHT' | 'DARK' | 'OVT';
  hiddenKeys: string[];
}

export const DEFAULT_ADMIN_CUSTOMIZATION: AdminCustomization = {
  logoUrl: null,
  brandTitle: null,
  theme: 'OVT',
  hiddenKeys: [],
};

const filledText = (value: unknown) => (isFilledText(value) ? value : null);

export function normalizeAdminCustomization(answer: unknown): AdminCustomization {
  const { logoUrl, brandTitle, theme, hiddenKeys } = (answer ?? {}) as Partial<AdminCustomization>;
  return {
    logoUrl: filledText(logoUrl),
    brandTitle: filledText(brandTitle),
    theme: theme === 'LIGHT' || theme === 'DARK' ? theme : 'OVT',
    hiddenKeys: withLaterEntries(asArray(hiddenKeys).filter(isText)),
  };
}
