import { nextDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { storeMenuLanguages } from '../../src/menu/languages/menuLanguages';
import { EMPTY_MENU_FORM } from '../../src/menu/menus/menusModel';
import { readStoredContent, writeContent } from '../../src/site/editor/contentModel';
import { MENU_PAGE } from '../../src/site/menu-page/menuPageContent';
import {
  atLeast,
  between,
  decimal,
  filledText,
  flag,
  integer,
  listOf,
  oneOf,
  orNull,
  read,
  readAll,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request } from '../kit/server';
import type { Venue } from '../kit/store';
import { categories, dishes, subCategories } from '../menu/catalogue';
import { addCategory, addSubCategory } from '../menu/categories';
import { menuLocale } from '../menu/menuLocales';
import { menus } from '../menu/menus';
import { addTable, diningTables } from '../service/tables';
import { sitePages } from '../site/site';
import type { StaffRequest } from '../venue/staff';
import { restaurants } from '../venue/venues';

const isCalled = (wanted: string) => (row: { name: string }) =>
  row.name.trim().toLowerCase() === wanted.toLowerCase();
const isNoneOf = (wanted: readonly string[]) => (row: { name: string }) =>
  !wanted.some((name) => isCalled(name)(row));

/** Saves the menus and categories. Those that were removed from the lists are deleted, unless they contain dishes. */
export function saveMenuStructure({ platform, venue, body }: Request & StaffRequest): void {
  const sent = readAll(body, {
    menuNames: listOf(filledText),
    categoryNames: listOf(filledText),
    subcategories: listOf((row) => readAll(row, { categoryName: filledText, name: filledText })),
    tables: listOf((row) =>
      readAll(row, { tableNumber: atLeast(1, integer), capacity: atLeast(1, integer) }),
    ),
    menuDefaultLocale: menuLocale,
    menuLocales: listOf(menuLocale),
    ayceEnabled: flag,
    aycePrice: orNull(atLeast(0.01, decimal)),
    ayceDefaultMaxPerTable: orNull(between(1, 99, integer)),
  });
  const { ayceEnabled, aycePrice, ayceDefaultMaxPerTable, menuDefaultLocale, menuLocales } = sent;
  if (sent.menuNames.length === 0 || sent.categoryNames.length === 0)
    refuse(400, 'Servono almeno un menu e una categoria.');
  if (ayceEnabled && aycePrice === null) refuse(400, 'Il prezzo deve essere maggiore di zero');

  saveMenus(venue, sent.menuNames);
  saveSections(venue, sent.categoryNames, sent.subcategories);
  for (const table of sent.tables) {
    if (!diningTables(venue).find(({ tableNumber }) => tableNumber === table.tableNumber))
      addTable(venue, table);
  }
  restaurants(platform).change(venue.id, {
    ...storeMenuLanguages({
      defaultLocale: menuDefaultLocale,
      extraLocales: menuLocales.filter((code) => code !== menuDefaultLocale),
    }),
    ayceEnabled,
    aycePrice,
    ayceDefaultMaxPerTable,
  });
  changeMenuPage(
    venue,
    read(body, {
      allergenFilterEnabled: flag,
      allergenFilterPlacement: oneOf('TOP', 'CATEGORY', 'SUBCATEGORY'),
    }),
  );
}

function saveMenus(venue: Venue, names: string[]): void {
  const isGone = isNoneOf(names);
  menus(venue).removeWhere((menu) => isGone(menu) && menu.dishIds.length === 0);
  for (const name of names) {
    if (menus(venue).find(isCalled(name))) continue;
    const displayOrder = nextDisplayOrder(menus(venue).all());
    // The new menu is off until it has dishes. Otherwise, guests would see an empty one.
    menus(venue).add({ ...EMPTY_MENU_FORM, name, displayOrder, active: false, dishIds: [], schedules: [] });
  }
}

function saveSections(venue: Venue, names: string[], wanted: { categoryName: string; name: string }[]): void {
  const holdsDishes = (test: (dish: { categoryId: number; subcategoryId?: number | null }) => boolean) =>
    dishes(venue).find(test) !== undefined;
  const isGone = isNoneOf(names);
  categories(venue).removeWhere(
    (category) => isGone(category) && !holdsDishes(({ categoryId }) => categoryId === category.id),
  );
  names.forEach((name, displayOrder) => {
    const known = categories(venue).find(isCalled(name)) ?? addCategory(venue, { name });
    categories(venue).change(known.id, { displayOrder });
  });

  const categoryOf = (categoryId: number) => categories(venue).find(({ id }) => id === categoryId);
  subCategories(venue).removeWhere((section) => {
    const category = categoryOf(section.categoryId);
    const isWanted = wanted.some(
      ({ categoryName, name }) => category && isCalled(categoryName)(category) && isCalled(name)(section),
    );
    return !isWanted && !holdsDishes(({ subcategoryId }) => subcategoryId === section.id);
  });
  for (const { categoryName, name } of wanted) {
    const category =
      categories(venue).find(isCalled(categoryName)) ??
      refuse(400, `La categoria «${categoryName}» non c'è.`);
    const known = subCategories(venue).where(({ categoryId }) => categoryId === category.id);
    if (!known.some(isCalled(name))) addSubCategory(venue, { name, categoryId: category.id });
  }
}

function changeMenuPage(venue: Venue, filter: object): void {
  const page = sitePages(venue).find(({ pageType }) => pageType === MENU_PAGE.pageType);
  if (!page || Object.keys(filter).length === 0) return;
  const content = { ...readStoredContent(MENU_PAGE, page.content), ...filter };
  sitePages(venue).change(page.id, { content: writeContent(MENU_PAGE, content) });
}
