/*
 * Holds the admin menu as data, and finds the entry and the section that belong to an address. The
 * main table is one flat list whose order has a meaning: a divider opens a section, and the
 * entries after it belong to that section until the next divider. The conditions on the entries
 * are only stored here; none of these functions evaluates them. The search for a section therefore
 * goes through the whole table, including entries that a member can't see.
 */
import type { BusinessCategory } from '../../venue/restaurant';
import type { OvtIconName } from '../../ui/OvtIcon';
import { isAtOrBelow, type AccessRule } from './adminAccess';

/** The menu of the admin panel, as one ordered table. Each entry has the conditions under which it is shown. */

interface NavEntryBase {
  /**
   * Tells entries apart where the address can't: "beach-reservations" and
   * "beach-reservations-archive" lead to the same page. The menu also uses it as React's key, so
   * it must be unique.
   */
  key: string;
  /**
   * For links, this must start with a pictogram and a space, because NavLabel cuts off everything
   * up to the first space. "⚙️ Impostazioni Hotel" is shown as "Impostazioni Hotel"; without the
   * pictogram, only "Hotel" would be left. Dividers have no pictogram, as the sidebar shows their
   * label unchanged.
   */
  label: string;
  /** True if the venue can't hide the entry. */
  alwaysVisible?: boolean;
  /**
   * In the table, the first HOTEL divider and each entry of its section have this flag, so a new
   * entry there needs it as well.
   */
  hotelModule?: boolean;
  /**
   * Marks the second HOTEL divider and its archive of stays. No entry has both this and
   * `hotelModule`.
   */
  hotelNotEnabled?: boolean;
}

/**
 * Has the same condition fields as a route rule, but the two tables are separate. If a permission
 * changes, change it in both: an entry with a looser condition than its route would lead members
 * to a refusal.
 */
export interface AdminNavItem extends NavEntryBase, AccessRule {
  /**
   * More than the target of the link: it also decides when the entry is marked as current, and
   * which section is open for a page.
   */
  to: string;
  icon: OvtIconName;
  /** True if the entry is only active on its exact path. */
  end?: boolean;
  /**
   * Set on entries for one kind of business, in several sections: "site-rooms" and
   * "hotel-stays-archive" have HOTEL, "site-beach" and "beach-reservations-archive" have
   * BALNEAZIONE.
   */
  declaredCategory?: BusinessCategory;
  /**
   * Needed on the entry itself, and not just on the ASPORTO divider, because "site-takeaway" has
   * it too and is in the SITO section.
   */
  takeawayGated?: boolean;
  beachGated?: boolean;
  /**
   * The counterpart of `beachGated`; no entry has both. The two entries for beach reservations
   * differ in this, and since they share an address, both would be marked as current if they were
   * shown together.
   */
  beachNotEnabled?: boolean;
  /**
   * A reason for an entry that can't be hidden, in the panel's language. Only "account" has one.
   * It starts in lower case, so it reads as the rest of a sentence.
   */
  motivoSempreVisibile?: string;
}

/**
 * Starts a section and has no address or access conditions of its own.
 */
export interface AdminNavDivider extends NavEntryBase {
  /**
   * The guard below looks for this property by name, so the other kinds of entry must not have it.
   */
  divider: true;
  /** Dividers with the same key form one section. */
  groupKey?: string;
  /**
   * Such a divider doesn't open a section: the entries after it still count as part of the one
   * before.
   */
  lineOnly?: boolean;
  takeawaySection?: boolean;
  /**
   * The beach has a single divider for both its regular entries and the archive, whereas the hotel
   * has two dividers that are joined by `groupKey`.
   */
  beachSection?: boolean;
}

/**
 * Has neither an address nor the divider mark, so both guards return false and the search for a
 * section passes over it. The sidebar draws its own logout button.
 */
interface AdminNavLogout extends NavEntryBase {
  icon: OvtIconName;
  logout: true;
}

/**
 * The kinds are told apart by a property that only one of them has. A new kind needs such a
 * property, too.
 */
export type AdminNavEntry = AdminNavItem | AdminNavDivider | AdminNavLogout;

/**
 * Looks at whether the property exists, not at its value.
 */
export const isDivider = (entry: AdminNavEntry): entry is AdminNavDivider => 'divider' in entry;
/**
 * Once this has returned true, TypeScript also allows the access fields and `end`, which the other
 * kinds lack.
 */
export const isItem = (entry: AdminNavEntry): entry is AdminNavItem => 'to' in entry;

// oxfmt-ignore
export const ADMIN_NAV_ITEMS: readonly AdminNavEntry[] = [
  { key: 'dashboard', to: '/admin', icon: 'speed', label: '📊 Dashboard', permission: 'DASHBOARD', end: true },
  { key: 'stats', to: '/admin/statistics', icon: 'stats', label: '📈 Statistiche', permission: 'DASHBOARD' },
  { key: 'rank', to: '/admin/rank', icon: 'trophy', label: '🏆 Classifica', ownerOnly: true },
  { key: 'profile', to: '/admin/profile', icon: 'person', label: '👤 Profilo', permission: 'RESTAURANT_PROFILE_READ' },
  { key: 'sec-menu', label: 'MENU', divider: true },
  { key: 'categories', to: '/admin/categories', icon: 'folder', label: '📂 Categorie e Sottocategorie', permissionAny: ['MENU_CATEGORIES', 'MENU_SUBCATEGORIES'] },
  { key: 'dishes', to: '/admin/dishes', icon: 'listBullets', label: '📋 Listino', permission: 'MENU_DISHES' },
  { key: 'menus', to: '/admin/menus', icon: 'order', label: '🍽️ Menù', permission: 'MENU_DISHES' },
  { key: 'recipes', to: '/admin/recipes', icon: 'recipe', label: '👨‍🍳 Ricette', permission: 'RECIPES' },
  { key: 'menu-migration', to: '/admin/menu-migration', icon: 'move', label: '🔄 Migrazione menu', permission: 'MENU_DISHES' },
  { key: 'ai-builder', to: '/admin/ai-builder', icon: 'sparkle', label: '✨ Crea il menu con AI', permission: 'MENU_DISHES' },
  { key: 'sec-locale', label: 'LOCALE', divider: true },
  { key: 'tables', to: '/admin/tables', icon: 'room', label: '🪑 Tavoli', permission: 'TABLES' },
  { key: 'table-pin', to: '/admin/table-pin', icon: 'lock', label: '🔐 PIN Tavoli', permission: 'RESTAURANT_SETTINGS' },
  { key: 'sale', to: '/admin/sale', icon: 'floorPlan', label: '🏠 Sale', permission: 'TABLES' },
  { key: 'inventory', to: '/admin/inventory', icon: 'box', label: '📦 Magazzino', permission: 'INVENTORY' },
  { key: 'expenses', to: '/admin/expenses', icon: 'wallet', label: '💸 Spese e documenti', permission: 'EXPENSES' },
  { key: 'team', to: '/admin/team', icon: 'team', label: '👔 Team e ruoli', ownerOnly: true },
  { key: 'sec-sito', label: 'SITO', divider: true },
  { key: 'site-home', to: '/admin/site/home', icon: 'home', label: '🏠 Home page', permission: 'SITE_BUILDER' },
  { key: 'site-about', to: '/admin/site/about', icon: 'team', label: '👥 Chi siamo', permission: 'SITE_BUILDER' },
  { key: 'site-menu', to: '/admin/site/menu', icon: 'order', label: '🍽️ Menu — Slideshow', permission: 'SITE_BUILDER' },
  { key: 'site-contacts', to: '/admin/site/contacts', icon: 'pin', label: '📍 Contatti', permission: 'SITE_BUILDER' },
  { key: 'site-reservations', to: '/admin/site/reservations', icon: 'booking', label: '📅 Pagina prenotazioni', permissionAny: ['SITE_BUILDER', 'RESERVATIONS'] },
  { key: 'site-rooms', to: '/admin/site/rooms', icon: 'bed', label: '🛏️ Le nostre camere', permission: 'SITE_BUILDER', declaredCategory: 'HOTEL' },
  { key: 'site-beach', to: '/admin/site/beach', icon: 'beach', label: '🏖️ Balneazione', permission: 'SITE_BUILDER', declaredCategory: 'BALNEAZIONE' },
  { key: 'site-takeaway', to: '/admin/site/takeaway', icon: 'bag', label: '🥡 Asporto', permission: 'SITE_BUILDER', takeawayGated: true },
  { key: 'site-theme', to: '/admin/site/theme', icon: 'palette', label: '🎨 Tema', permission: 'SITE_BUILDER' },
  { key: 'site-languages', to: '/admin/site/languages', icon: 'globe', label: '🌐 Lingue del menu', permission: 'SITE_BUILDER' },
  { key: 'site-seo', to: '/admin/site/seo', icon: 'search', label: '🔍 SEO & Visibilità', permission: 'SITE_BUILDER' },
  { key: 'site-ai-builder', to: '/admin/site/ai-builder', icon: 'sparkle', label: '✨ Crea il sito con AI', permission: 'SITE_BUILDER' },
  { key: 'sec-marketing', label: 'MARKETING', divider: true },
  { key: 'events', to: '/admin/events', icon: 'events', label: '🎉 Eventi', permission: 'EVENTS' },
  { key: 'crm', to: '/admin/crm', icon: 'mail', label: '📧 CRM Email', permission: 'DASHBOARD' },
  { key: 'social', to: '/admin/social', icon: 'megaphone', label: '📣 Social', permission: 'DASHBOARD' },
  { key: 'anonymous-notes', to: '/admin/anonymous-notes', icon: 'document', label: '📮 Note anonime', permission: 'DASHBOARD' },
  { key: 'loyalty', to: '/admin/loyalty', icon: 'gift', label: '🎁 Fidelity card', ownerOnly: true },
  { key: 'sec-sala-cassa', label: 'SALA & CASSA', divider: true },
  { key: 'reservations', to: '/admin/reservations', icon: 'booking', label: '🗓️ Prenotazioni tavoli', permission: 'RESERVATIONS' },
  { key: 'orders', to: '/admin/orders', icon: 'kds', label: '🗂️ Ordini', permissionAny: ['ORDERS_READ', 'ORDERS_TAKE', 'ORDERS_ADVANCE', 'ORDERS_MANAGE'] },
  { key: 'cassa', to: '/admin/cassa', icon: 'pos', label: '💰 Pagamenti e scontrino digitale', permission: 'ORDERS_CASH' },
  { key: 'review-requests', to: '/admin/review-requests', icon: 'star', label: '⭐ Recensioni', permission: 'MENU_DISHES' },
  { key: 'sec-asporto', label: 'ASPORTO', divider: true, takeawaySection: true },
  { key: 'takeaway-menu', to: '/admin/takeaway/menu', icon: 'order', label: '🥡 Menu di oggi', permission: 'MENU_DISHES', takeawayGated: true },
  { key: 'takeaway-orders', to: '/admin/takeaway/orders', icon: 'bag', label: '📦 Ordini in ritiro', permission: 'ORDERS_READ', takeawayGated: true },
  { key: 'takeaway-settings', to: '/admin/takeaway/settings', icon: 'clock', label: '🕒 Fasce e capienza', permission: 'RESTAURANT_SETTINGS', takeawayGated: true },
  { key: 'sec-spiaggia', label: 'SPIAGGIA / BALNEAZIONE', divider: true, beachSection: true },
  { key: 'beach-reservations-archive', to: '/admin/beach/reservations', icon: 'booking', label: '🗓️ Prenotazioni ricevute', permission: 'BEACH', declaredCategory: 'BALNEAZIONE', beachNotEnabled: true },
  { key: 'beach-umbrellas', to: '/admin/beach/umbrellas', icon: 'beach', label: '⛱️ Ombrelloni', permission: 'BEACH', beachGated: true },
  { key: 'beach-menu', to: '/admin/beach/menu', icon: 'drink', label: '🍹 Menu ombrellone', permission: 'BEACH', beachGated: true },
  { key: 'beach-reservations', to: '/admin/beach/reservations', icon: 'booking', label: '🗓️ Prenotazioni', permission: 'BEACH', beachGated: true },
  { key: 'beach-config', to: '/admin/beach/config', icon: 'settings', label: '⚙️ Impostazioni prenotazioni', permission: 'BEACH', beachGated: true },
  { key: 'beach-orders', to: '/admin/beach/orders', icon: 'kds', label: '📦 Ordini balneazione', permission: 'BEACH', beachGated: true },
  { key: 'sec-hotel', label: 'HOTEL', divider: true, hotelModule: true, groupKey: 'hotel' },
  { key: 'hotel-rooms', to: '/admin/hotel/rooms', icon: 'bed', label: '🛏️ Camere', permission: 'HOTEL_ROOMS', hotelModule: true },
  { key: 'hotel-stays', to: '/admin/hotel/stays', icon: 'booking', label: '📅 Soggiorni', permission: 'HOTEL_STAYS', hotelModule: true },
  { key: 'hotel-housekeeping', to: '/admin/hotel/housekeeping', icon: 'broom', label: '🧹 Pulizie camere', permission: 'HOUSEKEEPING', hotelModule: true },
  { key: 'hotel-charges', to: '/admin/hotel/charges', icon: 'kds', label: '🧾 Conto Camera', permission: 'HOTEL_CHARGES', hotelModule: true },
  { key: 'hotel-reviews', to: '/admin/hotel/reviews', icon: 'star', label: '⭐ Recensioni', ownerOnly: true, hotelModule: true },
  { key: 'hotel-team', to: '/admin/hotel/team', icon: 'team', label: '👥 Team Hotel', ownerOnly: true, hotelModule: true },
  { key: 'hotel-fiscal', to: '/admin/hotel/fiscal', icon: 'document', label: '📄 Fiscale', ownerOnly: true, hotelModule: true },
  { key: 'hotel-settings', to: '/admin/hotel/settings', icon: 'settings', label: '⚙️ Impostazioni Hotel', permissionAny: ['HOTEL_ROOMS', 'HOTEL_BOOKING'], hotelModule: true },
  { key: 'hotel-channels', to: '/admin/hotel/channels', icon: 'link', label: '🔗 Canali OTA', permission: 'HOTEL_ROOMS', hotelModule: true },
  { key: 'sec-hotel-attiva', label: 'HOTEL', divider: true, hotelNotEnabled: true, groupKey: 'hotel' },
  { key: 'hotel-stays-archive', to: '/admin/hotel/stays', icon: 'booking', label: '📅 Soggiorni ricevuti', permission: 'HOTEL_STAYS', declaredCategory: 'HOTEL', hotelNotEnabled: true },
  { key: 'sec-impostazioni', label: 'IMPOSTAZIONI', divider: true, alwaysVisible: true },
  { key: 'settings', to: '/admin/settings', icon: 'settings', label: '⚙️ Impostazioni', permission: 'RESTAURANT_SETTINGS', alwaysVisible: true },
  { key: 'action-log', to: '/admin/action-log', icon: 'clock', label: '📜 Registro azioni', ownerOnly: true },
  { key: 'forum', to: '/admin/forum', icon: 'forum', label: '💬 Forum', permission: 'FORUM' },
  { key: 'csv-documents', to: '/admin/csv-documents', icon: 'document', label: '📄 Gestione Documenti', permission: 'AI_CHAT' },
  { key: 'setup-requests', to: '/admin/setup-requests', icon: 'settings', label: '🛠️ Richieste setup', platformAdmin: true },
  { key: 'logout', icon: 'exit', label: '🚪 Logout', logout: true, alwaysVisible: true },
];

// oxfmt-ignore
export const ADMIN_NAV_FOOTER_ITEMS: readonly AdminNavItem[] = [
  { key: 'onboarding', to: '/admin/onboarding', icon: 'steps', label: '🧩 Configurazione guidata', ownerOnly: true, alwaysVisible: true },
  { key: 'print-studio', to: '/admin/print-studio', icon: 'print', label: '🖨️ Grafica stampa', permission: 'PRINT_STUDIO' },
  { key: 'customization', to: '/admin/personalizzazione', icon: 'palette', label: '🎨 Personalizzazione', ownerOnly: true, alwaysVisible: true },
  { key: 'app-download', to: '/admin/app', icon: 'phone', label: '📲 Scarica l\'app' },
  { key: 'guide', to: '/admin/guide', icon: 'recipe', label: '📖 Guida', permission: 'GUIDE' },
  { key: 'account', to: '/admin/account', icon: 'key', label: '🔑 Il mio account', alwaysVisible: true, motivoSempreVisibile: 'è la strada con cui chiunque lavori nel locale, tu compreso, gestisce i propri consensi e chiede la cancellazione del proprio account.' },
];

/**
 * Both HOTEL dividers give "hotel", so the section has the same key whichever of them is shown. A
 * divider without a group, such as "sec-menu", gives its own key. The sidebar compares this key
 * with the result of the search below.
 */
export const navSectionKey = (divider: AdminNavDivider) => divider.groupKey ?? divider.key;

/**
 * The dashboard needs `end`: "/admin" is above all the other pages, so it would be marked as
 * current on each of them. As the first entry in the table, it would also end the search below at
 * once, and no section would open.
 */
export const isNavItemActive = (item: AdminNavItem, path: string) =>
  item.end ? path === item.to : isAtOrBelow(path, item.to);

/** Returns the section with the page. Undefined for pages above the sections, and for those in no menu. */
export function findNavSectionForPath(path: string): string | undefined {
  // Holds the last section that was passed. For "/admin/orders" it goes from "sec-menu" through
  // "sec-locale", "sec-sito" and "sec-marketing" to "sec-sala-cassa", where the entry is found.
  let section: string | undefined;
  for (const entry of ADMIN_NAV_ITEMS) {
    if (isDivider(entry) && !entry.lineOnly) section = navSectionKey(entry);
    // The first match wins here, not the longest as with the route rules. An entry below another
    // one's path, but in a different section, would have to come earlier in the table.
    // "/admin/hotel/stays" is listed twice, which does no harm because both places give "hotel".
    if (isItem(entry) && isNavItemActive(entry, path)) return section;
  }
  // The footer's entries aren't searched, so "/admin/guide" ends up here and leaves all sections
  // closed.
  return undefined;
}
