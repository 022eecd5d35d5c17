/*
 * Reads and writes the forum's data over HTTP. The reads are query options whose keys give each
 * category and discussion its own cache entry. Answers that contain a discussion all pass through
 * `tidyDiscussion`, so that `useForumWrites` can store a change's answer under the same key that
 * `forumThreadQuery` reads from.
 */
import { queryOptions } from '@tanstack/react-query';
import { FORUM_MENTIONS_CHANGED_EVENT } from '../../core/badges/badgeEvents';
import { apiClient, deleteRecord, patchRecord, postRecord, readRecord } from '../../core/http/apiClient';
import { withDefaults } from '../../core/http/withDefaults';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';
import { asArray } from '../../core/text/values';
import type {
  ForumCategory,
  ForumCategoryPage,
  ForumReportReason,
  ForumThread,
  ForumThreadDetail,
} from './forumModel';

const FORUM = '/api/forum';
/**
 * The category query asks for page 0 only, so this is also the largest number of discussions it
 * requests.
 */
const PAGE_SIZE = 50;

/**
 * The slug is encoded so that it stays a single path segment: "a/b" becomes "a%2Fb".
 */
const threadsOf = (slug: string) => `${FORUM}/categories/${encodeURIComponent(slug)}/threads`;
const threadAt = (id: number) => `${FORUM}/threads/${id}`;
const postAt = (id: number) => `${FORUM}/posts/${id}`;

const tidyCategory = withDefaults<ForumCategory>({
  name: '',
  iconEmoji: '💬',
  description: '',
  threadCount: 0,
  unreadMentionCount: 0,
});
const tidyThread = withDefaults<ForumThread>({ title: '', unreadMentionCount: 0, replyCount: 0 });
/**
 * Guarantees a title and an array of posts, because the components use `title.length` and
 * `posts.find` without checking.
 */
const tidyDiscussion = (thread: ForumThreadDetail): ForumThreadDetail => ({
  ...thread,
  title: thread.title ?? '',
  posts: asArray(thread.posts),
});

/** Makes the navigation refresh its number of unread mentions. */
export const notifyForumMentionsChanged = () => window.dispatchEvent(new Event(FORUM_MENTIONS_CHANGED_EVENT));

export const forumOverviewQuery = queryOptions({
  queryKey: ['forum', 'overview'],
  async queryFn() {
    // Typed as unknown because the answer isn't checked yet. `asArray` has to come before `map`.
    const { categories } = await readRecord<{ categories: unknown }>(`${FORUM}/overview`);
    return asArray<ForumCategory>(categories).map(tidyCategory);
  },
  ...THIS_VISIT_ONLY,
});

export const forumCategoryQuery = (slug: string) =>
  queryOptions({
    queryKey: ['forum', 'category', slug],
    async queryFn(): Promise<ForumCategoryPage> {
      const page = await readRecord<ForumCategoryPage>(threadsOf(slug), {
        params: { page: 0, size: PAGE_SIZE },
      });
      return {
        category: tidyCategory(page.category),
        threads: asArray<ForumThread>(page.threads).map(tidyThread),
      };
    },
    ...THIS_VISIT_ONLY,
  });

/** Reads a discussion. The server then marks the venue's mentions in it as read. */
export const forumThreadQuery = (id: number) =>
  queryOptions({
    queryKey: ['forum', 'thread', id],
    async queryFn(): Promise<ForumThreadDetail> {
      const thread = tidyDiscussion(await readRecord<ForumThreadDetail>(threadAt(id)));
      // Comes after the read, because the server marks the mentions as read while answering. An
      // earlier event could fetch the old number, and a failed read sends none.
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

/**
 * Returns only the new ID, not a discussion, so there is nothing to put in the cache here.
 */
export const openForumThread = (slug: string, text: ThreadText) =>
  postRecord<{ id: number }>(threadsOf(slug), trimmed(text));

/** The message that a reply refers to. The venue that wrote it gets a mention. */
export type Answered = { mentionsOpeningPost: true } | { replyToPostId: number };

/**
 * Without `answered`, the spread adds nothing. With `{ replyToPostId: 7 }`, the text "Ciao " is
 * sent as `{ body: 'Ciao', replyToPostId: 7 }`.
 */
export const replyInForum = async (threadId: number, body: string, answered?: Answered) =>
  tidyDiscussion(
    await postRecord<ForumThreadDetail>(`${threadAt(threadId)}/posts`, { body: body.trim(), ...answered }),
  );

/**
 * Sends the title and the body together, so a caller must first merge in what others have changed,
 * as `ThreadForm` does.
 */
export const editForumThread = async (id: number, text: ThreadText) =>
  tidyDiscussion(await patchRecord<ForumThreadDetail>(threadAt(id), trimmed(text)));

export const editForumPost = async (id: number, body: string) =>
  tidyDiscussion(await patchRecord<ForumThreadDetail>(postAt(id), { body: body.trim() }));

export const deleteForumPost = async (id: number) =>
  tidyDiscussion(await deleteRecord<ForumThreadDetail>(postAt(id)));

/**
 * Resolves with nothing, which tells `useForumWrites` that there is no discussion to store.
 */
export async function deleteForumThread(id: number): Promise<void> {
  await apiClient.delete(threadAt(id));
}

export async function reportForumPost(id: number, reason: ForumReportReason): Promise<void> {
  await apiClient.post(`${postAt(id)}/report`, { reason });
}
