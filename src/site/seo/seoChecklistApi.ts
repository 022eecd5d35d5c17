import { queryOptions } from '@tanstack/react-query';
import { deleteRecord, postRecord, readRecord } from '../../core/http/apiClient';
import type { SeoChecklistItem } from './seoChecklistModel';

const PATH = '/api/restaurant/seo-checklist';

export const seoChecklistQuery = queryOptions({
  queryKey: ['restaurant', 'seo-checklist'],
  // Not `readList`: an empty list reads as "all in order", which no other answer may say.
  async queryFn() {
    const items = await readRecord<SeoChecklistItem[]>(PATH);
    if (!Array.isArray(items)) throw new Error('the answer is no list');
    return items;
  },
  staleTime: 0,
});

/** Says that a thing is in order, or takes it back. Answers the whole list. */
export function setChecked(key: string, checked: boolean): Promise<SeoChecklistItem[]> {
  const write = checked ? postRecord<SeoChecklistItem[]> : deleteRecord<SeoChecklistItem[]>;
  return write(`${PATH}/${encodeURIComponent(key)}/done`);
}
