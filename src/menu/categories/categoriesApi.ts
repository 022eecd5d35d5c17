import { apiClient } from '../../core/http/apiClient';
import type { Category, newCategory, newSubCategory, SubCategory } from './categoriesModel';

/** The writes of the catalogue's two levels. An update sends only what changed: the rest stays as it is. */

interface Level<Row, NewRow> {
  create: (record: NewRow) => Promise<Row>;
  update: (id: number, changes: Partial<Omit<Row, 'id' | 'active'>>) => Promise<void>;
  setActive: (id: number, active: boolean) => Promise<void>;
  remove: (id: number) => Promise<void>;
  /** All ids of the list in their new order. */
  reorder: (orderedIds: number[]) => Promise<void>;
  /** Puts one picture behind all of them, or none; says how many changed. */
  setAllBackgrounds: (backgroundImageUrl: string) => Promise<number>;
}

const level = <Row, NewRow>(path: string): Level<Row, NewRow> => ({
  create: async (record) => (await apiClient.post<Row>(path, record)).data,
  update: async (id, changes) => void (await apiClient.put(`${path}/${id}`, changes)),
  setActive: async (id, active) => void (await apiClient.patch(`${path}/${id}/active`, { active })),
  remove: async (id) => void (await apiClient.delete(`${path}/${id}`)),
  reorder: async (orderedIds) => void (await apiClient.put(`${path}/reorder`, orderedIds)),
  setAllBackgrounds: async (backgroundImageUrl) =>
    (await apiClient.put<{ updated: number }>(`${path}/bulk-background`, { backgroundImageUrl })).data
      .updated,
});

export const categoriesApi = level<Category, ReturnType<typeof newCategory>>('/api/categories');
export const subCategoriesApi = level<SubCategory, ReturnType<typeof newSubCategory>>('/api/sub-categories');
