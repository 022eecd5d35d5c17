import { queryOptions } from '@tanstack/react-query';
import { deleteRecord, postRecord, readList } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import type { SeoChecklistItem } from './seoChecklistModel';

const PATH = '/api/restaurant/seo-checklist';

export const seoChecklistQuery = queryOptions({
  queryKey: ['restaurant', 'seo-checklist'],
  queryFn: () => readList<SeoChecklistItem>(PATH),
  staleTime: 0,
});

/** Says that a thing is in order, or takes it back. Answers the whole list. */
export async function setChecked(key: string, checked: boolean): Promise<SeoChecklistItem[]> {
  const write = checked ? postRecord : deleteRecord;
  return asArray(await write(`${PATH}/${encodeURIComponent(key)}/done`));
}
