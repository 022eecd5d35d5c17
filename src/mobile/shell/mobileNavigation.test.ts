/*
 * Checks the rules of the phone's navigation on the real table of sections: who gets which section
 * and where, which page it starts at, which section a path belongs to, and how the dots count.
 * Expected ids are written as one string in order, so a change to the order of the table fails
 * here too. The cases for the dots run as a sequence, each building on what the one before has
 * marked as seen.
 */
import { describe, expect, test } from 'vitest';
import { EMPTY_BADGE_COUNTS } from '../../core/badges/badgeCounts';
import type { PermissionCode } from '../../core/session/staffSession';
import {
  activeSectionId,
  advanceSeenBadges,
  buildMobileNav,
  overflowBadgeTotal,
  sectionBadgeCounts,
  unseenSectionBadges,
} from './mobileNavigation';

const everything = () => true;
/**
 * Builds a permission check that accepts just the given codes; without codes it refuses
 * everything.
 */
const only =
  (...codes: PermissionCode[]) =>
  (code: PermissionCode) =>
    codes.includes(code);

describe('the bar has room for four sections, and the others are under "Altro"', () => {
  // The columns are the name, the permission check, whether both modules are on, the hidden keys,
  // the ids in the bar and the ids under "Altro". The waiter has ORDERS_READ but no "cucina",
  // since that section asks for ORDERS_ADVANCE or ORDERS.
  test.each<[string, (code: PermissionCode) => boolean, boolean, string[], string, string]>([
    ['owner', everything, true, [], 'sala cucina cassa prenotazioni', 'magazzino camere spiaggia gestione'],
    ['owner without modules', everything, false, [], 'sala cucina cassa prenotazioni', 'magazzino gestione'],
    [
      'owner who has hidden two',
      everything,
      false,
      ['orders', 'cassa'],
      'sala prenotazioni magazzino gestione',
      '',
    ],
    [
      'waiter',
      only('TABLES', 'ORDERS_READ', 'ORDERS_TAKE', 'RESERVATIONS'),
      true,
      [],
      'sala prenotazioni',
      '',
    ],
    ['cook', only('ORDERS_READ', 'ORDERS_ADVANCE'), true, [], 'cucina', ''],
    ['member without a role', only(), true, [], '', ''],
  ])('%s', (_name, hasPermission, modules, hidden, bar, more) => {
    const probe = { hasPermission, hotelModuleEnabled: modules, beachFeatureEnabled: modules };
    // Hidden sections are named by `navKey` and not by id: 'orders' takes away "cucina".
    const { visible, overflow } = buildMobileNav(probe, new Set(hidden));
    const ids = (sections: typeof visible) => sections.map(({ id }) => id).join(' ');
    expect([ids(visible), ids(overflow)]).toEqual([bar, more]);
  });
});

// The order of the doors decides, not that of the member's permissions. With HOTEL_CHARGES and
// HOTEL_ROOMS, the charges come first in the table and win.
test.each<[PermissionCode[], string]>([
  [['INVENTORY', 'EXPENSES'], '/admin/inventory'],
  [['EXPENSES'], '/admin/expenses'],
  [['HOUSEKEEPING'], '/admin/hotel/stays'],
  [['HOTEL_CHARGES', 'HOTEL_ROOMS'], '/admin/hotel/charges'],
  [['DASHBOARD', 'RESTAURANT_SETTINGS'], '/admin'],
  [['RESTAURANT_SETTINGS'], '/admin/settings'],
])('with the permissions %j, the section starts at %s', (codes, route) => {
  const probe = { hasPermission: only(...codes), hotelModuleEnabled: true, beachFeatureEnabled: true };
  // Comparing the whole list also proves that these permissions open no second section.
  expect(buildMobileNav(probe, new Set()).visible.map((section) => section.route)).toEqual([route]);
});

// '/admin' matches only as an exact path, so '/admin/' and '/admin/dishes' belong to no section.
// '/admin/ordersx' shows that a prefix must end at a slash.
test.each([
  ['/admin', 'gestione'],
  ['/admin/', undefined],
  ['/admin/tables', 'sala'],
  ['/admin/cassa/setup', 'cassa'],
  ['/admin/expenses', 'magazzino'],
  ['/admin/hotel/rooms', 'camere'],
  ['/admin/ordersx', undefined],
  ['/admin/dishes', undefined],
])('the section of %s is %s', (path, id) => {
  expect(activeSectionId(path)).toBe(id);
});

test('a dot counts what is new since the section was last opened', () => {
  let seen: Record<string, number> = {};
  // Does what the shell does on a render: count, mark as seen, subtract. `seen` is carried from
  // call to call, so the order of the calls below matters.
  function newInTheKitchen(orders: number | null, open: string): number | null | undefined {
    const counts = sectionBadgeCounts({ ...EMPTY_BADGE_COUNTS, orders });
    seen = advanceSeenBadges(seen, counts, open);
    // A second pass must return the very same object, because the shell sets state while rendering
    // whenever it differs.
    expect(advanceSeenBadges(seen, counts, open)).toBe(seen);
    return unseenSectionBadges(counts, seen).cucina;
  }

  expect(newInTheKitchen(3, 'sala')).toBe(3);
  expect(newInTheKitchen(3, 'cucina')).toBe(0);
  expect(newInTheKitchen(5, 'sala')).toBe(2);
  // An unknown count stays unknown and leaves the 3 seen orders as they are.
  expect(newInTheKitchen(null, 'sala')).toBeNull();
  expect(newInTheKitchen(5, 'cucina')).toBe(0);
  // The count falls from 5 to 2, and the seen number falls with it. That is why 4 orders give 2
  // new ones in the next step; with 5 still noted as seen, they would give none.
  expect(newInTheKitchen(2, 'sala')).toBe(0);
  expect(newInTheKitchen(4, 'sala')).toBe(2);
});

test('the dot on "Altro" adds up the known counts of its sections', () => {
  const answered = { ...EMPTY_BADGE_COUNTS, hotelStays: 1, hotelCharges: 2, orders: 9 };
  const counts = sectionBadgeCounts(answered);
  const modules = { hotelModuleEnabled: true, beachFeatureEnabled: true };
  const { visible, overflow } = buildMobileNav({ hasPermission: everything, ...modules }, new Set());
  // 1 stay and 2 charges make 3. The 9 orders belong to "cucina", which is in the bar.
  expect(overflowBadgeTotal(counts, overflow)).toBe(3);
  // The first section is "sala", which has no badge sources, so its total is unknown and not 0.
  expect(overflowBadgeTotal(counts, visible.slice(0, 1))).toBeNull();
  expect(sectionBadgeCounts({ ...answered, hotelStays: null }).camere).toBe(2);
});
