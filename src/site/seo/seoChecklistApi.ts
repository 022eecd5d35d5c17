import { queryOptions } from '@tanstack/react-query';
import { deleteRecord, postRecord, readRecord } from '../../core/http/apiClient';
import type { SeoChecklistItem } from './seoChecklistModel';

const PATH = '/api/restaurant/seo-checklist';

export const seoChecklistQuery = queryOptions({
  queryKey: ['restaurant', 'seo-checklist'],
  // Don't use `readList`: it returns an empty list for invalid answers, as if everything were in order.
  async queryFn() {
    const items = await readRecord<SeoChecklistItem[]>(PATH);
    if (!Array.isArray(items)) throw new Error('the answer is no list');
    return items;
  },
  staleTime: 0,
});

/** Marks an item as done, or undoes that. Returns the whole list. */
export function setChecked(key: string, checked: boolean): Promise<SeoChecklistItem[]> {
  const write = checked ? postRecord<SeoChecklistItem[]> : deleteRecord<SeoChecklistItem[]>;
  return write(`${PATH}/${encodeURIComponent(key)}/done`);
}
