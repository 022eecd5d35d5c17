/*
 * Checks how the stored look of the menu page reaches the screen: the allergen panel's colours,
 * the recognition of palettes, the CSS variables and the one-line summaries. Each test starts from
 * the default content and changes only the fields it is about.
 */
import { expect, test } from 'vitest';
import { allergenFilterColors } from './allergenFilterColors';
import { MENU_APPEARANCE_PRESETS, menuAppearanceMatches, resolveMenuAppearance } from './menuAppearance';
import { MENU_PAGE_DEFAULTS, type MenuPageContent } from './menuPageContent';
import { summarizeMenuPageSection } from './menuPageSections';

const page = (fields: Partial<MenuPageContent>) => ({ ...MENU_PAGE_DEFAULTS, ...fields });

// With no title colour chosen, a replaced colour doesn't count as a correction: on black, the
// default ink gives way to #f8fafc but isTitleCorrected stays false. The rgba() background isn't a
// hex colour, so the panel stays white.
test.each([
  ['', '', { fg: '#1a1a1a', isTitleCorrected: false, chosenContrast: null }],
  ['', '#777777', { fg: '#111827', isTitleCorrected: true }],
  ['000', '', { fg: '#f8fafc', isTitleCorrected: false }],
  ['#9f9f9f', '#fff', { fg: '#f8fafc', isTitleCorrected: true }],
  ['rgba(0,0,0,1)', '', { bg: '#ffffff' }],
])(
  'the allergen panel is readable with background "%s" and title colour "%s"',
  (allergenFilterBgColor, allergenFilterTextColor, shown) =>
    expect(allergenFilterColors(page({ allergenFilterBgColor, allergenFilterTextColor }))).toMatchObject(
      shown,
    ),
);

// Four steps of 0.88 take 255 to about 153, which is 99 in hex. The third step still has too
// little contrast with white.
test('a pale accent colour is kept, but darkened for texts', () =>
  expect(allergenFilterColors(page({ allergenFilterAccentColor: '#ff0' }))).toMatchObject({
    accent: '#ffff00',
    accentText: '#999900',
    badgeFg: '#1a1a1a',
  }));

test('a palette is recognised regardless of case and font sizes, until one of its colours changes', () => {
  const dark = MENU_APPEARANCE_PRESETS.find(({ id }) => id === 'giallo-dark')!;
  // The capitals and the trailing space must not matter, and the font size isn't part of any
  // palette.
  const content = page({ ...dark.appearance, menuCategoryColor: '#B39B00 ', menuDishNameFontSize: '2' });
  expect(content).toMatchObject({ menuDishPriceColor: '#b39b00', menuDishListBackgroundColor: '#27272a' });
  expect(menuAppearanceMatches(content, dark)).toBe(true);
  expect(menuAppearanceMatches({ ...content, menuDishNameColor: '#eee' }, dark)).toBe(false);
});

// "#123" is valid with three digits, and the blank price fields take over the colour and the size
// of the dish names.
test('the preview uses the defaults for invalid values, and shows prices like the dish names', () =>
  expect(
    resolveMenuAppearance(
      page({
        menuDishNameColor: '#123',
        menuDishNameFontSize: '1.2',
        menuCategoryFontSize: '.9rem',
        menuCategoryColor: 'red',
      }),
    ),
  ).toMatchObject({
    '--map-dish-price-color': '#123',
    '--map-dish-price-size': '1.2rem',
    '--map-cat-size': '1.06rem',
    '--map-cat-color': '#1a1a1a',
  }));

// The id 9 belongs to no category in the list, so it isn't counted. With the placement TOP, the
// empty choice makes no difference to the summary.
test.each<[Partial<MenuPageContent>, string]>([
  [{ allergenFilterCategories: ['1', '9'] }, 'Attivo in 1 categoria su 2'],
  [{ allergenFilterCategories: ['9'] }, 'Acceso ma in nessuna categoria: non compare'],
  [{ allergenFilterCategories: [], allergenFilterPlacement: 'TOP' }, 'Un filtro solo, sopra tutto il menu'],
])('the allergen filter %j is summarised as "%s"', (fields, summary) =>
  expect(
    summarizeMenuPageSection(
      'allergens',
      page({ allergenFilterEnabled: true, ...fields }),
      [{ id: 1 }, { id: 2 }],
      [],
    ),
  ).toBe(summary),
);
