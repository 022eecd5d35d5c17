import { buildSettings } from '../buildSettings';

/** The platform's public origin: scheme and host, without a path. Links that leave the app start with it. */
export const PLATFORM_BASE_URL = buildSettings.publicOrigin || 'https://www.orvetta.example';

/** The same without the scheme, as people read and type it. */
export const PLATFORM_HOST = PLATFORM_BASE_URL.replace(/^https?:\/\//, '');

export function platformUrl(path: string): string {
  return `${PLATFORM_BASE_URL.replace(/\/$/, '')}${path.startsWith('/') ? '' : '/'}${path}`;
}

/** Returns a venue's public address, or a sample one if it has no slug yet. */
export const publicRestaurantUrl = (slug: string | null | undefined) =>
  platformUrl(`/${slug || 'il-tuo-ristorante'}`);

export const OPEN_SOURCE_LICENSES_PATH = '/licenze-open-source';

export const DEFAULT_OG_IMAGE_URL = `${PLATFORM_BASE_URL}/og-default.png`;

/** Returns the public address of a venue's own privacy notice, or undefined if the slug isn't valid. */
export function informativaLocale(slug: string | null | undefined): string | undefined {
  return /^[a-z0-9][a-z0-9-]*$/.test(slug ?? '') ? platformUrl(`/${slug}/privacy`) : undefined;
}
