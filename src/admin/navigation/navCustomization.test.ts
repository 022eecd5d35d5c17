/*
 * Checks how sections of menu entries are built and how hiding or showing them changes a set of
 * stored keys. The sections are built once from the real menu and shared, which is safe to do
 * because the setters return a new set and leave their inputs alone.
 */
import { expect, test } from 'vitest';
import { normalizeAdminCustomization } from './adminCustomizationModel';
import {
  buildNavCustomizationSections,
  getAlwaysVisibleNavKeys,
  sanitizeHiddenNavKeys,
  setNavItemHidden,
  setNavSectionHidden,
} from './navCustomization';

const sections = buildNavCustomizationSections();
const sectionOf = (key: string) => sections.find((section) => section.key === key)!;

test('the editor lists every entry once, in the sections of the menu', () => {
  // Two sections are labelled HOTEL, so a label identifies nothing, and lookups go by key.
  expect(sections.map(({ label, items }) => `${label} ${items.length}`)).toEqual([
    'GENERALE 4',
    'MENU 6',
    'LOCALE 6',
    'SITO 12',
    'MARKETING 5',
    'SALA & CASSA 4',
    'ASPORTO 3',
    'SPIAGGIA / BALNEAZIONE 6',
    'HOTEL 9',
    'HOTEL 1',
    'IMPOSTAZIONI 5',
    'IN FONDO AL MENU 7',
  ]);
});

test('entries that everybody needs can never be hidden', () => {
  const always = ['sec-impostazioni', 'settings', 'logout', 'onboarding', 'customization', 'account'];
  // Sorted on both sides, because the set follows the order of the menu.
  expect([...getAlwaysVisibleNavKeys()].toSorted()).toEqual([...always, 'sec-footer'].toSorted());
  expect([...sanitizeHiddenNavKeys([...always, 'dishes', 7])]).toEqual(['dishes']);
  expect(sanitizeHiddenNavKeys('dishes').size).toBe(0);
});

test.each([
  ['sec-menu', ['categories', 'dishes', 'menus', 'recipes', 'menu-migration', 'ai-builder', 'sec-menu']],
  ['sec-generale', ['dashboard', 'stats', 'rank', 'profile']],
  ['sec-footer', []],
  ['sec-impostazioni', []],
])('hiding the section %s hides the keys %j, and showing it again restores them', (key, hiddenKeys) => {
  // The key events belongs to another section and must survive both steps. Sets keep insertion
  // order, so a header's key comes after its entries; sec-generale adds none, being absent from
  // the menu itself.
  const hidden = setNavSectionHidden(new Set(['events']), sectionOf(key), true);
  expect([...hidden]).toEqual(['events', ...hiddenKeys]);
  expect([...setNavSectionHidden(hidden, sectionOf(key), false)]).toEqual(['events']);
});

test('an entry that is added to a hidden section is hidden, too', () => {
  const stored = ['sec-menu', 'categories', 'dishes', 'menus', 'recipes', 'menu-migration', 'site-home'];
  // Only ai-builder is lacking from sec-menu, whose header is stored, so it alone is appended.
  expect(normalizeAdminCustomization({ hiddenKeys: stored }).hiddenKeys).toEqual([...stored, 'ai-builder']);
});

test("a section's header is hidden exactly while all its entries are", () => {
  const menu = sectionOf('sec-menu');
  let hidden = new Set<string>();
  for (const item of menu.items) {
    // Runs before each hiding, so the header may join only with the last of the six entries.
    expect(hidden).not.toContain('sec-menu');
    hidden = setNavItemHidden(hidden, menu, item, true);
  }
  expect(hidden).toContain('sec-menu');
  expect(setNavItemHidden(hidden, menu, menu.items[2]!, false)).not.toContain('sec-menu');

  const footer = sectionOf('sec-footer');
  const account = footer.items.find(({ key }) => key === 'account')!;
  expect(setNavItemHidden(new Set(), footer, account, true).size).toBe(0);
});
