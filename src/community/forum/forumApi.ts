import { queryOptions } from '@tanstack/react-query';
import { FORUM_MENTIONS_CHANGED_EVENT } from '../../core/badges/useBadgeCounts';
import { apiClient, deleteRecord, patchRecord, postRecord, readRecord } from '../../core/http/apiClient';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';
import { asArray } from '../../core/text/values';
import type { ForumCategory, ForumCategoryPage, ForumReportReason, ForumThreadDetail } from './forumModel';

const FORUM = '/api/forum';
const PAGE_SIZE = 50;

const threadsOf = (slug: string) => `${FORUM}/categories/${encodeURIComponent(slug)}/threads`;
const threadAt = (id: number) => `${FORUM}/threads/${id}`;
const postAt = (id: number) => `${FORUM}/posts/${id}`;

const sound = (thread: ForumThreadDetail): ForumThreadDetail => ({ ...thread, posts: asArray(thread.posts) });

/** The navigation counts the unread mentions again. */
export const notifyForumMentionsChanged = () => window.dispatchEvent(new Event(FORUM_MENTIONS_CHANGED_EVENT));

export const forumOverviewQuery = queryOptions({
  queryKey: ['forum', 'overview'],
  queryFn: async () =>
    asArray<ForumCategory>((await readRecord<{ categories: unknown }>(`${FORUM}/overview`)).categories),
  ...THIS_VISIT_ONLY,
});

export const forumCategoryQuery = (slug: string) =>
  queryOptions({
    queryKey: ['forum', 'category', slug],
    async queryFn(): Promise<ForumCategoryPage> {
      const page = await readRecord<ForumCategoryPage>(threadsOf(slug), {
        params: { page: 0, size: PAGE_SIZE },
      });
      return { ...page, threads: asArray(page.threads) };
    },
    ...THIS_VISIT_ONLY,
  });

/** Reading a discussion marks this venue's mentions in it as read. */
export const forumThreadQuery = (id: number) =>
  queryOptions({
    queryKey: ['forum', 'thread', id],
    async queryFn(): Promise<ForumThreadDetail> {
      const thread = sound(await readRecord<ForumThreadDetail>(threadAt(id)));
      notifyForumMentionsChanged();
      return thread;
    },
    ...THIS_VISIT_ONLY,
  });

export interface ThreadText {
  title: string;
  body: string;
}

const trimmed = ({ title, body }: ThreadText): ThreadText => ({ title: title.trim(), body: body.trim() });

export const openForumThread = (slug: string, text: ThreadText) =>
  postRecord<{ id: number }>(threadsOf(slug), trimmed(text));

/** The message that a reply answers: its venue is mentioned. */
export type Answered = { mentionsOpeningPost: true } | { replyToPostId: number };

export const replyInForum = async (threadId: number, body: string, answered?: Answered) =>
  sound(await postRecord(`${threadAt(threadId)}/posts`, { body: body.trim(), ...answered }));

export const editForumThread = async (id: number, text: ThreadText) =>
  sound(await patchRecord(threadAt(id), trimmed(text)));

export const editForumPost = async (id: number, body: string) =>
  sound(await patchRecord(postAt(id), { body: body.trim() }));

export const deleteForumPost = async (id: number) => sound(await deleteRecord(postAt(id)));

export async function deleteForumThread(id: number): Promise<void> {
  await apiClient.delete(threadAt(id));
}

export async function reportForumPost(id: number, reason: ForumReportReason): Promise<void> {
  await apiClient.post(`${postAt(id)}/report`, { reason });
}
