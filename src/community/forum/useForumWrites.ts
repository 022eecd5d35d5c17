import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { seenIn } from '../../ui/lostAnswers';
import { useAction } from '../../ui/useAction';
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
  type ForumCategoryPage,
  type ForumPost,
  type ForumReportReason,
  type ForumThreadDetail,
} from './forumModel';

const WORDING = { failed: FORUM_FAILED, describe: forumErrorMessage };

interface Outcome {
  onDone?: () => void;
  onFailed?: () => void;
}

/** Opens a discussion, and leads to it. */
export function useThreadOpening(slug: string, lead: (threadId: number) => void, onFailed?: () => void) {
  const client = useQueryClient();
  const query = forumCategoryQuery(slug);
  const before = useRef<ForumCategoryPage>(undefined);
  const openedId = useRef<number>(undefined);
  return useAction(
    async (text: ThreadText): Promise<void> => {
      before.current = client.getQueryData(query.queryKey);
      openedId.current = (await openForumThread(slug, text)).id;
    },
    {
      ...WORDING,
      inPlace: true,
      isDone: (_client, { title }) =>
        seenIn(query, ({ threads }) => {
          const known = before.current?.threads ?? [];
          const arrived = threads.find(
            (thread) => thread.title === title.trim() && !known.some(({ id }) => id === thread.id),
          );
          openedId.current = arrived?.id;
          return arrived !== undefined;
        })(client),
      onDone: () => openedId.current !== undefined && lead(openedId.current),
      onFailed,
    },
  );
}

interface ForumWrite extends Outcome {
  /** Where on the page it was begun: that is where its failure is told. */
  at: string;
  /** Answers the discussion as it is now; nothing when it has gone. */
  send: () => Promise<ForumThreadDetail | void>;
  /** For a lost answer. */
  isDone: (client: QueryClient) => Promise<boolean | undefined>;
}

/** The writes in one discussion. They run one at a time, since each answers the whole of it. */
export function useForumWrites(threadId: number) {
  const client = useQueryClient();
  const query = forumThreadQuery(threadId);
  const [place, setPlace] = useState('');
  const { run, busy, error } = useAction(
    async ({ send }: ForumWrite): Promise<void> => {
      const thread = await send();
      if (thread) await storeAnswer(client, query.queryKey, thread);
    },
    {
      ...WORDING,
      inPlace: true,
      isDone: (_client, { isDone }) => isDone(client),
      onDone: (_result, { onDone }) => onDone?.(),
    },
  );

  async function write(asked: ForumWrite): Promise<void> {
    if (busy) return;
    setPlace(asked.at);
    if (!(await run(asked))) asked.onFailed?.();
  }

  return {
    busy,
    write,
    errorAt: (at: string) => (at === place ? error : undefined),
    reply(text: string, answered: Answered | undefined, outcome: Outcome): Promise<void> {
      const known = client.getQueryData(query.queryKey)?.posts ?? [];
      const isNew = (post: ForumPost) =>
        !post.openingPost && !known.some(({ id, openingPost }) => !openingPost && id === post.id);
      return write({
        at: 'reply',
        send: () => replyInForum(threadId, text, answered),
        isDone: seenIn(query, ({ posts }) =>
          posts.some((post) => post.ownedByCurrentRestaurant && post.body === text.trim() && isNew(post)),
        ),
        ...outcome,
      });
    },
  };
}

export type ForumWrites = ReturnType<typeof useForumWrites>;

/** It may run beside the others: it changes nothing in the discussion. */
export const useForumReport = (postId: number, { onDone, onFailed }: Outcome) =>
  useAction((reason: ForumReportReason) => reportForumPost(postId, reason), {
    ...WORDING,
    ifLost: 'Non sappiamo se la segnalazione è arrivata: puoi inviarla di nuovo.',
    inPlace: true,
    onDone,
    onFailed,
  });
