/** Tells the platform's marketing pages from all others. */

export const NON_MARKETING_AREAS = [
  '/admin',
  '/superadmin',
  '/consulente',
  '/cliente',
  '/r',
  '/prenota',
  '/loyalty',
];

/**
 * Matched whole, after trailing slashes are removed: write entries without one. Pages below an
 * entry aren't included, so "/faq/altro" is no marketing page.
 */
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

/**
 * Each of these counts itself and everything below it, at any depth.
 */
export const MARKETING_SUBTREES = ['/blog', '/eventi', '/ristoranti', '/hotel', '/lidi'];
/**
 * These match the start of a single segment: "/per-pizzerie-roma" counts, "/per-bar-roma/menu"
 * doesn't. The bare prefix counts too, as "/menu-digitale" does.
 */
export const MARKETING_SEGMENT_PREFIXES = [
  '/per-',
  '/cerca-',
  '/menu-digitale',
  '/gestionale-hotel',
  '/software-',
];

/**
 * The added slash stops an area from claiming longer names: "/r" doesn't cover "/ristoranti", nor
 * "/prenota" "/prenotazioni-ristorante".
 */
const liesWithin = (path: string) => (area: string) => path === area || path.startsWith(`${area}/`);
const isSegmentUnder = (path: string) => (prefix: string) =>
  path.startsWith(prefix) && !path.slice(prefix.length).includes('/');

/** Only these pages report page views. */
export function isPublicMarketingPath(locationPath: string): boolean {
  if (!locationPath.startsWith('/')) return false;
  // "/" is kept, as it would otherwise become empty. "/faq//" becomes "/faq", while "//" becomes
  // '' and matches nothing. A query isn't removed, so pass the path alone.
  const path = locationPath === '/' ? locationPath : locationPath.replace(/\/+$/, '');
  // Comes before the other lists, so an excluded area wins if a marketing entry or prefix ever
  // overlaps with it.
  if (NON_MARKETING_AREAS.some(liesWithin(path))) return false;
  return (
    MARKETING_PATHS.has(path) ||
    MARKETING_SUBTREES.some(liesWithin(path)) ||
    MARKETING_SEGMENT_PREFIXES.some(isSegmentUnder(path))
  );
}
