/*
 * Lists the entries of the "Altro" sheet as a table and decides for each whether a member sees it.
 * The result depends on the venue's hidden keys, the platform's flags, the modules and then the
 * member's own rights; an entry must pass all that apply to it. The shorter list for the loading
 * state is cut from the same result, so it can't show more than the full one. The search comes
 * last and works on entries that have already been chosen.
 */
import {
  canAccessBeachModule,
  canAccessHotelModule,
  isNavItemHiddenByPlatform,
  type ModuleProbe,
  type NavPlatformFlags,
} from '../../admin/navigation/navConditions';
import { getAlwaysVisibleNavKeys } from '../../admin/navigation/navCustomization';
import type { PermissionCode } from '../../core/session/staffSession';
import type { BusinessCategory } from '../../venue/restaurant';
import { matchesSearch } from '../../core/text/searchText';

/** The rows of the "Altro" sheet: everything that the staff can open, in groups. */
export interface MobileMoreEntry {
  /**
   * The heading above the entry. It is searched as well, and entries with the same text here are
   * shown together.
   */
  group: string;
  label: string;
  /**
   * Not unique: "Prenotazioni lido" and "Prenotazioni ricevute" lead to the same page. Use
   * `navKey` to tell entries apart.
   */
  to: string;
  /** The key with which the venue can hide the entry. Null if it can't be hidden. */
  navKey: string | null;
  /**
   * One of these is enough. If it is missing, the entry is open to every member.
   */
  anyOf?: PermissionCode[];
  /**
   * Takes precedence over `anyOf`: a member who isn't the owner doesn't get the entry, whatever
   * their permissions.
   */
  ownerOnly?: boolean;
  /**
   * Hides the entry while the module is off, even from the owner. It is a further condition and
   * doesn't replace `anyOf` or `ownerOnly`.
   */
  hotelModule?: boolean;
  beachModule?: boolean;
  takeawayModule?: boolean;
  /** Only shown while this module is switched off, for the data that it has left behind. */
  archive?: 'hotel' | 'beach';
}

// oxfmt-ignore
export const MOBILE_MORE_ENTRIES: readonly MobileMoreEntry[] = [
  { group: 'Cruscotto', label: 'Dashboard', to: '/admin', navKey: 'dashboard', anyOf: ['DASHBOARD'] },
  { group: 'Cruscotto', label: 'Statistiche', to: '/admin/statistics', navKey: 'stats', anyOf: ['DASHBOARD'] },
  { group: 'Cruscotto', label: 'Classifica', to: '/admin/rank', navKey: 'rank', ownerOnly: true },
  { group: 'Cruscotto', label: 'Profilo del locale', to: '/admin/profile', navKey: 'profile', anyOf: ['RESTAURANT_PROFILE_READ'] },
  { group: 'Menu', label: 'Categorie e sottocategorie', to: '/admin/categories', navKey: 'categories', anyOf: ['MENU_CATEGORIES', 'MENU_SUBCATEGORIES'] },
  { group: 'Menu', label: 'Listino', to: '/admin/dishes', navKey: 'dishes', anyOf: ['MENU_DISHES'] },
  { group: 'Menu', label: 'Menù', to: '/admin/menus', navKey: 'menus', anyOf: ['MENU_DISHES'] },
  { group: 'Menu', label: 'Ricette', to: '/admin/recipes', navKey: 'recipes', anyOf: ['RECIPES'] },
  { group: 'Menu', label: 'Migrazione menu', to: '/admin/menu-migration', navKey: 'menu-migration', anyOf: ['MENU_DISHES'] },
  { group: 'Menu', label: 'Costruisci con AI', to: '/admin/ai-builder', navKey: null, anyOf: ['MENU_CATEGORIES', 'MENU_SUBCATEGORIES', 'MENU_DISHES', 'RECIPES'] },
  { group: 'Locale', label: 'Tavoli', to: '/admin/tables', navKey: 'tables', anyOf: ['TABLES'] },
  { group: 'Locale', label: 'PIN dei tavoli', to: '/admin/table-pin', navKey: 'table-pin', anyOf: ['RESTAURANT_SETTINGS'] },
  { group: 'Locale', label: 'Spese e documenti', to: '/admin/expenses', navKey: 'expenses', anyOf: ['EXPENSES'] },
  { group: 'Locale', label: 'Team e ruoli', to: '/admin/team', navKey: 'team', ownerOnly: true },
  { group: 'Locale', label: 'Recensioni', to: '/admin/review-requests', navKey: 'review-requests', anyOf: ['MENU_DISHES'] },
  { group: 'Sito', label: 'Home page del sito', to: '/admin/site/home', navKey: 'site-home', anyOf: ['SITE_BUILDER'] },
  { group: 'Sito', label: 'Chi siamo', to: '/admin/site/about', navKey: 'site-about', anyOf: ['SITE_BUILDER'] },
  { group: 'Sito', label: 'Menu — slideshow', to: '/admin/site/menu', navKey: 'site-menu', anyOf: ['SITE_BUILDER'] },
  { group: 'Sito', label: 'Contatti', to: '/admin/site/contacts', navKey: 'site-contacts', anyOf: ['SITE_BUILDER'] },
  { group: 'Sito', label: 'Pagina prenotazioni', to: '/admin/site/reservations', navKey: 'site-reservations', anyOf: ['SITE_BUILDER', 'RESERVATIONS'] },
  { group: 'Sito', label: 'Le nostre camere', to: '/admin/site/rooms', navKey: 'site-rooms', anyOf: ['SITE_BUILDER'], hotelModule: true },
  { group: 'Sito', label: 'Balneazione', to: '/admin/site/beach', navKey: 'site-beach', anyOf: ['SITE_BUILDER'], beachModule: true },
  { group: 'Sito', label: 'Pagina asporto', to: '/admin/site/takeaway', navKey: 'site-takeaway', anyOf: ['SITE_BUILDER'], takeawayModule: true },
  { group: 'Sito', label: 'Tema del sito', to: '/admin/site/theme', navKey: 'site-theme', anyOf: ['SITE_BUILDER'] },
  { group: 'Sito', label: 'Lingue del menu', to: '/admin/site/languages', navKey: 'site-languages', anyOf: ['SITE_BUILDER'] },
  { group: 'Sito', label: 'SEO e visibilità', to: '/admin/site/seo', navKey: 'site-seo', anyOf: ['SITE_BUILDER'] },
  { group: 'Marketing', label: 'Eventi', to: '/admin/events', navKey: 'events', anyOf: ['EVENTS'] },
  { group: 'Marketing', label: 'CRM email', to: '/admin/crm', navKey: 'crm', anyOf: ['DASHBOARD'] },
  { group: 'Marketing', label: 'Social', to: '/admin/social', navKey: 'social', anyOf: ['DASHBOARD'] },
  { group: 'Marketing', label: 'Note anonime', to: '/admin/anonymous-notes', navKey: 'anonymous-notes', anyOf: ['DASHBOARD'] },
  { group: 'Marketing', label: 'Fidelity card', to: '/admin/loyalty', navKey: 'loyalty', ownerOnly: true },
  { group: 'Spiaggia', label: 'Menu ombrellone', to: '/admin/beach/menu', navKey: 'beach-menu', anyOf: ['BEACH'], beachModule: true },
  { group: 'Spiaggia', label: 'Prenotazioni lido', to: '/admin/beach/reservations', navKey: 'beach-reservations', anyOf: ['BEACH'], beachModule: true },
  { group: 'Spiaggia', label: 'Impostazioni prenotazioni lido', to: '/admin/beach/config', navKey: 'beach-config', anyOf: ['BEACH'], beachModule: true },
  { group: 'Spiaggia', label: 'Ordini balneazione', to: '/admin/beach/orders', navKey: 'beach-orders', anyOf: ['BEACH'], beachModule: true },
  { group: 'Spiaggia', label: 'Prenotazioni ricevute', to: '/admin/beach/reservations', navKey: 'beach-reservations-archive', archive: 'beach' },
  { group: 'Hotel', label: 'Camere', to: '/admin/hotel/rooms', navKey: 'hotel-rooms', anyOf: ['HOTEL_ROOMS'], hotelModule: true },
  { group: 'Hotel', label: 'Pulizie camere', to: '/admin/hotel/housekeeping', navKey: 'hotel-housekeeping', anyOf: ['HOUSEKEEPING'], hotelModule: true },
  { group: 'Hotel', label: 'Conto camera', to: '/admin/hotel/charges', navKey: 'hotel-charges', anyOf: ['HOTEL_CHARGES'], hotelModule: true },
  { group: 'Hotel', label: 'Recensioni ospiti', to: '/admin/hotel/reviews', navKey: 'hotel-reviews', ownerOnly: true, hotelModule: true },
  { group: 'Hotel', label: 'Team hotel', to: '/admin/hotel/team', navKey: 'hotel-team', ownerOnly: true, hotelModule: true },
  { group: 'Hotel', label: 'Fiscale hotel', to: '/admin/hotel/fiscal', navKey: 'hotel-fiscal', ownerOnly: true, hotelModule: true },
  { group: 'Hotel', label: 'Impostazioni hotel', to: '/admin/hotel/settings', navKey: 'hotel-settings', anyOf: ['HOTEL_ROOMS', 'HOTEL_BOOKING'], hotelModule: true },
  { group: 'Hotel', label: 'Canali OTA', to: '/admin/hotel/channels', navKey: 'hotel-channels', anyOf: ['HOTEL_ROOMS'], hotelModule: true },
  { group: 'Hotel', label: 'Soggiorni ricevuti', to: '/admin/hotel/stays', navKey: 'hotel-stays-archive', archive: 'hotel' },
  { group: 'Strumenti', label: 'Configurazione guidata', to: '/admin/onboarding', navKey: 'onboarding', ownerOnly: true },
  { group: 'Strumenti', label: 'Grafica stampa', to: '/admin/print-studio', navKey: 'print-studio', anyOf: ['PRINT_STUDIO'] },
  { group: 'Strumenti', label: 'Impostazioni', to: '/admin/settings', navKey: 'settings', anyOf: ['RESTAURANT_SETTINGS'] },
  { group: 'Strumenti', label: 'Forum', to: '/admin/forum', navKey: 'forum', anyOf: ['FORUM'] },
  { group: 'Strumenti', label: 'Gestione Documenti', to: '/admin/csv-documents', navKey: 'csv-documents', anyOf: ['AI_CHAT'] },
  { group: 'Strumenti', label: 'Scarica l\'app', to: '/admin/app', navKey: 'app-download' },
  { group: 'Strumenti', label: 'Guida', to: '/admin/guide', navKey: 'guide', anyOf: ['GUIDE'] },
  { group: 'Account', label: 'Il mio account', to: '/admin/account', navKey: 'account' },
];

/**
 * Everything the visibility depends on is passed in, so the functions below need no hooks and can
 * be tested with plain objects.
 */
export interface MoreContext extends ModuleProbe {
  hotelModuleEnabled: boolean;
  beachFeatureEnabled: boolean;
  takeawayEnabled: boolean;
  /**
   * Consulted only for the archive entries, to tell whether a venue whose module is off has to do
   * with a hotel or a beach.
   */
  businessCategories: readonly BusinessCategory[];
  /**
   * Has no effect on entries whose `navKey` is null.
   */
  hiddenKeys: ReadonlySet<string>;
  /**
   * Can remove an entry here; the sheet uses the same flags to mark entries as coming soon.
   */
  platformFlags: NavPlatformFlags;
}

/**
 * Filtering keeps the order of the table, which is also the order of the groups and rows on the
 * screen.
 */
export const visibleMoreEntries = (context: MoreContext) =>
  MOBILE_MORE_ENTRIES.filter((entry) => isMoreEntryVisible(entry, context));

/** Returns the entries that can be shown before the venue's hidden ones are known. */
export function alwaysVisibleMoreEntries(context: MoreContext): MobileMoreEntry[] {
  const always = getAlwaysVisibleNavKeys();
  // Goes through the normal check first, so permissions and modules count here too. Entries
  // without a key can't be looked up in the set, so "Costruisci con AI" appears only in the full
  // list.
  return visibleMoreEntries(context).filter(({ navKey }) => navKey !== null && always.has(navKey));
}

/**
 * The order of the checks matters. Those that can only exclude come first and apply to everybody,
 * the owner included. After them, the first rule that fits gives the final answer: archive, then
 * owner, then permissions.
 */
function isMoreEntryVisible(entry: MobileMoreEntry, context: MoreContext): boolean {
  const { navKey, anyOf = [], ownerOnly, archive } = entry;
  const { hotelModuleEnabled, beachFeatureEnabled, businessCategories, isOwner, hasPermission } = context;
  // Comes before the archive rule, so the venue can hide those entries too.
  if (navKey && context.hiddenKeys.has(navKey)) return false;
  if (navKey && isNavItemHiddenByPlatform(navKey, context.platformFlags)) return false;
  // Stands before the owner's rule, which would otherwise show "Team hotel" to the owner of a
  // venue without a hotel.
  if (entry.hotelModule && !hotelModuleEnabled) return false;
  if (entry.beachModule && !beachFeatureEnabled) return false;
  if (entry.takeawayModule && !context.takeawayEnabled) return false;
  // The reverse of the module check above: a venue of the category HOTEL sees "Soggiorni ricevuti"
  // while the module is off, and loses it once the module is on and the normal entries return. It
  // must return here, because archive entries have no `anyOf` and would pass the last line for
  // every member.
  if (archive === 'hotel') return !hotelModuleEnabled && canAccessHotelModule(businessCategories, context);
  // For the same reason, the two entries that lead to the beach reservations can't appear
  // together.
  if (archive === 'beach') return !beachFeatureEnabled && canAccessBeachModule(businessCategories, context);
  if (ownerOnly) return isOwner;
  // The test for an empty list is needed, as `some` is false for one: without it, "Il mio account"
  // would be hidden from everyone.
  return anyOf.length === 0 || anyOf.some(hasPermission);
}

/**
 * A match on the group brings in all its entries, so "sito" also finds "Contatti". The order stays
 * as it was, and a query of spaces returns everything.
 */
export const filterMoreEntries = (entries: readonly MobileMoreEntry[], query: string) =>
  entries.filter(({ label, group }) => matchesSearch(label, query) || matchesSearch(group, query));
