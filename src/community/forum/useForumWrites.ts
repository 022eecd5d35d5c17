import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { useAction } from '../../ui/writing/useAction';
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
} from './forumModel';

const WORDING = { failed: FORUM_FAILED, describe: forumErrorMessage };

interface Outcome {
  onDone?: () => void;
  onFailed?: () => void;
}

interface NewTexts<Row> {
  /** What the screen shows. */
  known: () => Row[];
  read: () => Promise<Row[]>;
  isIt: (row: Row, text: string) => boolean;
}

/**
 * Keeps a text whose answer was lost from being published twice: a fresh read tells whether it has arrived, at once
 * and again before it is repeated.
 */
function useNewTexts<Row extends { id: number }>({ known, read, isIt }: NewTexts<Row>) {
  const sent = useRef<{ text: string; before: number[] }>(undefined);
  const find = async (text: string) =>
    (await read()).find((row) => isIt(row, text.trim()) && !sent.current?.before.includes(row.id));
  return {
    find,
    /** Gives what an earlier attempt has published after all. */
    async begin(text: string): Promise<Row | undefined> {
      if (sent.current?.text === text) return find(text);
      sent.current = { text, before: known().map(({ id }) => id) };
      return undefined;
    },
    end(): void {
      sent.current = undefined;
    },
  };
}

/** Opens a discussion, and leads to it. */
export function useThreadOpening(slug: string, lead: (threadId: number) => void, onFailed?: () => void) {
  const client = useQueryClient();
  const query = forumCategoryQuery(slug);
  const openedId = useRef<number>(undefined);
  const titles = useNewTexts({
    known: () => client.getQueryData(query.queryKey)?.threads ?? [],
    read: async () => (await client.fetchQuery({ ...query, retry: false })).threads,
    isIt: (thread, title) => thread.title === title,
  });
  return useAction(
    async (text: ThreadText): Promise<void> => {
      const opened = (await titles.begin(text.title)) ?? (await openForumThread(slug, text));
      openedId.current = opened.id;
    },
    {
      ...WORDING,
      inPlace: true,
      async isDone(_client, { title }) {
        openedId.current = (await titles.find(title))?.id;
        return openedId.current !== undefined;
      },
      onDone() {
        titles.end();
        if (openedId.current !== undefined) lead(openedId.current);
      },
      onFailed,
    },
  );
}

interface ForumWrite extends Outcome {
  /** Where on the page it was begun: that is where its failure is told. */
  at: string;
  /** Answers the discussion as it is now; nothing where the screen knows already. */
  send: () => Promise<ForumThreadDetail | undefined | void>;
  /** For a lost answer. */
  isDone: (client: QueryClient) => Promise<boolean | undefined>;
}

const repliesOf = (thread: ForumThreadDetail | undefined) =>
  thread?.posts.filter(({ openingPost }) => !openingPost) ?? [];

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

  const replies = useNewTexts({
    known: () => repliesOf(client.getQueryData(query.queryKey)),
    read: async () => repliesOf(await client.fetchQuery({ ...query, retry: false })),
    isIt: ({ ownedByCurrentRestaurant, body }, text) => ownedByCurrentRestaurant && body === text,
  });

  async function write(asked: ForumWrite): Promise<void> {
    if (busy) return;
    setPlace(asked.at);
    if (!(await run(asked))) asked.onFailed?.();
  }

  return {
    busy,
    write,
    errorAt: (at: string) => (at === place ? error : undefined),
    reply: (text: string, answered: Answered | undefined, { onDone, onFailed }: Outcome) =>
      write({
        at: 'reply',
        async send() {
          const isThere = (await replies.begin(text)) !== undefined;
          return isThere ? undefined : replyInForum(threadId, text, answered);
        },
        isDone: async () => (await replies.find(text)) !== undefined,
        onDone() {
          replies.end();
          onDone?.();
        },
        onFailed,
      }),
  };
}

export type ForumWrites = ReturnType<typeof useForumWrites>;

/** It may run beside the others: it changes nothing in the discussion. */
export const useForumReport = (postId: number, { onDone, onFailed }: Outcome) =>
  useAction((reason: ForumReportReason) => reportForumPost(postId, reason), {
    ...WORDING,
    ifUnconfirmed: 'Non sappiamo se la segnalazione è arrivata: puoi inviarla di nuovo.',
    inPlace: true,
    onDone,
    onFailed,
  });
