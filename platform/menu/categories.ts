/*
 * Creates, changes, orders and removes the two levels of the menu, and offers this to staff as
 * endpoints. The add and change functions are exported because the dialogs' AI and the demo's
 * menus build on them too. A dish stores both its category and its subcategory, so the functions
 * here have to keep the two in agreement when a subcategory moves or disappears. Both levels share
 * the routes for backgrounds, activation and removal.
 */
import {
  byDisplayOrder,
  nextDisplayOrder,
  type Category,
  type SubCategory,
} from '../../src/menu/categories/categoriesModel';
import { KDS_STATIONS } from '../../src/menu/categories/kitchenStations';
import { categories, dishes, reorder, subCategories } from './catalogue';
import { removeDish } from './dishes';
import { filledText, flag, integer, listOf, mapOf, oneOf, orNull, read, readAll, text } from '../kit/fields';
import type { Server } from '../kit/server';
import type { Stored, Table, Venue } from '../kit/store';
import { staff } from '../venue/staff';

/**
 * The given fields come last and replace the defaults. A key that is present but undefined would
 * replace its default too, so leave out what isn't known.
 */
export function addCategory(
  venue: Venue,
  fields: Partial<Category> & Pick<Category, 'name'>,
): Stored<Category> {
  return categories(venue).add({
    displayOrder: nextDisplayOrder(categories(venue).all()),
    active: true,
    backgroundImageUrl: '',
    backgroundColor: '',
    nameTranslations: {},
    kdsStation: null,
    ...fields,
  });
}

/** Removes a category with its subcategories and dishes. */
function removeCategory(venue: Venue, id: number): void {
  categories(venue).remove(id);
  subCategories(venue).removeWhere(({ categoryId }) => categoryId === id);
  // Dishes go through `removeDish` one by one instead of `removeWhere`, so that its own handling
  // of a dish applies here as well.
  for (const dish of dishes(venue).where(({ categoryId }) => categoryId === id)) removeDish(venue, dish.id);
}

/**
 * With an undefined category this finds no subcategories, which the reorder endpoint relies on.
 */
const siblings = (venue: Venue, categoryId: number | undefined) =>
  subCategories(venue).where((subCategory) => subCategory.categoryId === categoryId);

export function addSubCategory(
  venue: Venue,
  fields: Partial<SubCategory> & Pick<SubCategory, 'name' | 'categoryId'>,
): Stored<SubCategory> {
  // Looks up the parent before anything is added. The record itself isn't needed.
  categories(venue).get(fields.categoryId);
  // The position is counted among the subcategories of the same category, not in the whole table.
  return subCategories(venue).add({
    displayOrder: nextDisplayOrder(siblings(venue, fields.categoryId)),
    active: true,
    backgroundImageUrl: '',
    backgroundColor: '',
    nameTranslations: {},
    preface: '',
    prefaceTranslations: {},
    prefaceBackgroundColor: '',
    prefaceColor: '',
    ...fields,
  });
}

/** Changes a subcategory. If it moves to another category, its dishes move with it. */
export function changeSubCategory(
  venue: Venue,
  id: number,
  fields: Partial<Omit<SubCategory, 'id'>>,
): Stored<SubCategory> {
  const { categoryId } = fields;
  // Skipped if the category is absent or stays the same. Otherwise the new category is looked up
  // before the first dish changes, and the dishes keep their `subcategoryId`.
  if (categoryId !== undefined && categoryId !== subCategories(venue).get(id).categoryId) {
    categories(venue).get(categoryId);
    for (const dish of dishes(venue).where(({ subcategoryId }) => subcategoryId === id)) {
      dishes(venue).change(dish.id, { categoryId });
    }
  }
  return subCategories(venue).change(id, fields);
}

/** Removes a subcategory. Its dishes stay in the category. */
function removeSubCategory(venue: Venue, id: number): void {
  subCategories(venue).remove(id);
  // Clears the reference, so that no dish points to the removed subcategory. Its `categoryId`
  // isn't touched.
  for (const dish of dishes(venue).where(({ subcategoryId }) => subcategoryId === id)) {
    dishes(venue).change(dish.id, { subcategoryId: null });
  }
}

// ── Endpoints ───────────────────────────────────────────────────────────────────────────────────────

const look = {
  backgroundImageUrl: text,
  backgroundColor: text,
  nameTranslations: mapOf(text),
};
/** Fields that every request must contain, even an update that doesn't change them. */
const categoryMusts = { name: filledText, displayOrder: integer };
const subCategoryMusts = { ...categoryMusts, categoryId: integer };

/**
 * These are read apart from the required fields. `active` is in neither group, because it has its
 * own endpoint.
 */
const categoryFields = { ...look, kdsStation: orNull(oneOf(...KDS_STATIONS)) };
const subCategoryFields = {
  ...look,
  preface: text,
  prefaceTranslations: mapOf(text),
  prefaceBackgroundColor: text,
  prefaceColor: text,
};

export function categoryRoutes(server: Server): void {
  const mayEditCategories = staff('MENU_CATEGORIES');
  const mayEditSubCategories = staff('MENU_SUBCATEGORIES');

  server.get('/api/categories', staff(), ({ venue }) => categories(venue).all().toSorted(byDisplayOrder));
  server.get('/api/sub-categories', staff(), ({ venue }) =>
    subCategories(venue).all().toSorted(byDisplayOrder),
  );

  server.post('/api/categories', mayEditCategories, ({ venue, body }) =>
    addCategory(venue, { ...read(body, categoryFields), ...readAll(body, categoryMusts) }),
  );
  server.post('/api/sub-categories', mayEditSubCategories, ({ venue, body }) =>
    addSubCategory(venue, {
      ...read(body, subCategoryFields),
      ...readAll(body, subCategoryMusts),
    }),
  );

  server.put('/api/categories/reorder', mayEditCategories, ({ venue, body }) =>
    reorder(categories(venue), categories(venue).all(), listOf(integer)(body, 'ordine')),
  );
  server.put('/api/sub-categories/reorder', mayEditSubCategories, ({ venue, body }) => {
    const ids = listOf(integer)(body, 'ordine');
    // The request holds only IDs, so the first stored subcategory among them decides which
    // category is sorted. IDs from other categories are ignored by `reorder`, and if none is
    // known, the list is empty and nothing changes.
    const first = subCategories(venue).find(({ id }) => ids.includes(id));
    reorder(subCategories(venue), siblings(venue, first?.categoryId), ids);
  });

  const levels = [
    { path: '/api/categories', guard: mayEditCategories, table: categories, remove: removeCategory },
    {
      path: '/api/sub-categories',
      guard: mayEditSubCategories,
      table: subCategories,
      remove: removeSubCategory,
    },
  ];
  // `table` and `remove` differ for each level, and so does the permission. Removing a category
  // deletes its dishes, while removing a subcategory keeps them.
  for (const { path, guard, table, remove } of levels) {
    server.put(`${path}/bulk-background`, guard, ({ venue, body }) => {
      const { backgroundImageUrl } = readAll(body, { backgroundImageUrl: text });
      const all = table(venue) as Table<Category | SubCategory>;
      // A new image goes to all records, but clearing touches only those that have one, so the
      // count stays meaningful. With five records of which two have an image, setting one reports
      // 5 and clearing reports 2.
      const updated = all.where((record) => Boolean(backgroundImageUrl || record.backgroundImageUrl));
      for (const { id } of updated) all.change(id, { backgroundImageUrl });
      return { updated: updated.length };
    });
    server.patch(`${path}/:id/active`, guard, ({ venue, id, body }) => {
      table(venue).change(id, readAll(body, { active: flag }));
    });
    server.delete(`${path}/:id`, guard, ({ venue, id }) => remove(venue, id));
  }

  server.put('/api/categories/:id', mayEditCategories, ({ venue, id, body }) =>
    categories(venue).change(id, { ...read(body, categoryFields), ...readAll(body, categoryMusts) }),
  );
  // Goes through `changeSubCategory`, since the request may name another category and the dishes
  // must follow.
  server.put('/api/sub-categories/:id', mayEditSubCategories, ({ venue, id, body }) =>
    changeSubCategory(venue, id, { ...read(body, subCategoryFields), ...readAll(body, subCategoryMusts) }),
  );
}
