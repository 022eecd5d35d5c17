import { platformUrl } from '../../core/page/platformAddresses';
import { buildSettings } from '../../core/buildSettings';

export const placePath = (slug: string) => `/cliente/locale/${encodeURIComponent(slug)}`;

/** Returns the address of the venue's own small website, which the platform's server renders. */
export function venueSiteUrl(slug: string): string {
  const path = `/${encodeURIComponent(slug)}`;
  return buildSettings.platformOrigin ? buildSettings.platformOrigin + path : platformUrl(path);
}
