import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { useAction } from '../../ui/writing/useAction';
import { listIn, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import {
  forumCategoryQuery,
  forumThreadQuery,
  openForumThread,
  replyInForum,
  reportForumPost,
  type Answered,
  type ThreadText,
} from './forumApi';
import {
  FORUM_FAILED,
  forumErrorMessage,
  type ForumReportReason,
  type ForumThreadDetail,
  type ForumThread,
} from './forumModel';

const WORDING = { failed: FORUM_FAILED, describe: forumErrorMessage, inPlace: true };

/** Publishes a new discussion, and passes its ID to `onDone`. */
export function useThreadOpening(slug: string, text: ThreadText, onDone: (threadId: number) => void) {
  const title = text.title.trim();
  const sendOnce = useSendOnce();
  const isPublished = {
    list: listIn(forumCategoryQuery(slug), ({ threads }) => threads),
    key: title,
    matches: (thread: ForumThread) => thread.title === title,
  };
  return useAction(() => sendOnce(() => openForumThread(slug, text), isPublished), {
    ...WORDING,
    ifUnconfirmed: unknownWhether('la discussione è stata pubblicata'),
    done: 'Discussione pubblicata.',
    onDone: ({ id }) => onDone(id),
  });
}

interface ForumWrite {
  /** Where on the page the change was started. Its error is shown there. */
  at: string;
  /** Resolves with the updated discussion, or with nothing if there is nothing to update. */
  send: () => Promise<ForumThreadDetail | undefined | void>;
  /** Checks after a lost answer whether the change was made anyway. */
  isDone: (client: QueryClient) => Promise<boolean | undefined>;
  onDone?: () => void;
}

/** Makes all changes in a discussion, one at a time, because each answer contains the whole discussion. */
export function useForumWrites(threadId: number) {
  const client = useQueryClient();
  const query = forumThreadQuery(threadId);
  const [place, setPlace] = useState('');
  const sendOnce = useSendOnce();
  const { run, busy, error } = useAction(
    async ({ send }: ForumWrite): Promise<void> => {
      const thread = await send();
      if (thread) await storeAnswer(client, query.queryKey, thread);
    },
    {
      ...WORDING,
      isDone: (_client, { isDone }) => isDone(client),
      onDone: (_result, { onDone }) => onDone?.(),
      // Refresh: the message may have been deleted, or the discussion closed.
      onFailed: () => void client.invalidateQueries({ queryKey: query.queryKey }),
    },
  );

  async function write(asked: ForumWrite): Promise<boolean> {
    if (busy) return false;
    setPlace(asked.at);
    return run(asked);
  }

  /** Publishes a reply. After a lost answer, it is searched for first, so that it isn't published twice. */
  function reply(text: string, answered: Answered | undefined, onDone: () => void): Promise<boolean> {
    const body = text.trim();
    const replies = {
      list: listIn(query, ({ posts }) => posts.filter(({ openingPost }) => !openingPost)),
      key: body,
      matches: (post: { ownedByCurrentRestaurant: boolean; body: string }) =>
        post.ownedByCurrentRestaurant && post.body === body,
    };
    return write({
      at: 'reply',
      async send() {
        const answer = await sendOnce(() => replyInForum(threadId, body, answered), replies);
        return 'posts' in answer ? answer : undefined;
      },
      isDone: async () => undefined,
      onDone,
    });
  }

  return { busy, write, reply, errorAt: (at: string) => (at === place ? error : undefined) };
}

export type ForumWrites = ReturnType<typeof useForumWrites>;

/** Reports a message. Can run at the same time as other changes, because it doesn't change the discussion. */
export const useForumReport = (postId: number, onDone: () => void) =>
  useAction((reason: ForumReportReason) => reportForumPost(postId, reason), {
    ...WORDING,
    ifUnconfirmed: 'Non sappiamo se la segnalazione è arrivata: puoi inviarla di nuovo.',
    onDone,
  });
