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

/** Opens a discussion, and gives its number. */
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
  /** Where on the page it was begun: that is where its failure is told. */
  at: string;
  /** Answers the discussion as it is now; nothing where the screen knows already. */
  send: () => Promise<ForumThreadDetail | undefined | void>;
  /** For a lost answer. */
  isDone: (client: QueryClient) => Promise<boolean | undefined>;
  onDone?: () => void;
}

/** The writes in one discussion. They run one at a time, since each answers the whole of it. */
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
      // The refused message may have been deleted, or the discussion closed.
      onFailed: () => void client.invalidateQueries({ queryKey: query.queryKey }),
    },
  );

  async function write(asked: ForumWrite): Promise<boolean> {
    if (busy) return false;
    setPlace(asked.at);
    return run(asked);
  }

  /** A reply whose answer was lost is looked for, so that it is never published twice. */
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

/** It may run beside the others: it changes nothing in the discussion. */
export const useForumReport = (postId: number, onDone: () => void) =>
  useAction((reason: ForumReportReason) => reportForumPost(postId, reason), {
    ...WORDING,
    ifUnconfirmed: 'Non sappiamo se la segnalazione è arrivata: puoi inviarla di nuovo.',
    onDone,
  });
