/*
 * Finds the rule that governs an address in the admin panel, and evaluates it for a member. The
 * address is first brought into the form that the rules are written in; then the longest matching
 * path wins, and its conditions are checked against the probe. An address that no rule covers is
 * open. The search for a start page runs the same check over an ordered list of pages. The
 * functions keep no state: the result depends on the address, the probe and the tables.
 */
import type { PermissionCode } from '../../core/session/staffSession';

/** Which sections a role can open. `npm test` fails for pages without a rule or an entry in `PAGES_FOR_EVERYBODY`. */

export interface AccessRule {
  /**
   * Read last, when none of the other three conditions is set.
   */
  permission?: PermissionCode;
  /**
   * One of these codes is enough. An empty list counts as no list.
   */
  permissionAny?: PermissionCode[];
  /**
   * Outranks both permission fields: if they are set as well, they are ignored.
   */
  ownerOnly?: boolean;
  /**
   * Checked before everything else. Being the owner doesn't help with such a rule.
   */
  platformAdmin?: boolean;
}

export interface AdminRouteRule extends AccessRule {
  /**
   * Covers the page and those below it, unless a rule with a longer path takes over. It must be in
   * lower case and without a slash at the end, because addresses are compared in that form;
   * otherwise the rule would never match.
   */
  path: string;
  /**
   * Members see this name on the card that refuses them.
   */
  label: string;
  /** Redirects members without access to their own start page, instead of telling them whom to ask. */
  redirectsHome?: boolean;
}

/** The facts that a rule checks. The staff session has all of them. */
export interface AccessProbe {
  /**
   * Handed to `some` as a bare function, so it must work without its object as `this`, and ignore
   * the index and list that `some` passes along.
   */
  hasPermission: (code: PermissionCode) => boolean;
  /**
   * Only read for owner rules. Whether an owner passes a permission rule is up to `hasPermission`.
   */
  isOwner: boolean;
  isPlatformAdmin: boolean;
}

// oxfmt-ignore
export const ADMIN_ROUTE_RULES: readonly AdminRouteRule[] = [
  { path: '/admin/statistics', label: 'Statistiche', permission: 'DASHBOARD', redirectsHome: true },
  { path: '/admin/rank', label: 'Classifica', ownerOnly: true },
  { path: '/admin/profile', label: 'Profilo', permission: 'RESTAURANT_PROFILE_READ' },
  { path: '/admin/personalizzazione', label: 'Personalizzazione', ownerOnly: true, redirectsHome: true },
  { path: '/admin/action-log', label: 'Registro delle azioni', ownerOnly: true },
  { path: '/admin/categories', label: 'Categorie e sottocategorie', permissionAny: ['MENU_CATEGORIES', 'MENU_SUBCATEGORIES'] },
  { path: '/admin/sub-categories', label: 'Sottocategorie', permission: 'MENU_SUBCATEGORIES' },
  { path: '/admin/dishes', label: 'Listino', permission: 'MENU_DISHES' },
  { path: '/admin/menus', label: 'Menù', permission: 'MENU_DISHES' },
  { path: '/admin/recipes', label: 'Ricette', permission: 'RECIPES' },
  { path: '/admin/menu-migration', label: 'Migrazione menu', permission: 'MENU_DISHES' },
  { path: '/admin/ai-builder', label: 'Costruttore AI del menu', permission: 'MENU_DISHES' },
  { path: '/admin/review-requests', label: 'Recensioni', permission: 'MENU_DISHES' },
  { path: '/admin/tables', label: 'Tavoli', permission: 'TABLES' },
  { path: '/admin/table-pin', label: 'PIN tavoli', permission: 'RESTAURANT_SETTINGS' },
  { path: '/admin/sale', label: 'Sale', permission: 'TABLES' },
  { path: '/admin/inventory', label: 'Magazzino', permission: 'INVENTORY' },
  { path: '/admin/expenses', label: 'Spese e documenti', permission: 'EXPENSES' },
  { path: '/admin/team', label: 'Team e ruoli', ownerOnly: true, redirectsHome: true },
  { path: '/admin/site', label: 'Sito del locale', permission: 'SITE_BUILDER' },
  { path: '/admin/site/reservations', label: 'Pagina prenotazioni', permissionAny: ['SITE_BUILDER', 'RESERVATIONS'] },
  { path: '/admin/events', label: 'Eventi', permission: 'EVENTS' },
  { path: '/admin/crm', label: 'CRM Email', permission: 'DASHBOARD' },
  { path: '/admin/social', label: 'Social', permission: 'DASHBOARD' },
  { path: '/admin/anonymous-notes', label: 'Note anonime', permission: 'DASHBOARD' },
  { path: '/admin/loyalty', label: 'Fidelity card', ownerOnly: true },
  { path: '/admin/reservations', label: 'Prenotazioni tavoli', permission: 'RESERVATIONS' },
  { path: '/admin/orders', label: 'Ordini', permissionAny: ['ORDERS_READ', 'ORDERS_TAKE', 'ORDERS_ADVANCE', 'ORDERS_MANAGE'] },
  { path: '/admin/cassa', label: 'Pagamenti e scontrino', permission: 'ORDERS_CASH' },
  { path: '/admin/cassa/setup', label: 'Configurazione cassa', permission: 'RESTAURANT_SETTINGS' },
  { path: '/admin/takeaway/menu', label: 'Menu di oggi (asporto)', permission: 'MENU_DISHES' },
  { path: '/admin/takeaway/orders', label: 'Ordini in ritiro', permission: 'ORDERS_READ' },
  { path: '/admin/takeaway/settings', label: 'Fasce e capienza asporto', permission: 'RESTAURANT_SETTINGS' },
  { path: '/admin/beach/umbrellas', label: 'Ombrelloni', permission: 'BEACH' },
  { path: '/admin/beach/menu', label: 'Menu ombrellone', permission: 'BEACH' },
  { path: '/admin/beach/reservations', label: 'Prenotazioni ombrellone', permission: 'BEACH' },
  { path: '/admin/beach/config', label: 'Impostazioni prenotazioni lido', permission: 'BEACH' },
  { path: '/admin/beach/orders', label: 'Ordini balneazione', permission: 'BEACH' },
  { path: '/admin/hotel/rooms', label: 'Camere', permission: 'HOTEL_ROOMS' },
  { path: '/admin/hotel/stays', label: 'Soggiorni', permission: 'HOTEL_STAYS' },
  { path: '/admin/hotel/housekeeping', label: 'Pulizie camere', permission: 'HOUSEKEEPING' },
  { path: '/admin/hotel/charges', label: 'Conto camera', permission: 'HOTEL_CHARGES' },
  { path: '/admin/hotel/settings', label: 'Impostazioni hotel', permissionAny: ['HOTEL_ROOMS', 'HOTEL_BOOKING'] },
  { path: '/admin/hotel/channels', label: 'Canali OTA', permission: 'HOTEL_ROOMS' },
  { path: '/admin/hotel/reviews', label: 'Recensioni hotel', ownerOnly: true },
  { path: '/admin/hotel/team', label: 'Team hotel', ownerOnly: true },
  { path: '/admin/hotel/fiscal', label: 'Fiscale hotel', ownerOnly: true },
  { path: '/admin/print-studio', label: 'Grafica stampa', permission: 'PRINT_STUDIO' },
  { path: '/admin/settings', label: 'Impostazioni', permission: 'RESTAURANT_SETTINGS' },
  { path: '/admin/forum', label: 'Forum', permission: 'FORUM' },
  { path: '/admin/csv-documents', label: 'Gestione Documenti', permission: 'AI_CHAT' },
  { path: '/admin/setup-requests', label: 'Richieste setup', platformAdmin: true },
  { path: '/admin/guide', label: 'Guida', permission: 'GUIDE' },
];

/** The pages that all staff can open, whatever their role. */
export const PAGES_FOR_EVERYBODY = ['/admin', '/admin/account', '/admin/app'];

/** Members without the dashboard start on the first of these pages that their role can open. */
export const ADMIN_LANDING_PATHS = [
  '/admin/orders',
  '/admin/reservations',
  '/admin/hotel/stays',
  '/admin/hotel/housekeeping',
  '/admin/hotel/charges',
  '/admin/hotel/rooms',
  '/admin/hotel/channels',
  '/admin/hotel/settings',
  '/admin/beach/reservations',
  '/admin/dishes',
  '/admin/categories',
  '/admin/tables',
  '/admin/inventory',
  '/admin/expenses',
  '/admin/recipes',
  '/admin/events',
  '/admin/print-studio',
  '/admin/forum',
  '/admin/site/theme',
  '/admin/settings',
  '/admin/csv-documents',
  '/admin/guide',
  '/admin/cassa',
  // Last, because every member can read it.
  '/admin/profile',
];

/**
 * Takes off one slash at the end: "/admin/orders/" becomes "/admin/orders". A path that is just
 * "/" is kept, as it would otherwise become empty.
 */
export const normalizeAdminPath = (path: string) => (path.length > 1 ? path.replace(/\/$/, '') : path);

/** Returns true for the path itself and for every page below it. */
export const isAtOrBelow = (path: string, root: string) => path === root || path.startsWith(`${root}/`);

/** The router reads "/admin/Dishes" and "/admin/%64ishes" as "/admin/dishes", so the rules must do the same. */
const asRouted = (path: string) =>
  path
    .replace(/%([0-7][\da-f])/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)))
    .toLowerCase();

/**
 * Returns the most specific rule, or undefined if none covers the address. "/admin/cassa/setup"
 * lies below "/admin/cassa" (12 characters) but also has a rule of its own (18 characters), so the
 * second one decides and RESTAURANT_SETTINGS is needed, not ORDERS_CASH.
 */
export function matchAdminRouteRule(locationPath: string): AdminRouteRule | undefined {
  // Only codes up to %7F are decoded, which is enough for the paths in the table. Malformed codes
  // such as "%zz" are left as they are, whereas `decodeURIComponent` would throw on them.
  const path = normalizeAdminPath(asRouted(locationPath));
  // The matches are all beginnings of the same address, so two of equal length would have the same
  // path. That makes the order of the table irrelevant, as long as no path is listed twice.
  return ADMIN_ROUTE_RULES.filter((rule) => isAtOrBelow(path, rule.path)).toSorted(
    (left, right) => right.path.length - left.path.length,
  )[0];
}

/**
 * Conditions aren't combined: the first one that is set, in this order, decides alone. A rule with
 * `ownerOnly` and a permission would only ask for the owner.
 */
export function isAdminRouteRuleAllowed(rule: AccessRule, probe: AccessProbe): boolean {
  if (rule.platformAdmin) return probe.isPlatformAdmin;
  if (rule.ownerOnly) return probe.isOwner;
  // The length is checked because `some` returns false for an empty list, which would refuse
  // everybody.
  if (rule.permissionAny?.length) return rule.permissionAny.some(probe.hasPermission);
  // A rule without conditions lets everyone in.
  return rule.permission ? probe.hasPermission(rule.permission) : true;
}

/**
 * Gives the same verdict as the guard around the pages, so a path that passes here isn't refused
 * there for the same probe.
 */
export function isAdminPathAllowed(path: string, probe: AccessProbe): boolean {
  const rule = matchAdminRouteRule(path);
  return !rule || isAdminRouteRuleAllowed(rule, probe);
}

/**
 * The order of the list is the priority. A member with TABLES and BEACH starts on
 * "/admin/beach/reservations", which comes before "/admin/tables". Undefined means that none of
 * the listed pages is open to the role, not that the role has no permissions: DASHBOARD alone
 * gives undefined, too.
 */
export const findFirstAllowedAdminRoute = (probe: AccessProbe) =>
  ADMIN_LANDING_PATHS.find((path) => isAdminPathAllowed(path, probe));
