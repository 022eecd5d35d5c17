/*
 * Runs the menu's filters against the real list of entries, for members with different
 * permissions, venues and hidden keys. A small builder makes the context, and a formatter turns
 * the result into one line per section, so that a case compares sections, entries and their order
 * at once. The footer, the lookup of a section by path and the coming soon marks are checked
 * separately.
 */
import { describe, expect, test } from 'vitest';
import type { PermissionCode } from '../../core/session/staffSession';
import type { Restaurant } from '../../venue/restaurant';
import { findNavSectionForPath } from './adminNavigation';
import { deriveNavPlatformFlags, isNavItemComingSoon } from './navConditions';
import { visibleFooterItems, visibleNavigation } from './visibleNavigation';

const contextOf = (
  who: PermissionCode[] | 'owner',
  venue?: Partial<Restaurant>,
  hiddenKeys: string[] = [],
) => ({
  probe: {
    // The owner holds all permissions here, so whatever is missing from an owner's menu was
    // removed by the venue's modules or the hidden keys.
    hasPermission: (code: PermissionCode) => who === 'owner' || who.includes(code),
    isOwner: who === 'owner',
    isPlatformAdmin: false,
  },
  venue,
  hiddenKeys,
});

/** Returns the menu as "SECTION: entries", starting with the entries above the sections. */
function menuOf(...context: Parameters<typeof contextOf>): string[] {
  const { root, sections } = visibleNavigation(contextOf(...context));
  // The entries above the sections get an empty label, so their line starts with a colon. Only
  // this group can be empty here, since empty sections have already been dropped.
  return [{ label: '', items: root }, ...sections]
    .filter(({ items }) => items.length > 0)
    .map(({ label, items }) => `${label}: ${items.map(({ key }) => key).join(' ')}`);
}

describe('the menu of a member', () => {
  // Each row holds a name and the expected lines; the rest is passed on to contextOf, so a row can
  // leave out the venue and the hidden keys.
  test.each<[string, string[], ...Parameters<typeof contextOf>]>([
    [
      'with permissions for tables and reservations',
      ['LOCALE: tables sale', 'SITO: site-reservations', 'SALA & CASSA: reservations'],
      ['TABLES', 'RESERVATIONS'],
    ],
    [
      'in a venue with takeaway',
      ['SALA & CASSA: orders', 'ASPORTO: takeaway-orders'],
      ['ORDERS_READ'],
      { takeawayEnabled: true },
    ],
    ['in a venue without takeaway', ['SALA & CASSA: orders'], ['ORDERS_READ']],
    [
      'in a hotel whose module is off: only the archive',
      ['HOTEL: hotel-stays-archive'],
      ['HOTEL_STAYS', 'HOTEL_ROOMS'],
      { businessCategories: ['HOTEL'] },
    ],
    [
      'in a venue whose hotel module is on, whatever its categories',
      ['HOTEL: hotel-rooms hotel-stays hotel-settings'],
      ['HOTEL_STAYS', 'HOTEL_ROOMS'],
      { hotelModuleEnabled: true },
    ],
    [
      'in a venue whose beach module is on: no archive next to the live list',
      ['SPIAGGIA / BALNEAZIONE: beach-umbrellas beach-menu beach-reservations beach-config beach-orders'],
      ['BEACH'],
      { businessCategories: ['BALNEAZIONE'], beachFeatureEnabled: true },
    ],
    ['who has no role yet', [], []],
  ])('%s', (_name, menu, ...context) => {
    expect(menuOf(...context)).toEqual(menu);
  });
});

test('entries that the owner hides disappear with their header, even for the owner', () => {
  const marketing = ['events', 'crm', 'social', 'anonymous-notes', 'loyalty'];
  // The part before the colon is the label, which is an empty string for the entries above the
  // sections.
  const sections = (hidden: string[]) => menuOf('owner', {}, hidden).map((line) => line.split(':')[0]);
  expect(sections([])).toEqual(['', 'MENU', 'LOCALE', 'SITO', 'MARKETING', 'SALA & CASSA', 'IMPOSTAZIONI']);
  // Only the five entries are hidden, not the header's key: the header goes because its section is
  // left empty.
  expect(sections(marketing)).not.toContain('MARKETING');

  // The key account is in the hidden list but stays in the result, because entries that are always
  // visible are dropped from that list first.
  const foot = visibleFooterItems(contextOf('owner', {}, ['guide', 'account'])).map(({ key }) => key);
  expect(foot).toEqual(['onboarding', 'print-studio', 'customization', 'app-download', 'account']);
});

// Undefined stands for paths outside the sections, such as the account page from the footer. The
// path of a single stay, with its number at the end, still finds its section.
test.each([
  ['/admin', undefined],
  ['/admin/statistics', undefined],
  ['/admin/hotel/stays/4', 'hotel'],
  ['/admin/beach/reservations', 'sec-spiaggia'],
  ['/admin/site/ai-builder', 'sec-sito'],
  ['/admin/account', undefined],
])('the menu section of %s is %s', (path, section) => {
  expect(findNavSectionForPath(path)).toBe(section);
});

test('payments are marked as coming soon until the platform offers both payments and receipts', () => {
  const flags = { hotelChannelManagerEnabled: false, rankEnabled: true, paymentsEnabled: true };
  expect(isNavItemComingSoon('cassa', { ...flags, fiscalEnabled: false })).toBe(true);
  expect(isNavItemComingSoon('cassa', { ...flags, fiscalEnabled: true })).toBe(false);
  // Without a record both flags are false, but isUnread suppresses the mark, so it doesn't flash
  // up while the venue loads.
  expect(isNavItemComingSoon('cassa', deriveNavPlatformFlags(undefined))).toBe(false);
  expect(isNavItemComingSoon('orders', { ...flags, fiscalEnabled: false })).toBe(false);
});
