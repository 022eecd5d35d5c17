/*
 * Holds the table of sections and the pure functions that read it. One group of functions chooses
 * and splits the sections for a member and finds the section of a path; the other turns raw badge
 * counts into the number of new items. For the dots, the counts are first summed by section, then
 * compared with what has been seen, then reduced by it. Null means unknown throughout and is kept
 * apart from 0.
 */
import type { NavPlatformFlags } from '../../admin/navigation/navConditions';
import type { BadgeCounts, BadgeKey } from '../../core/badges/badgeCounts';
import type { PermissionCode } from '../../core/session/staffSession';
import type { OvtIconName } from '../../ui/OvtIcon';

/** The sections of the phone's bottom bar. Those that come first get a place in it. */
export interface MobileNavSection {
  /**
   * Also the key of the section in the counts and in the seen numbers, so it must be unique.
   */
  id: string;
  /**
   * The key by which the venue hides the section. It often differs from the id: "cucina" has
   * 'orders'.
   */
  navKey: string;
  label: string;
  longLabel: string;
  icon: OvtIconName;
  route: string;
  /** Where the section starts if the member's role can't open `route`: at the first of these that it can open. */
  doors?: [route: string, ...anyOf: PermissionCode[]][];
  /**
   * Each covers the path itself and everything below it. '/admin' must not be listed here, or
   * "gestione" would claim every page that no other section covers.
   */
  matchPrefixes: string[];
  /**
   * One of these is enough. 'ORDERS' is added to the type because the table also uses that code.
   */
  anyOf: (PermissionCode | 'ORDERS')[];
  /**
   * The counts that are added up for the dot. Without them, the section has no entry in the counts
   * at all.
   */
  badgeSources?: BadgeKey[];
  /**
   * The section is marked as coming soon while this flag is off.
   */
  comingSoonFlag?: keyof NavPlatformFlags;
  requiresModule?: 'hotelModuleEnabled' | 'beachFeatureEnabled';
}

/**
 * The order has effects: the first sections a member can open go into the bar, and a member
 * without the dashboard starts at the first of them.
 */
export const MOBILE_NAV_SECTIONS: readonly MobileNavSection[] = [
  {
    id: 'sala',
    navKey: 'sale',
    label: 'Sala',
    longLabel: 'Sala e tavoli',
    icon: 'room',
    route: '/admin/sale',
    matchPrefixes: ['/admin/sale', '/admin/tables'],
    anyOf: ['TABLES', 'ORDERS_TAKE', 'ORDERS'],
  },
  {
    id: 'cucina',
    navKey: 'orders',
    label: 'Cucina',
    longLabel: 'Monitor comande',
    icon: 'kds',
    route: '/admin/orders',
    matchPrefixes: ['/admin/orders'],
    anyOf: ['ORDERS_ADVANCE', 'ORDERS'],
    badgeSources: ['orders'],
  },
  {
    id: 'cassa',
    navKey: 'cassa',
    label: 'Cassa',
    longLabel: 'Pagamenti e scontrini',
    icon: 'pos',
    route: '/admin/cassa',
    matchPrefixes: ['/admin/cassa'],
    anyOf: ['ORDERS_CASH', 'ORDERS'],
    badgeSources: ['cassa'],
    comingSoonFlag: 'paymentsEnabled',
  },
  {
    id: 'prenotazioni',
    navKey: 'reservations',
    label: 'Prenot.',
    longLabel: 'Prenotazioni',
    icon: 'booking',
    route: '/admin/reservations',
    matchPrefixes: ['/admin/reservations'],
    anyOf: ['RESERVATIONS'],
    badgeSources: ['reservations'],
  },
  {
    id: 'magazzino',
    navKey: 'inventory',
    label: 'Magazz.',
    longLabel: 'Magazzino e spese',
    icon: 'box',
    route: '/admin/inventory',
    doors: [
      ['/admin/inventory', 'INVENTORY'],
      ['/admin/expenses', 'EXPENSES'],
    ],
    matchPrefixes: ['/admin/inventory', '/admin/expenses'],
    anyOf: ['INVENTORY', 'EXPENSES'],
  },
  {
    id: 'camere',
    navKey: 'hotel-stays',
    label: 'Camere',
    longLabel: 'Camere e soggiorni',
    icon: 'bed',
    route: '/admin/hotel/stays',
    doors: [
      ['/admin/hotel/stays', 'HOTEL_STAYS', 'HOUSEKEEPING'],
      ['/admin/hotel/charges', 'HOTEL_CHARGES'],
      ['/admin/hotel/rooms', 'HOTEL_ROOMS'],
      ['/admin/hotel/settings', 'HOTEL_BOOKING'],
    ],
    matchPrefixes: ['/admin/hotel'],
    anyOf: ['HOTEL_STAYS', 'HOTEL_ROOMS', 'HOUSEKEEPING', 'HOTEL_CHARGES', 'HOTEL_BOOKING'],
    badgeSources: ['hotelStays', 'hotelCharges'],
    requiresModule: 'hotelModuleEnabled',
  },
  {
    id: 'spiaggia',
    navKey: 'beach-umbrellas',
    label: 'Spiaggia',
    longLabel: 'Ombrelloni e lido',
    icon: 'beach',
    route: '/admin/beach/umbrellas',
    matchPrefixes: ['/admin/beach'],
    anyOf: ['BEACH'],
    badgeSources: ['beachReservations'],
    requiresModule: 'beachFeatureEnabled',
  },
  {
    id: 'gestione',
    navKey: 'dashboard',
    label: 'Gestione',
    longLabel: 'Cruscotto e impostazioni',
    icon: 'settings',
    route: '/admin',
    doors: [
      ['/admin', 'DASHBOARD'],
      ['/admin/settings', 'RESTAURANT_SETTINGS'],
    ],
    matchPrefixes: ['/admin/statistics', '/admin/settings', '/admin/profile'],
    anyOf: ['DASHBOARD', 'RESTAURANT_SETTINGS'],
  },
];

/** The last place is for "Altro". */
export const MOBILE_NAV_MAX_SLOTS = 5;

interface NavProbe {
  hasPermission: (code: PermissionCode) => boolean;
  hotelModuleEnabled: boolean;
  beachFeatureEnabled: boolean;
}

const isOpenTo = ({ anyOf }: MobileNavSection, hasPermission: NavProbe['hasPermission']) =>
  anyOf.some((code) => hasPermission(code as PermissionCode));

/**
 * Looks at the permissions alone; whether the venue has hidden the section plays no part.
 */
export const opensDiningRoom = (hasPermission: NavProbe['hasPermission']) =>
  MOBILE_NAV_SECTIONS.some((section) => section.id === 'sala' && isOpenTo(section, hasPermission));

/** Returns the sections that fit into the bar, and the others, which are in the "Altro" sheet. */
export function buildMobileNav(probe: NavProbe, hidden: ReadonlySet<string>, slots = MOBILE_NAV_MAX_SLOTS) {
  // Unsuitable sections are removed before the split, so later ones move up: if "cucina" and
  // "cassa" are hidden, "magazzino" and "gestione" get into the bar. Each section is copied with
  // its new route, which leaves the shared table unchanged.
  const sections = MOBILE_NAV_SECTIONS.filter(
    (section) =>
      (!section.requiresModule || probe[section.requiresModule]) &&
      isOpenTo(section, probe.hasPermission) &&
      !hidden.has(section.navKey),
  ).map((section) => ({ ...section, route: doorFor(section, probe) }));
  // One place is kept for "Altro" even if nothing is left over. With 5 slots, an owner's 8
  // sections are split into 4 and 4.
  return { visible: sections.slice(0, slots - 1), overflow: sections.slice(slots - 1) };
}

/**
 * Takes the first door that one of the member's permissions opens. A member with EXPENSES but not
 * INVENTORY starts at '/admin/expenses'. Sections without doors keep their route.
 */
const doorFor = ({ route, doors = [] }: MobileNavSection, { hasPermission }: NavProbe) =>
  doors.find(([, ...anyOf]) => anyOf.some(hasPermission))?.[0] ?? route;

/** Returns the section that the page belongs to: the one with the longest matching path. */
export function activeSectionId(path: string): string | undefined {
  // Reads the table itself and not the member's sections, so a page has its section even if the
  // member's bar doesn't show it.
  const matches = MOBILE_NAV_SECTIONS.flatMap(({ id, route, matchPrefixes }) => {
    // The slash keeps '/admin/ordersx' from matching '/admin/orders'.
    const prefixes = matchPrefixes.filter((prefix) => path === prefix || path.startsWith(`${prefix}/`));
    // The route counts only as an exact match. That is how '/admin' belongs to "gestione" while
    // '/admin/dishes' belongs to nothing.
    return [...(path === route ? [route] : []), ...prefixes].map((text) => ({ id, length: text.length }));
  });
  // Without a match the sorted list is empty, and the result is undefined.
  return matches.toSorted((left, right) => right.length - left.length)[0]?.id;
}

/**
 * While the flags are unread, nothing is marked as coming soon, so a section isn't labelled on the
 * strength of a flag that nobody knows yet.
 */
export const isSectionComingSoon = ({ comingSoonFlag }: MobileNavSection, flags: NavPlatformFlags) =>
  comingSoonFlag !== undefined && !flags.isUnread && !flags[comingSoonFlag];

// ── New items ───────────────────────────────────────────────────────────────────────────────────────

export type SectionCounts = Record<string, number | null>;

/**
 * Skips unknown values, and returns null only if none is known: null and 2 give 2, null alone
 * gives null, 0 gives 0. An empty list gives null too.
 */
function sumKnown(values: (number | null | undefined)[]): number | null {
  const known = values.filter((value) => typeof value === 'number');
  return known.length ? known.reduce((sum, value) => sum + value, 0) : null;
}

export function sectionBadgeCounts(counts: BadgeCounts): SectionCounts {
  return Object.fromEntries(
    MOBILE_NAV_SECTIONS.flatMap(({ id, badgeSources }) =>
      badgeSources ? [[id, sumKnown(badgeSources.map((key) => counts[key]))]] : [],
    ),
  );
}

/** Marks the open section as seen, and follows counts that drop. Returns the same object if nothing changed. */
export function advanceSeenBadges(
  seen: Record<string, number>,
  counts: SectionCounts,
  activeId: string | undefined,
): Record<string, number> {
  // The open section takes over any known count; the others do so only if it is lower than what
  // was seen. If 5 were seen and 2 are left, 2 is noted, so that 4 later on count as 2 new ones. A
  // null count changes nothing, so a failed read doesn't make old items new again.
  const changed = Object.entries(counts).filter(([id, count]) => {
    const before = seen[id] ?? 0;
    return count !== null && count !== before && (id === activeId || count < before);
  });
  // Returning `seen` itself matters: the shell sets state during render if the object differs, and
  // a fresh copy each time would never settle. The cast holds because the filter has removed the
  // nulls.
  return changed.length ? { ...seen, ...(Object.fromEntries(changed) as Record<string, number>) } : seen;
}

/**
 * The difference can't go below 0, even if `seen` hasn't yet followed a count that dropped. Null
 * is passed on, so that the total for "Altro" can leave it out.
 */
export const unseenSectionBadges = (counts: SectionCounts, seen: Record<string, number>): SectionCounts =>
  Object.fromEntries(
    Object.entries(counts).map(([id, count]) => [
      id,
      count === null ? null : Math.max(0, count - (seen[id] ?? 0)),
    ]),
  );

/**
 * Sections without counts come back as undefined here and are skipped like unknown ones.
 */
export const overflowBadgeTotal = (badges: SectionCounts, overflow: readonly MobileNavSection[]) =>
  sumKnown(overflow.map(({ id }) => badges[id]));

/**
 * "Novità" is the same in the singular and the plural, so 1 needs no special case.
 */
export const badgeDotLabel = (count: number) => `${count} novità`;
