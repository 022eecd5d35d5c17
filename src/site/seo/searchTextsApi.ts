import { apiClient, postRecord, readAnswer } from '../../core/http/apiClient';
import type { AiChatTurn } from '../../core/text/aiMessage';
import { isNumber, isRecord } from '../../core/text/json';
import { queryOptions } from '@tanstack/react-query';
import type { Restaurant } from '../../venue/restaurant';
import type { SiteContentAiAnswer } from '../editor/siteAiModel';
import type { SearchTexts, SeoSettingsUpdate } from './searchTexts';

export interface SeoContentAiRequest {
  /** These three say which texts the AI may write. */
  sectionTitle: boolean;
  sectionDescription: boolean;
  sectionKeywords: boolean;
  instructions: string;
  conversation: AiChatTurn[];
  /** The three texts in the form, as JSON. */
  currentSeoJson: string;
}

/** Asks the AI to draft the texts for search engines. Stores nothing. `readSearchTexts` parses the answer. */
export const draftSearchTexts = ({
  current,
  ...request
}: Omit<SeoContentAiRequest, 'currentSeoJson'> & { current: SearchTexts }) =>
  postRecord<SiteContentAiAnswer>('/api/restaurant/me/seo-content-ai', {
    ...request,
    currentSeoJson: JSON.stringify(current),
  } satisfies SeoContentAiRequest);

/** Returns the changes to the venue's record, where one field has a different name than in the request. */
export async function saveSearchSettings(fields: SeoSettingsUpdate): Promise<Partial<Restaurant>> {
  await apiClient.put('/api/restaurant/seo', fields);
  const { isSearchable, ...changed } = fields;
  return { ...changed, ...(isSearchable !== undefined && { searchable: isSearchable }) };
}

/** How often the site was visited in the last month. Null if nobody counts the visits. */
export const siteVisitsQuery = queryOptions({
  queryKey: ['restaurant', 'visits'],
  queryFn: async () => {
    const answer = await readAnswer('/api/restaurant/visits');
    const { lastMonthVisits, visits } = isRecord(answer) ? answer : {};
    return [lastMonthVisits, visits].find(isNumber) ?? null;
  },
});
