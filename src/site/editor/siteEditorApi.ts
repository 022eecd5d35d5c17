/*
 * Sends the site editor's requests to the server: partial updates of a stored page, and requests
 * for AI drafts. A save also updates the cached page list, while the draft calls only return the
 * answer and leave applying it to the caller.
 */
import { apiClient, postRecord } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { sitePagesQuery, type SitePage } from '../../venue/sitePagesApi';
import {
  NO_SECTIONS,
  type ContentDrafter,
  type HomeContentAiRequest,
  type SiteContentAiAnswer,
  type SitePageContentAiRequest,
} from './siteAiModel';

/** Changes only the given fields. */
export async function saveSitePage(
  id: number,
  fields: Partial<Pick<SitePage, 'title' | 'content' | 'ogImageUrl'>>,
): Promise<void> {
  await apiClient.put(`/api/site/pages/${id}`, fields);
  // Skipped if the request rejects, so the cache keeps the old values then. A list that isn't
  // cached stays undefined.
  queryClient.setQueryData(sitePagesQuery.queryKey, (pages) =>
    pages?.map((page) => (page.id === id ? { ...page, ...fields } : page)),
  );
}

export const draftSitePageContent = (request: SitePageContentAiRequest) =>
  postRecord<SiteContentAiAnswer>('/api/restaurant/me/site-page-content-ai', request);

/**
 * The order of the spreads matters: the flags start as false and the request then overrides those
 * it names, so `{ sectionA: true }` still sends `sectionB: false`.
 */
export const pageDrafter =
  (pageType: string): ContentDrafter =>
  (request, currentContentJson) =>
    draftSitePageContent({ pageType, ...NO_SECTIONS, ...request, currentContentJson });

export const draftHomeContent: ContentDrafter = (request, currentHomeContentJson) =>
  postRecord<SiteContentAiAnswer>('/api/restaurant/me/home-content-ai', {
    ...request,
    currentHomeContentJson,
  } satisfies HomeContentAiRequest);
