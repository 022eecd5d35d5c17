/*
 * Turns the route metadata into titled groups of links and builds the label of a venue link. Paths
 * are first filtered down to listable pages, then each is given to the first matching rule, and
 * finally turned into an item with a label. Two orders matter and are independent: `GROUP_RULES`
 * decides which group wins a path, while `SITEMAP_GROUPS` decides the order in which groups
 * appear.
 */
import { platformUrl } from '../../core/page/platformAddresses';
import { capitalised } from '../../core/text/capitalised';
import type { OvtIconName } from '../../ui/OvtIcon';
import { FEATURE_PAGES } from '../seo/featurePagesMeta';
import { DATED_PAGES } from '../seo/productPagesMeta';
import { ROUTE_META } from '../seo/routeMeta';
import type { RouteMetaRow } from '../seo/routeMetaEntry';

/** The site map for visitors. It is generated from `ROUTE_META`, so new pages are listed automatically. */

interface SitemapItem {
  to: string;
  label: string;
  hint?: string;
}

export interface SitemapGroup {
  title: string;
  subtitle: string;
  icon: OvtIconName;
  items: SitemapItem[];
}

/**
 * Replaces the label taken from the page title and can add a hint. An entry here does not list a
 * page by itself: the path must still pass `isSitemapListed`.
 */
const SITEMAP_LABEL_OVERRIDES: Record<string, Omit<SitemapItem, 'to'>> = {
  '/': { label: 'Home', hint: 'Landing' },
  '/blog': { label: 'Indice blog' },
  '/terms': { label: 'Termini di servizio' },
  '/privacy': { label: 'Privacy policy' },
  '/cookie-policy': { label: 'Cookie policy' },
  '/regolamento-classifica': { label: 'Regolamento Classifica dei locali' },
  '/segnala': { label: 'Segnala un contenuto', hint: 'Aperto a chiunque, senza account' },
  '/alternative/menu-digitale-gratis': { label: 'Menu digitale gratis: quando basta' },
  '/alternative/ordini-senza-commissione': { label: 'Ordini diretti e integrazioni' },
};

const pathsOf = (rows: RouteMetaRow[]) => new Set(rows.map(([path]) => path));
const isOneOf = (paths: Set<string>) => (path: string) => paths.has(path);
/**
 * Patterns must not carry the `g` flag, because `test` would then remember its position from one
 * path to the next.
 */
const matches = (pattern: RegExp) => (path: string) => pattern.test(path);

const LEGAL_PAGES = new Set([
  '/terms',
  '/privacy',
  '/cookie-policy',
  '/regolamento-classifica',
  '/segnala',
  '/cancellazione-account',
]);
/**
 * The ending `(-|$)` accepts `/gestionale-hotel` and `/gestionale-hotel-roma` but not
 * `/gestionale-hotels`. `/per-hotel` also fits the `venue` rule, so this one has to be tried
 * earlier.
 */
const HOTEL_PAGE_PATTERN =
  /^\/(per-hotel|gestionale-hotel|software-gestionale-hotel|software-bb|prenotazioni-hotel-online|check-in-hotel-digitale)(-|$)/;
const LOCAL_PAGE_PATTERN = /-(roma|milano|napoli|firenze|venezia|rimini)$/;

/** A page belongs to the first group whose rule matches. */
const GROUP_RULES = [
  ['blog', matches(/^\/blog/)],
  ['legal', isOneOf(LEGAL_PAGES)],
  ['search', matches(/^\/cerca-/)],
  ['fiscal', isOneOf(pathsOf(DATED_PAGES))],
  ['features', isOneOf(pathsOf(FEATURE_PAGES))],
  ['hotel', matches(HOTEL_PAGE_PATTERN)],
  ['local', matches(LOCAL_PAGE_PATTERN)],
  ['venue', matches(/^\/per-/)],
  ['product', () => true],
] as const;
/**
 * Derived from the rules, so a rule with a new key does not compile until `SITEMAP_GROUPS` has a
 * heading for it.
 */
type GroupKey = (typeof GROUP_RULES)[number][0];

/**
 * The last rule accepts any path; the fallback is there because `find` may return undefined as far
 * as the types know.
 */
export const sitemapGroupOf = (path: string): GroupKey =>
  GROUP_RULES.find(([, fits]) => fits(path))?.[0] ?? 'product';

/**
 * The key order is the display order: `product` comes first here although its rule is tried last.
 */
const SITEMAP_GROUPS: Record<GroupKey, Omit<SitemapGroup, 'items'>> = {
  product: {
    title: 'Home e prodotto',
    subtitle: 'Pagine principali e funnel sul menu digitale, QR e ordini.',
    icon: 'qr',
  },
  fiscal: {
    title: 'Cassa, scontrino e adempimenti',
    subtitle: 'Come si incassa, che documento esce e che cosa chiede la norma.',
    icon: 'pos',
  },
  features: {
    title: 'Funzioni del software',
    subtitle: 'Una pagina per ogni cosa che il software fa davvero: sala, cucina, magazzino, verticali.',
    icon: 'speed',
  },
  venue: {
    title: 'Per tipo di locale',
    subtitle: 'Landing dedicate per ogni tipologia di locale: contenuti e FAQ su misura.',
    icon: 'pos',
  },
  hotel: {
    title: 'Hotel e strutture ricettive',
    subtitle: 'Gestionale hotel e B&B: check-in digitale, housekeeping, booking engine.',
    icon: 'booking',
  },
  local: {
    title: 'Pagine locali',
    subtitle: 'Contenuti per ricerche geografiche in grandi città.',
    icon: 'stats',
  },
  search: {
    title: 'Cerca sulla piattaforma',
    subtitle: 'Le directory pubbliche di ristoranti, stabilimenti balneari e hotel.',
    icon: 'globe',
  },
  blog: { title: 'Blog', subtitle: 'Guide e articoli per ristoratori.', icon: 'speed' },
  legal: { title: 'Note legali', subtitle: 'Trasparenza e trattamento dei dati.', icon: 'check' },
};

const ACCESS: SitemapGroup = {
  title: 'Accesso ristoratori',
  subtitle: 'Pannello di gestione account.',
  icon: 'pos',
  items: [
    { to: '/admin/login', label: 'Accedi' },
    { to: '/admin/register', label: 'Registrati' },
  ],
};

/** Excludes the site map itself, pages with `noindex`, and variants of other pages. */
function isSitemapListed(path: string): boolean {
  const entry = ROUTE_META[path];
  // A page without `robots` counts as indexable. The canonical address must equal the page's own
  // address exactly, so a page that names another one as canonical is left out.
  return (
    path !== '/mappa-sito' &&
    entry !== undefined &&
    !entry.robots?.includes('noindex') &&
    entry.canonicalUrl === platformUrl(path)
  );
}

/**
 * Keeps the title up to the first `|`, so "Prezzi | Sito" gives "Prezzi", and falls back to the
 * path when nothing is left. The override is spread last so that its label wins.
 */
const itemOf = (to: string): SitemapItem => ({
  to,
  label: ROUTE_META[to]?.title.split('|')[0]?.trim() || to,
  ...SITEMAP_LABEL_OVERRIDES[to],
});

export function buildSitemapGroups(): SitemapGroup[] {
  const listed = Object.keys(ROUTE_META).filter(isSitemapListed);
  const groups = Object.entries(SITEMAP_GROUPS).map(([key, group]) => {
    const items = listed.filter((path) => sitemapGroupOf(path) === key).map(itemOf);
    // `/eventi` is added by hand, so it skips the filter above. If it also became a listed route
    // it would appear twice. The length check keeps this link from holding up an otherwise empty
    // group.
    if (key === 'product' && items.length > 0) items.push({ to: '/eventi', label: 'Eventi e fiere' });
    return { ...group, items };
  });
  // Empty groups are dropped, so a group's position can shift. The access group has no rule and is
  // always last.
  return [...groups.filter(({ items }) => items.length > 0), ACCESS];
}

// ── Venues ──────────────────────────────────────────────────────────────────────────────────────────

export interface SitemapVenue {
  slug: string;
  name?: string | null;
  city?: string | null;
}

export function sitemapVenueLabel({ slug, name, city }: SitemapVenue): string {
  // A blank name counts as missing. The slug `trattoria-da--mario` splits into four parts, the
  // empty one is removed, and the result is "Trattoria Da Mario".
  const named = name?.trim() || slug.split('-').filter(Boolean).map(capitalised).join(' ');
  return city?.trim() ? `${named} — ${city.trim()}` : named;
}
