import { apiClient, postRecord, putRecord, readList } from '../../core/http/apiClient';
import { mergeEdits } from '../../ui/forms/mergeEdits';
import {
  normalizeCategory,
  normalizeSubCategory,
  sectionUpdateBody,
  type Category,
  type MenuSection,
  type newCategory,
  type newSubCategory,
  type SectionChanges,
  type SubCategory,
} from './categoriesModel';

/** The API of categories or of subcategories. */

interface Level<Row, NewRow> {
  list: () => Promise<Row[]>;
  create: (record: NewRow) => Promise<Row>;
  /** Applies the changes to the latest version of the record, so that a colleague's changes aren't undone. */
  update: (known: MenuSection, changes: SectionChanges) => Promise<void>;
  setActive: (id: number, active: boolean) => Promise<unknown>;
  remove: (id: number) => Promise<unknown>;
  /** Takes all IDs of the list in their new order. */
  reorder: (orderedIds: number[]) => Promise<void>;
  /** Sets the same background image for all, or removes it if empty. Returns how many records changed. */
  setAllBackgrounds: (backgroundImageUrl: string) => Promise<number>;
}

function level<Row extends MenuSection, NewRow>(
  path: string,
  normalize: (sent: Row) => Row,
): Level<Row, NewRow> {
  const list = async () => (await readList<Row>(path)).map(normalize);

  // Clicking a button while a name field has the focus can start two writes. Each also sends the name and position that
  // it has read, so it must wait for the previous one.
  let last: Promise<unknown> = Promise.resolve();
  async function inTurn(write: () => Promise<unknown>): Promise<void> {
    last = last.then(write, write);
    await last;
  }

  return {
    list,
    create: async (record) => normalize(await postRecord<Row>(path, record)),
    update: (known, changes) =>
      inTurn(async () => {
        const stored = (await list()).find(({ id }) => id === known.id) ?? known;
        // Translations are merged by language, so that a colleague's changes to other languages are kept.
        const merged: SectionChanges = mergeEdits(stored, known, { ...known, ...changes });
        const wanted = Object.keys(changes).map((name) => [name, merged[name as keyof SectionChanges]]);
        await apiClient.put(`${path}/${known.id}`, sectionUpdateBody(stored, Object.fromEntries(wanted)));
      }),
    setActive: (id, active) => apiClient.patch(`${path}/${id}/active`, { active }),
    remove: (id) => apiClient.delete(`${path}/${id}`),
    reorder: (orderedIds) => inTurn(() => apiClient.put(`${path}/reorder`, orderedIds)),
    setAllBackgrounds: async (backgroundImageUrl) => {
      const { updated } = await putRecord<{ updated: number }>(`${path}/bulk-background`, {
        backgroundImageUrl,
      });
      return updated;
    },
  };
}

export const categoriesApi = level<Category, ReturnType<typeof newCategory>>(
  '/api/categories',
  normalizeCategory,
);
export const subCategoriesApi = level<SubCategory, ReturnType<typeof newSubCategory>>(
  '/api/sub-categories',
  normalizeSubCategory,
);
