/*
 * Lays out a venue's dishes for a printed sheet, either for one menu or for a free choice of
 * categories and subcategories. Both ways pass a test for dishes to the same layout, which groups
 * the matching dishes by category and drops empty groups. The result is then wrapped with the
 * colours, sizes and font of the venue's site and with its cover charge, so that a sheet resembles
 * the menu page. Nothing is stored here: each call reads the current data.
 */
import type {
  PrintedMenu,
  PrintedMenuSnapshot,
  PrintMenuDish,
  PrintMenuStyle,
} from '../../src/print/printApi';
import { joinWithDots } from '../../src/core/text/values';
import { allergenLabels } from '../../src/menu/allergens/allergens';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { isAllergenUndeclared, type Dish } from '../../src/menu/dishes/dishesModel';
import { resolveMenuAppearance } from '../../src/site/menu-page/menuAppearance';
import { parseMenuPageContent } from '../../src/site/menu-page/menuPageContent';
import { parseSiteTheme } from '../../src/site/theme/siteTheme';
import { plainText } from '../kit/plainText';
import type { Platform } from '../kit/platform';
import type { Stored, Venue } from '../kit/store';
import { categories, subCategories } from '../menu/catalogue';
import { listedDishes } from '../menu/dishes';
import { menus } from '../menu/menus';
import { sitePages } from '../site/site';
import { restaurants } from '../venue/venues';

/** The catalogue for printing, in the style of the venue's menu page. */

/** Returns the declared allergens and the note, which mentions traces. Other codes are only guessed from that note. */
const printedAllergens = (dish: Stored<Dish>) =>
  joinWithDots(
    !isAllergenUndeclared(dish) && allergenLabels(dish.allergenCodes).join(', '),
    plainText(dish.allergens),
  );

/**
 * Hidden allergens are blanked here, but a hidden price is still passed on, so the code that draws
 * the sheet has to respect showPriceOnMenu.
 */
const printedDish = (dish: Stored<Dish>): PrintMenuDish => ({
  name: dish.name,
  description: dish.description,
  price: dish.price,
  showPriceOnMenu: dish.showPriceOnMenu,
  featured: dish.featured,
  allergens: dish.showAllergensOnMenu ? printedAllergens(dish) : '',
});

/** Leaves out categories without dishes. */
function laidOut(venue: Venue, isPrinted: (dish: Stored<Dish>) => boolean): PrintedMenu['categories'] {
  // The test only narrows the listed dishes: a dish that listedDishes leaves out is not printed,
  // even if a menu contains its id.
  const printed = listedDishes(venue).filter(isPrinted);
  return categories(venue)
    .all()
    .toSorted(byDisplayOrder)
    .map(({ id, name }) => {
      // A dish goes under its subcategory, or among the orphans if its subcategoryId is null. A
      // subcategory has to belong to the dish's own category, or the dish appears in neither list.
      const own = printed.filter(({ categoryId }) => categoryId === id);
      return {
        name,
        subcategories: subCategories(venue)
          .where(({ categoryId }) => categoryId === id)
          .toSorted(byDisplayOrder)
          .map((part) => ({
            name: part.name,
            preface: part.preface,
            dishes: own.filter(({ subcategoryId }) => subcategoryId === part.id).map(printedDish),
          }))
          .filter((part) => part.dishes.length > 0),
        orphanDishes: own.filter(({ subcategoryId }) => subcategoryId === null).map(printedDish),
      };
    })
    .filter(({ subcategories, orphanDishes }) => subcategories.length + orphanDishes.length > 0);
}

/**
 * Converts a simple CSS size to pixels, taking both rem and em as 16: "1.25rem" gives 20 and
 * "18px" gives 18. Other forms, such as percentages or clamp(), give null.
 */
const inPx = (size: string) => {
  const [, number, unit] = /^([\d.]+)(px|rem|em)$/.exec(size) ?? [];
  return number ? Number(number) * (unit === 'px' ? 1 : 16) : null;
};

/**
 * Only the font comes from the site theme; colours and sizes come from the menu page. A venue
 * without that page, or with empty content, is read as '{}'.
 */
function menuStyle(platform: Platform, venue: Venue): PrintMenuStyle {
  const page = sitePages(venue).find(({ pageType }) => pageType === 'menu');
  const look = resolveMenuAppearance(parseMenuPageContent(page?.content || '{}'));
  const theme = parseSiteTheme(restaurants(platform).get(venue.id).themeColors);
  return {
    fontFamily: theme.welcomeBodyFontFamily,
    categoryColor: look['--map-cat-color'],
    subcategoryColor: look['--map-sub-color'],
    secondaryColor: look['--map-sub-color'],
    dishNameColor: look['--map-dish-color'],
    dishPriceColor: look['--map-dish-price-color'],
    dishDescriptionColor: look['--map-dish-desc-color'],
    listBackgroundColor: look['--map-list-bg'],
    dishListBackgroundColor: look['--map-dish-list-bg'],
    categoryFontSizePx: inPx(look['--map-cat-size']),
    subcategoryFontSizePx: inPx(look['--map-sub-size']),
    dishNameFontSizePx: inPx(look['--map-dish-name-size']),
    dishPriceFontSizePx: inPx(look['--map-dish-price-size']),
    dishDescriptionFontSizePx: inPx(look['--map-dish-desc-size']),
  };
}

const printed = (platform: Platform, venue: Venue, selectedMenu: PrintedMenu): PrintedMenuSnapshot => ({
  selectedMenu,
  style: menuStyle(platform, venue),
  copertoCents: restaurants(platform).get(venue.id).copertoCents,
});

/** Leaves out empty menus. The guided set-up creates one, which would lead to a sheet without any dishes. */
export const printableMenus = (venue: Venue) => menus(venue).where(({ dishIds }) => dishIds.length > 0);

/**
 * An id may name any menu, even an empty one. Without an id, or with 0 or NaN, the first active
 * printable menu is taken, or else the first printable one. A venue with none gets an empty
 * object, without style or cover charge.
 */
export function printedMenu(platform: Platform, venue: Venue, id?: number): PrintedMenuSnapshot {
  const all = printableMenus(venue);
  const menu = id ? menus(venue).get(id) : (all.find(({ active }) => active) ?? all[0]);
  if (!menu) return {};
  return printed(platform, venue, {
    id: menu.id,
    name: menu.name,
    description: menu.description,
    categories: laidOut(venue, (dish) => menu.dishIds.includes(dish.id)),
  });
}

/**
 * The two lists add up: with chosen [3] and parts [8], all of category 3 is printed, plus the
 * dishes of subcategory 8 under their own category's name. A dish that matches both appears once.
 * A null subcategory is compared as 0, so parts must not contain 0.
 */
export const printedCategories = (
  platform: Platform,
  venue: Venue,
  chosen: readonly number[],
  parts: readonly number[],
): PrintedMenuSnapshot =>
  printed(platform, venue, {
    name: '',
    description: '',
    categories: laidOut(
      venue,
      ({ categoryId, subcategoryId }) => chosen.includes(categoryId) || parts.includes(subcategoryId ?? 0),
    ),
  });
