/*
 * Turns the flat list of dishes into categories with their subcategories, and filters it for the
 * lists that staff work with. Grouping runs the same helper twice: over all entries by category,
 * then inside each category by subcategory. Sorting uses toSorted, which copies, so cached query
 * data passed in keeps its order.
 */
import { parseIsoDate } from '../../core/text/dates';
import { groupBy } from '../../core/text/values';
import { matchesSearch } from '../../core/text/searchText';
import { byDisplayOrder } from '../../menu/categories/categoriesModel';
import type { TakeawayMenuEntry } from './takeawayModel';

/** The menu as staff see it while they choose today's takeaway dishes. */

type Entries = readonly TakeawayMenuEntry[];

export interface TakeawayGroup {
  id: number;
  name: string;
  /**
   * All dishes of the category, including those that also appear in a subcategory or in `loose`.
   */
  entries: TakeawayMenuEntry[];
  subcategories: { id: number; name: string; entries: TakeawayMenuEntry[] }[];
  /** The entries without a subcategory. */
  loose: TakeawayMenuEntry[];
}

/**
 * A missing or null order counts as 0, so rows with the orders 2, null and 1 come out as null, 1,
 * 2.
 */
const inOrder = <Row extends { id: number; displayOrder?: number | null }>(rows: readonly Row[]) =>
  rows.toSorted((left, right) =>
    byDisplayOrder(
      { id: left.id, displayOrder: left.displayOrder ?? 0 },
      { id: right.id, displayOrder: right.displayOrder ?? 0 },
    ),
  );

/** Groups entries by category or subcategory. Leaves out those without one. */
const sectionsOf = (entries: Entries, level: 'category' | 'subcategory', unnamed: string) =>
  inOrder(
    [...groupBy(entries, (entry) => entry[`${level}Id`])].flatMap(([id, rows]) =>
      typeof id === 'number'
        ? [
            {
              id,
              name: rows[0]?.[`${level}Name`] ?? unnamed,
              displayOrder: rows[0]?.[`${level}DisplayOrder`],
              entries: inOrder(rows),
            },
          ]
        : [],
    ),
  );

/**
 * The entries of a category are already sorted, and filter keeps their order, so `loose` needs no
 * sort. Both sides test for a numeric subcategoryId, so a dish lands either in a subcategory or in
 * `loose`, not in both.
 */
export const groupTakeawayEntries = (entries: Entries): TakeawayGroup[] =>
  sectionsOf(entries, 'category', 'Senza categoria').map((category) => ({
    ...category,
    subcategories: sectionsOf(category.entries, 'subcategory', ''),
    loose: category.entries.filter(({ subcategoryId }) => typeof subcategoryId !== 'number'),
  }));

export const countOnSale = (entries: Entries) =>
  entries.filter(({ publishedToday }) => publishedToday).length;

export const unpublishedRepertoire = (entries: Entries) =>
  entries.filter(({ inRepertoire, publishedToday }) => inRepertoire && !publishedToday);

/**
 * The Italian locale sorts accented letters beside the plain ones. A comparison by character code
 * would put "È" after "Z".
 */
export const filterTakeawayDishes = (entries: Entries, query: string) =>
  entries
    .filter(({ name }) => matchesSearch(name, query))
    .toSorted((left, right) => left.name.localeCompare(right.name, 'it'));

/** Returns "sabato 26 settembre". Text that isn't a date is returned unchanged. */
export const takeawayDayLabel = (day: string | null | undefined) =>
  parseIsoDate(day)?.toLocaleDateString('it-IT', { weekday: 'long', day: 'numeric', month: 'long' }) ??
  day ??
  '';
