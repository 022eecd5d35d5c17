/*
 * Holds the requests of the social section and the cached queries built on them. Answers that feed
 * the screens are made whole on arrival: missing lists become empty ones, so components can loop
 * over them without checks. Keys of post queries begin with "social-posts", and `SOCIAL_READS`
 * uses that beginning to refresh them together after a change. Writing functions only send;
 * refreshing is left to their callers.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, deleteRecord, postRecord, putRecord, readRecord } from '../../core/http/apiClient';
import {
  PROVIDER_NAMES,
  type PendingMetaPage,
  type SocialMediaItem,
  type SocialPost,
  type SocialProvider,
  type SocialStatus,
} from './socialModel';

const SOCIAL = '/api/restaurant/social';

/**
 * What is sent to create or update a post. The media carry no position, so the order of the array
 * is the only order that the request holds.
 */
export interface SocialPostFields {
  text: string;
  media: SocialMediaItem[];
  fbEnabled: boolean;
  igEnabled: boolean;
  scheduledAt?: string;
  /**
   * Either true or left out, so false is never sent.
   */
  aiGenerated?: true;
}

export interface SocialPostPage {
  content: SocialPost[];
  totalPages: number;
}

export type SocialTopic = 'EVENT' | 'DISH' | 'PROMO' | 'FREE';

export interface SocialAiDraft {
  text: string;
  imageUrl?: string | null;
}

/**
 * The answer is treated as partial. Only a literal true switches a flag on, so an answer without
 * fields gives no accounts and two times false.
 */
async function getSocialStatus(): Promise<SocialStatus> {
  const status = await readRecord<Partial<SocialStatus>>(`${SOCIAL}/status`);
  return {
    accounts: Array.isArray(status.accounts) ? status.accounts : [],
    metaConfigured: status.metaConfigured === true,
    mock: status.mock === true,
  };
}

/** Fills in the fields that the server leaves out, and drops unknown networks. */
const wholePost = (post: SocialPost): SocialPost => ({
  ...post,
  text: post.text ?? '',
  media: post.media ?? [],
  targets: (post.targets ?? []).filter(({ provider }) => provider in PROVIDER_NAMES),
});

/**
 * Pages count from 0. Each post passes through `wholePost`, and a missing page count is taken as
 * 1, which hides the pager.
 */
async function listSocialPosts(page: number, size: number): Promise<SocialPostPage> {
  const answer = await readRecord<Partial<SocialPostPage>>(`${SOCIAL}/posts?page=${page}&size=${size}`);
  const content = Array.isArray(answer.content) ? answer.content : [];
  return { content: content.map(wholePost), totalPages: answer.totalPages ?? 1 };
}

/**
 * Shared by the paged list and `latestPostsQuery`, so "the newest posts" means the first 20.
 */
const SOCIAL_POSTS_PAGE_SIZE = 20;

/**
 * Other code takes the key from this object to refresh the status, so a renamed key needs no
 * change there.
 */
export const socialStatusQuery = queryOptions({ queryKey: ['social-status'], queryFn: getSocialStatus });

export const pendingPagesQuery = queryOptions({
  queryKey: ['social-pending-pages'],
  queryFn: async (): Promise<PendingMetaPage[]> => {
    // An answer without a list counts as no pages to choose from.
    const { pages } = await readRecord<{ pages?: PendingMetaPage[] }>(`${SOCIAL}/meta/pending-pages`);
    return Array.isArray(pages) ? pages : [];
  },
});

/**
 * The page is part of the key, so pages are cached separately and going back to one can show it at
 * once.
 */
export const socialPostsQuery = (page: number) =>
  queryOptions({
    queryKey: ['social-posts', page],
    queryFn: () => listSocialPosts(page, SOCIAL_POSTS_PAGE_SIZE),
  });

/** The queries that show posts and the connected accounts. */
export const SOCIAL_READS = [['social-posts'], socialStatusQuery.queryKey];

export const getMetaConnectUrl = async () =>
  (await postRecord<{ url: string }>(`${SOCIAL}/meta/connect-url`)).url;
export const selectMetaPage = async (pageId: string): Promise<void> => {
  await apiClient.post(`${SOCIAL}/meta/select-page`, { pageId });
};
export const disconnectSocialAccount = (provider: SocialProvider) =>
  deleteRecord<void>(`${SOCIAL}/accounts/${provider}`);

/**
 * The saved post is made whole like those in the lists, so the caller can work with its text,
 * media and targets directly.
 */
export const createSocialPost = async (post: SocialPostFields) =>
  wholePost(await postRecord<SocialPost>(`${SOCIAL}/posts`, post));
export const updateSocialPost = async (id: number, post: SocialPostFields) =>
  wholePost(await putRecord<SocialPost>(`${SOCIAL}/posts/${id}`, post));
export const deleteSocialPost = (id: number) => deleteRecord<void>(`${SOCIAL}/posts/${id}`);

/**
 * The type admits that these three calls may answer without a post, so callers must cope with
 * undefined.
 */
type MaybePost = Promise<SocialPost | undefined>;
export const publishSocialPostNow = (id: number): MaybePost =>
  postRecord<SocialPost>(`${SOCIAL}/posts/${id}/publish-now`);
export const scheduleSocialPost = (id: number, scheduledAt: string): MaybePost =>
  postRecord<SocialPost>(`${SOCIAL}/posts/${id}/schedule`, { scheduledAt });
export const unscheduleSocialPost = (id: number): MaybePost =>
  postRecord<SocialPost>(`${SOCIAL}/posts/${id}/unschedule`);

export async function requestSocialAiDraft(request: {
  topic: SocialTopic;
  hint?: string;
  includeImage: boolean;
}): Promise<SocialAiDraft> {
  const draft = await postRecord<SocialAiDraft>(`${SOCIAL}/ai-draft`, request);
  // A draft without text is of no use, so it counts as a failure and the caller's error handling
  // takes over. A missing image is fine.
  if (!draft.text) throw new Error('the answer holds no text');
  return draft;
}

/** Uploads a video, and reports the progress in whole percent. Returns the video's address. */
export async function uploadSocialVideo(file: File, onPercent: (percent: number) => void): Promise<string> {
  const form = new FormData();
  form.append('file', file);
  const { data } = await apiClient.post<{ url: string }>('/api/upload/video', form, {
    // Reports nothing while the total size is unknown. One of three megabytes gives 33. Rounding
    // can give 100 just before the last bytes are sent, so 100 doesn't mean finished; the resolved
    // promise does.
    onUploadProgress: ({ loaded, total }) => total && onPercent(Math.round((loaded / total) * 100)),
  });
  return data.url;
}

/** The newest posts. The phone lists them, and the composer looks there for the post that it has sent. */
export const latestPostsQuery = queryOptions({
  queryKey: ['social-posts', 'mobile'],
  // Caches the bare list and not a page object. That is why the key has "mobile" where the paged
  // query has a number: under a shared key, one would read data in the other's shape.
  queryFn: async () => (await listSocialPosts(0, SOCIAL_POSTS_PAGE_SIZE)).content,
});
