/*
 * Filters the full list of menu entries down to what one member may see, then groups the rest into
 * sections. An entry must pass the owner's hidden keys, the platform's flags, the venue's modules
 * and finally the member's permissions. Grouping relies on the order of the list: a header opens a
 * section, and the entries after it belong there. The footer takes a shorter path, through hidden
 * keys and permissions only.
 */
import { sanitizeHiddenNavKeys } from './navCustomization';
import { isAdminRouteRuleAllowed, type AccessProbe } from './adminAccess';
import { normalizeBusinessCategories, type Restaurant } from '../../venue/restaurant';
import { HOTEL_PERMISSION_CODES } from '../../venue/team/teamModel';
import {
  ADMIN_NAV_FOOTER_ITEMS,
  ADMIN_NAV_ITEMS,
  isDivider,
  isItem,
  navSectionKey,
  type AdminNavDivider,
  type AdminNavEntry,
  type AdminNavItem,
} from './adminNavigation';
import {
  canAccessBeachModule,
  canAccessHotelModule,
  deriveNavPlatformFlags,
  isNavItemHiddenByPlatform,
} from './navConditions';

/** Everything that decides which menu entries a member sees. */

interface NavContext {
  probe: AccessProbe;
  /** Undefined until the record is loaded. Until then, the venue's modules count as disabled. */
  venue: Partial<Restaurant> | undefined;
  /**
   * May hold any stored keys, even those of entries that can't be hidden; both exported functions
   * sanitize the list before using it.
   */
  hiddenKeys: readonly string[];
}

export interface NavSection {
  key: string;
  label: string;
  items: AdminNavItem[];
}

/** Returns the entries above the sections, and the sections that aren't empty. */
export function visibleNavigation(context: NavContext): { root: AdminNavItem[]; sections: NavSection[] } {
  const hidden = sanitizeHiddenNavKeys(context.hiddenKeys);
  // With no record, the channel manager counts as disabled, so hotel-channels stays out of the
  // menu until the venue is loaded.
  const flags = deriveNavPlatformFlags(context.venue);
  const kept = ADMIN_NAV_ITEMS.filter(
    (entry) =>
      !hidden.has(entry.key) &&
      !isNavItemHiddenByPlatform(entry.key, flags) &&
      isEntryVisible(entry, context),
  );

  const root: AdminNavItem[] = [];
  const sections: NavSection[] = [];
  // Dividers that are only a line match neither branch: they open no section and don't appear in
  // the result.
  for (const entry of kept) {
    if (isDivider(entry) && !entry.lineOnly) {
      sections.push({ key: navSectionKey(entry), label: entry.label, items: [] });
    } else if (isItem(entry)) {
      // An entry joins the last header that was kept. If its own header was filtered out, it would
      // land in the section before it, so a header's conditions must never be stricter than those
      // of its entries.
      (sections.at(-1)?.items ?? root).push(entry);
    }
  }
  // A header can pass while all its entries fail. The owner, for example, passes the check of the
  // beach header even with the module off.
  return { root, sections: sections.filter(({ items }) => items.length > 0) };
}

function isEntryVisible(entry: AdminNavEntry, { probe, venue }: NavContext): boolean {
  const declared = normalizeBusinessCategories(venue?.businessCategories);
  const modules = {
    beach: venue?.beachFeatureEnabled === true,
    takeaway: venue?.takeawayEnabled === true,
    hotel: venue?.hotelModuleEnabled === true,
  };
  if (isDivider(entry)) return isDividerVisible(entry, modules, declared, probe);
  // Entries that are neither divider nor item pass here, but visibleNavigation puts them in no
  // group.
  if (!isItem(entry)) return true;

  const { beachGated, beachNotEnabled, takeawayGated, hotelModule, hotelNotEnabled, declaredCategory } =
    entry;
  // The gates up to the declared category ignore the member, so they bind the owner, too. The
  // pairs for beach and hotel exclude each other: one kind of entry needs the module on, the other
  // needs it off.
  if (beachGated && !modules.beach) return false;
  if (beachNotEnabled && modules.beach) return false;
  if (takeawayGated && !modules.takeaway) return false;
  if (hotelModule && !modules.hotel) return false;
  if (hotelNotEnabled && modules.hotel) return false;
  if (declaredCategory && !declared.includes(declaredCategory)) return false;
  return isAdminRouteRuleAllowed(entry, probe);
}

function isDividerVisible(
  divider: AdminNavDivider,
  modules: { beach: boolean; takeaway: boolean; hotel: boolean },
  declared: ReturnType<typeof normalizeBusinessCategories>,
  probe: AccessProbe,
): boolean {
  if (divider.takeawaySection) return modules.takeaway;
  // Stays visible with the module off for a member with the BEACH permission if the venue declares
  // BALNEAZIONE, because the archive is below this header.
  if (divider.beachSection) return probe.isOwner || modules.beach || canAccessBeachModule(declared, probe);
  // Any one of the hotel permissions is enough. The function hasPermission is passed on by itself,
  // so it must work without its object as this.
  if (divider.hotelModule)
    return modules.hotel && (probe.isOwner || HOTEL_PERMISSION_CODES.some(probe.hasPermission));
  // With the module off, the owner passes whatever the venue's categories are, while a member
  // needs both the declared category HOTEL and the permission HOTEL_STAYS.
  if (divider.hotelNotEnabled)
    return !modules.hotel && (probe.isOwner || canAccessHotelModule(declared, probe));
  return true;
}

/**
 * Ignores the venue, so the footer is the same before and after its record has loaded.
 */
export function visibleFooterItems({ probe, hiddenKeys }: NavContext): AdminNavItem[] {
  const hidden = sanitizeHiddenNavKeys(hiddenKeys);
  return ADMIN_NAV_FOOTER_ITEMS.filter(
    (item) => !hidden.has(item.key) && isAdminRouteRuleAllowed(item, probe),
  );
}
