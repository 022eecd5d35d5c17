/*
 * Checks the rules for categories, dishes and options through the HTTP routes of one running demo,
 * signed in as the owner of the osteria. The tests share that demo and its data, so each works on
 * a category of its own and finds its rows by id. Most of them change something and then read the
 * list again, because the stored state matters more than the answer to the change.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { Category, SubCategory } from '../../src/menu/categories/categoriesModel';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import type { DishModifierGroup, DishModifierOption } from '../../src/menu/modifiers/modifiersModel';
import type { PrintedMenuSnapshot } from '../../src/print/printApi';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';

const running = await runningDemo();
const call = await staffCalls(running, 'titolare@osteria.example');

const create = async <Row>(path: string, body: object) => (await call<Row>('POST', path, body)).data;
/**
 * Fetches the whole list and picks one row. The exclamation mark only quiets the compiler: a
 * deleted row still comes back as undefined, which the tests on deletion rely on.
 */
const read = async <Row extends { id: number }>(path: string, { id }: { id: number }) =>
  (await call<Row[]>('GET', path)).data.find((row) => row.id === id)!;

/**
 * The given fields come last, so a test can replace the default name or price.
 */
const addDish = (category: Category, fields: object = {}) =>
  create<Dish>('/api/dishes', { name: 'Frittura', price: 14, categoryId: category.id, ...fields });

let category: Category;
// A new category for each test keeps the dishes of earlier tests out of its lists and counts.
beforeEach(async () => {
  category = await create<Category>('/api/categories', {
    name: 'Prova',
    displayOrder: 20,
    kdsStation: 'Bar',
  });
});

describe('categories', () => {
  it('keep the fields that an update does not contain', async () => {
    // The update leaves out kdsStation, which must still be "Bar" afterwards.
    await call('PUT', `/api/categories/${category.id}`, {
      name: 'Nuovo nome',
      displayOrder: 20,
      backgroundColor: '',
    });
    expect(await read('/api/categories', category)).toMatchObject({
      name: 'Nuovo nome',
      kdsStation: 'Bar',
    });
  });

  // Not every field may be left out: each of these bodies lacks the name, the display order or
  // both.
  it.each([{}, { name: 'Solo il nome' }, { displayOrder: 1 }])('refuse the update %j', async (body) => {
    expect((await call('PUT', `/api/categories/${category.id}`, body)).status).toBe(400);
  });

  it('are deleted with their subcategories and dishes, but a deleted subcategory leaves its dishes', async () => {
    const below = { categoryId: category.id, displayOrder: 0 };
    const first = await create<SubCategory>('/api/sub-categories', { name: 'Una', ...below });
    const second = await create<SubCategory>('/api/sub-categories', { name: 'Altra', ...below });
    const dish = await addDish(category, { subcategoryId: first.id });

    await call('DELETE', `/api/sub-categories/${first.id}`);
    // The dish survives and stays in the category, only without a subcategory.
    expect((await read<Dish>('/api/dishes', dish)).subcategoryId).toBeNull();

    await call('DELETE', `/api/categories/${category.id}`);
    // The second subcategory was never deleted by itself, so its absence shows that deleting the
    // category reached it.
    expect(await read('/api/sub-categories', second)).toBeUndefined();
    expect(await read('/api/dishes', dish)).toBeUndefined();
  });

  it('take over a subcategory together with its dishes', async () => {
    const below = { name: 'Crudi', categoryId: category.id, displayOrder: 0 };
    const subCategory = await create<SubCategory>('/api/sub-categories', below);
    const dish = await addDish(category, { subcategoryId: subCategory.id });
    const other = await create<Category>('/api/categories', { name: 'Altra', displayOrder: 21 });

    // Only the subcategory is sent to the other category. The dish must follow by itself, or its
    // category and subcategory would contradict each other.
    await call('PUT', `/api/sub-categories/${subCategory.id}`, { ...below, categoryId: other.id });
    expect(await read('/api/dishes', dish)).toMatchObject({
      categoryId: other.id,
      subcategoryId: subCategory.id,
    });
  });
});

describe('dishes', () => {
  it('keep their places if only others are reordered', async () => {
    const names = ['A', 'B', 'C', 'D'];
    const dishes: Dish[] = [];
    for (const name of names) dishes.push(await addDish(category, { name }));
    const [a, , c, d] = dishes.map(({ id }) => id);
    // An id without a dish, which the reordering must skip without failing.
    const gone = 999_999;

    // The dishes A, C and D hold the first, third and fourth places. The new order D, A, C fills
    // just those places, and B, which is not mentioned, stays second. The result is D, B, A, C.
    await call('PUT', '/api/dishes/reorder', { categoryId: category.id, orderedIds: [d, gone, a, c] });
    const { data } = await call<Dish[]>('GET', '/api/dishes');
    const order = data.filter(({ categoryId }) => categoryId === category.id);
    expect(order.map(({ name }) => name)).toEqual(['D', 'B', 'A', 'C']);
  });

  it('declare some allergens, none at all, or nothing', async () => {
    const dish = await addDish(category, { allergens: '<p>Contiene latte e uova</p>' });
    const declared = async (fields: object) => {
      const { status } = await call('PUT', `/api/dishes/${dish.id}`, fields);
      const { allergensDeclared, allergenCodes } = await read<Dish>('/api/dishes', dish);
      return [status, allergensDeclared, allergenCodes];
    };
    // The codes were found in the free text, markup and all. That does not count as a declaration,
    // so the flag stays false.
    expect(dish).toMatchObject({ allergensDeclared: false, allergenCodes: ['UOVA', 'LATTE'] });
    // An empty list together with the flag states that the dish has no allergens. Null, further
    // down, means that nothing is known.
    expect(await declared({ allergensDeclared: true, allergenCodes: [] })).toEqual([200, true, []]);
    // A change of price alone must not undo the declaration.
    expect(await declared({ price: 15 })).toEqual([200, true, []]);
    // The text mentions milk only to rule it out, so no code for milk may appear.
    expect(
      await declared({ allergensDeclared: false, allergenCodes: null, allergens: 'senza latte' }),
    ).toEqual([200, false, null]);
    // A declaration needs a list, even an empty one. The refused update leaves the stored values
    // as they were.
    expect(await declared({ allergensDeclared: true, allergenCodes: null })).toEqual([400, false, null]);
  });

  it('can only be ordered and printed while their category is switched on', async () => {
    const dish = await addDish(category);
    const isOffered = async () => Boolean(await read('/api/dishes/available', dish));
    const printed = `/api/print-studio/category-snapshot?categoryIds=${category.id}`;
    // Counts the categories in the printed menu. With the category switched off the menu itself is
    // still there, so the count is 0 and not undefined.
    const countPrinted = async () =>
      (await call<PrintedMenuSnapshot>('GET', printed)).data.selectedMenu?.categories.length;
    expect([await isOffered(), await countPrinted()]).toEqual([true, 1]);
    await call('PATCH', `/api/categories/${category.id}/active`, { active: false });
    expect([await isOffered(), await countPrinted()]).toEqual([false, 0]);
  });

  it('can only be changed by staff of the same venue whose role allows it', async () => {
    const dish = await addDish(category);
    const waiter = await staffCalls(running, 'sala@osteria.example');
    const stranger = await staffCalls(running, 'titolare@lido.example');
    // The waiter belongs to the venue but lacks the right, which gives 403. For staff of another
    // venue the dish does not exist, which gives 404.
    expect((await waiter('PUT', `/api/dishes/${dish.id}`, { price: 1 })).status).toBe(403);
    expect((await stranger('PUT', `/api/dishes/${dish.id}`, { price: 1 })).status).toBe(404);
  });
});

describe('options', () => {
  const groups = '/api/dish-modifiers/groups';
  let group: DishModifierGroup;
  let option: DishModifierOption;
  // Runs after the outer beforeEach and adds a group with one option that is declared free of
  // allergens.
  beforeEach(async () => {
    group = await create<DishModifierGroup>(groups, { name: 'Aggiunte' });
    const bacon = { name: 'Pancetta', allergensDeclared: true, allergenCodes: [] };
    option = await create<DishModifierOption>(`${groups}/${group.id}/modifiers`, bacon);
  });

  it('lose their allergen declaration when they are renamed, but not after other changes', async () => {
    const path = `${groups}/${group.id}/modifiers/${option.id}`;
    const change = async (fields: object) => (await call<DishModifierOption>('PUT', path, fields)).data;
    // The name is sent again unchanged, so this is no renaming and the declaration stays.
    expect(await change({ name: 'Pancetta', available: false, position: 3 })).toMatchObject({
      allergensDeclared: true,
      allergenCodes: [],
    });
    const renamed = { name: 'Salsiccia', allergensDeclared: true, allergenCodes: [] };
    // The old declaration described bacon, not sausage. Even one sent along with the new name is
    // dropped, so it has to be made again in a later update.
    expect(await change(renamed)).toMatchObject({ allergensDeclared: false, allergenCodes: null });
  });

  it('follow the rules that are set for each dish', async () => {
    const dish = await addDish(category);
    // The override makes the group compulsory for this dish, so at least one choice is expected
    // below, although the group was created with just a name.
    const link = { groupId: group.id, position: 0, requiredOverride: true };
    await call('PUT', `/api/dish-modifiers/dishes/${dish.id}/groups`, link);
    const ordering = async () => {
      type Entry = { dishId: number; groups: (DishModifierGroup & { options: unknown[] })[] };
      const { data } = await call<Entry[]>('GET', '/api/dish-modifiers/ordering');
      return data.find(({ dishId }) => dishId === dish.id)?.groups;
    };
    expect(await ordering()).toMatchObject([{ minChoices: 1, options: [{ name: 'Pancetta' }] }]);
    // A group that a dish still uses cannot be deleted, but it can be switched off.
    expect((await call('DELETE', `${groups}/${group.id}`)).status).toBe(409);

    await call('PUT', `${groups}/${group.id}`, { active: false });
    // It was the dish's only group, so the dish disappears from the ordering data altogether and
    // is not listed with an empty array.
    expect(await ordering()).toBeUndefined();
  });
});
