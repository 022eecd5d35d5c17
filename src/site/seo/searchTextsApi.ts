import { apiClient, postRecord, readAnswer } from '../../core/http/apiClient';
import type { AiChatTurn } from '../../core/text/aiMessage';
import { isNumber, isRecord } from '../../core/text/json';
import { queryOptions } from '@tanstack/react-query';
import type { Restaurant } from '../../venue/restaurant';
import type { SiteContentAiAnswer } from '../editor/siteAiModel';
import type { SearchTexts, SeoSettingsUpdate } from './searchTexts';

export interface SeoContentAiRequest {
  /** Which of the three texts the AI may write. */
  sectionTitle: boolean;
  sectionDescription: boolean;
  sectionKeywords: boolean;
  instructions: string;
  conversation: AiChatTurn[];
  /** The three texts as they stand in the form, as JSON. */
  currentSeoJson: string;
}

/** Drafts the texts that search engines show; `readSearchTexts` reads the answer. Nothing is stored. */
export const draftSearchTexts = ({
  current,
  ...request
}: Omit<SeoContentAiRequest, 'currentSeoJson'> & { current: SearchTexts }) =>
  postRecord<SiteContentAiAnswer>('/api/restaurant/me/seo-content-ai', {
    ...request,
    currentSeoJson: JSON.stringify(current),
  } satisfies SeoContentAiRequest);

/** The call knows one field by another name than the venue's record. Answers what has changed there. */
export async function saveSearchSettings(fields: SeoSettingsUpdate): Promise<Partial<Restaurant>> {
  await apiClient.put('/api/restaurant/seo', fields);
  const { isSearchable, ...changed } = fields;
  return { ...changed, ...(isSearchable !== undefined && { searchable: isSearchable }) };
}

/** How often the site was opened in the last month; null where nobody counts. */
export const siteVisitsQuery = queryOptions({
  queryKey: ['restaurant', 'visits'],
  queryFn: async () => {
    const answer = await readAnswer('/api/restaurant/visits');
    const { lastMonthVisits, visits } = isRecord(answer) ? answer : {};
    return [lastMonthVisits, visits].find(isNumber) ?? null;
  },
});
