import { settings } from '../settings';

/** The platform's public origin: scheme and host, no path. Links that leave the app begin with it. */
export const PLATFORM_BASE_URL = settings.publicOrigin || 'https://www.orvetta.example';

/** The same as people read and type it. */
export const PLATFORM_HOST = PLATFORM_BASE_URL.replace(/^https?:\/\//, '');

export function platformUrl(path: string): string {
  return `${PLATFORM_BASE_URL.replace(/\/$/, '')}${path.startsWith('/') ? '' : '/'}${path}`;
}

/** A venue's public address; a sample one while it has no slug yet. */
export const publicRestaurantUrl = (slug: string | null | undefined) =>
  platformUrl(`/${slug || 'il-tuo-ristorante'}`);

export const OPEN_SOURCE_LICENSES_PATH = '/licenze-open-source';

export const DEFAULT_OG_IMAGE_URL = `${PLATFORM_BASE_URL}/og-default.png`;

/** The public address of a venue's own privacy notice; nothing for what is not a slug. */
export function informativaLocale(slug: string | null | undefined): string | undefined {
  return /^[a-z0-9][a-z0-9-]*$/.test(slug ?? '') ? platformUrl(`/${slug}/privacy`) : undefined;
}

// ── Which pages are the platform's own marketing pages ──────────────────────────────────────────────

export const NON_MARKETING_AREAS = [
  '/admin',
  '/superadmin',
  '/consulente',
  '/cliente',
  '/r',
  '/prenota',
  '/loyalty',
];

export const MARKETING_PATHS = new Set([
  '/',
  '/faq',
  '/app',
  '/app-cliente',
  '/terms',
  '/privacy',
  '/cookie-policy',
  '/regolamento-classifica',
  '/segnala',
  '/mappa-sito',
  '/qr-code-ristorante',
  '/ordini-dal-tavolo',
  '/sito-web-ristorante',
  '/importazione-menu-da-foto',
  '/prenotazioni-ristorante',
  '/prenotazioni-hotel-online',
  '/allergeni-ingredienti-menu',
  '/programma-consulenti',
  '/check-in-hotel-digitale',
  '/gestionale-ristorante',
  '/cassa-ristorante',
  '/scontrino-elettronico-ristorante',
  '/senza-registratore-di-cassa',
  '/collegamento-pos-registratore-telematico',
  '/alternative/menu-digitale-gratis',
  '/alternative/ordini-senza-commissione',
  '/funzioni',
  '/magazzino-ristorante',
  '/food-cost-ristorante',
  '/prenotazione-ombrelloni',
  '/menu-ombrellone',
  '/conto-camera',
  '/tassa-di-soggiorno',
  '/housekeeping-hotel',
  '/fatturazione-elettronica-ristorante',
  '/eventi-ristorante',
  '/spese-e-documenti',
  '/menu-da-stampare',
  '/gestione-sale-e-tavoli',
  '/crm-ristorante',
  '/recensioni-google-ristorante',
  '/statistiche-ristorante',
  '/app-per-il-personale',
  '/gestione-personale-ristorante',
  '/conto-alla-romana',
  '/menu-multilingua',
  '/programma-fedelta-ristorante',
  '/cancellazione-account',
  '/contatti',
  '/comande-digitali',
  '/monitor-cucina-kds',
  '/asporto-online',
  '/totem-ordinazioni',
  '/gestionale-stabilimento-balneare',
  '/gestionale-all-you-can-eat',
]);

export const MARKETING_SUBTREES = ['/blog', '/eventi', '/ristoranti', '/hotel', '/lidi'];
export const MARKETING_SEGMENT_PREFIXES = [
  '/per-',
  '/cerca-',
  '/menu-digitale',
  '/gestionale-hotel',
  '/software-',
];

const liesWithin = (path: string) => (area: string) => path === area || path.startsWith(`${area}/`);
const isSegmentUnder = (path: string) => (prefix: string) =>
  path.startsWith(prefix) && !path.slice(prefix.length).includes('/');

/** Only these pages report their views. */
export function isPublicMarketingPath(locationPath: string): boolean {
  if (!locationPath.startsWith('/')) return false;
  const path = locationPath === '/' ? locationPath : locationPath.replace(/\/+$/, '');
  if (NON_MARKETING_AREAS.some(liesWithin(path))) return false;
  return (
    MARKETING_PATHS.has(path) ||
    MARKETING_SUBTREES.some(liesWithin(path)) ||
    MARKETING_SEGMENT_PREFIXES.some(isSegmentUnder(path))
  );
}
