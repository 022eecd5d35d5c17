import { apiClient, readList } from '../../core/http/apiClient';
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

/** The calls of the catalogue's two levels. */

interface Level<Row, NewRow> {
  list: () => Promise<Row[]>;
  create: (record: NewRow) => Promise<Row>;
  /** Lays the changes over the record as it is by then, so that nothing of a colleague's is undone. */
  update: (known: MenuSection, changes: SectionChanges) => Promise<void>;
  setActive: (id: number, active: boolean) => Promise<void>;
  remove: (id: number) => Promise<void>;
  /** All ids of the list in their new order. */
  reorder: (orderedIds: number[]) => Promise<void>;
  /** Puts one picture behind all of them, or none; says how many changed. */
  setAllBackgrounds: (backgroundImageUrl: string) => Promise<number>;
}

function level<Row extends MenuSection, NewRow>(
  path: string,
  normalize: (sent: Row) => Row,
): Level<Row, NewRow> {
  const list = async () => (await readList<Row>(path)).map(normalize);

  // The press that leaves a name field starts a second write. An update repeats the name and the position
  // that it has read, so each waits for the one before.
  let last: Promise<unknown> = Promise.resolve();
  async function inTurn(write: () => Promise<unknown>): Promise<void> {
    last = last.then(write, write);
    await last;
  }

  return {
    list,
    create: async (record) => normalize((await apiClient.post<Row>(path, record)).data),
    update: (known, changes) =>
      inTurn(async () => {
        const stored = (await list()).find(({ id }) => id === known.id) ?? known;
        await apiClient.put(`${path}/${known.id}`, sectionUpdateBody(stored, changes));
      }),
    setActive: async (id, active) => void (await apiClient.patch(`${path}/${id}/active`, { active })),
    remove: async (id) => void (await apiClient.delete(`${path}/${id}`)),
    reorder: (orderedIds) => inTurn(() => apiClient.put(`${path}/reorder`, orderedIds)),
    setAllBackgrounds: async (backgroundImageUrl) =>
      (await apiClient.put<{ updated: number }>(`${path}/bulk-background`, { backgroundImageUrl })).data
        .updated,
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
