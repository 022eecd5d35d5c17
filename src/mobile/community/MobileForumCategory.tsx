/*
 * Lists the discussions of one forum category and lets the member start a new one. A single query
 * feeds both the top bar and the list, and each row links to its thread. The row also passes on
 * its unread count through the router state. The writing sheet is opened by a local flag and has
 * its own form state and request.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { forumCategoryQuery } from '../../community/forum/forumApi';
import {
  discussionsText,
  forumPath,
  formatForumDate,
  NO_THREADS,
  repliesText,
  type ForumThread,
} from '../../community/forum/forumModel';
import { ThreadFields } from '../../community/forum/ThreadFields';
import { useNewThread } from '../../community/forum/useNewThread';
import type { UnreadState } from '../../community/forum/useUnreadAnswers';
import { ForumUnreadDot } from '../../community/ForumUnreadDot';
import { Link } from '../../ui/Link';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileBackLink } from '../MobileBackLink';
import { withHaptics } from '../outcomes';

export function MobileForumCategory({ slug }: { slug: string }) {
  const read = useQuery(forumCategoryQuery(slug));
  // The sheet is mounted only while this is true, and it sits outside AsyncView, so what the list
  // shows does not decide whether a half-written text stays on the screen.
  const [isWriting, setWriting] = useState(false);
  // Until the category is loaded the bar shows "Forum" and no subtitle. The test is on `read.data`
  // and not on the number of threads, so a category with 0 discussions still gets its subtitle.
  useMobileHeader({
    title: read.data?.category.name ?? 'Forum',
    subtitle: read.data && discussionsText(read.data.threads.length),
    leading: <MobileBackLink to={forumPath()} label="Torna alle categorie" />,
  });
  // The empty case is handled inside the callback and not through AsyncView's `empty`, so that the
  // button for a new discussion remains below the note.
  return (
    <>
      <AsyncView query={read} what="le discussioni">
        {({ threads }) => (
          <>
            {threads.length === 0 ? (
              <EmptyNote>{NO_THREADS}</EmptyNote>
            ) : (
              <ul className="records m-rows">
                {threads.map((thread) => (
                  <li key={thread.id}>
                    <ThreadRow slug={slug} thread={thread} />
                  </li>
                ))}
              </ul>
            )}
            <MobileButton block onClick={() => setWriting(true)}>
              + Nuova discussione
            </MobileButton>
          </>
        )}
      </AsyncView>
      {isWriting && <NewThreadSheet slug={slug} onClose={() => setWriting(false)} />}
    </>
  );
}

/**
 * The unread count travels in the link's state, where the thread page can use it without asking
 * again. With 3 unread answers the row shows the dot and passes { unread: 3 }; with 0 there is no
 * dot. `satisfies` makes the compiler check the shape against UnreadState, because router state is
 * otherwise untyped.
 */
function ThreadRow({ slug, thread }: { slug: string; thread: ForumThread }) {
  const { id, title, pinned, unreadMentionCount, authorRestaurantName, replyCount, lastActivityAt } = thread;
  return (
    <Link
      className="record forum-row__link--phone"
      to={forumPath(slug, id)}
      state={{ unread: unreadMentionCount } satisfies UnreadState}
    >
      <span className="record__main">
        {pinned && <span className="state state--warning forum-row__pinned">In evidenza</span>}
        <span className="record__title forum-title">
          <span className="as-typed">{title}</span>
          {unreadMentionCount > 0 && <ForumUnreadDot />}
        </span>
        <span className="record__detail">
          {authorRestaurantName} · {repliesText(replyCount)} · {formatForumDate(lastActivityAt)}
        </span>
      </span>
    </Link>
  );
}

/**
 * `onClose` belongs to the sheet alone. The hook receives just the slug, so nothing here closes
 * the sheet after publishing.
 */
function NewThreadSheet({ slug, onClose }: { slug: string; onClose: () => void }) {
  // `errors` belongs to the fields and is shown by ThreadFields, while `error` is the single
  // message shown below them.
  const { text, change, errors, publish, busy, error } = useNewThread(slug);
  return (
    <MobileSheet
      keepsText
      open
      title="Nuova discussione"
      busy={busy}
      onClose={onClose}
      footer={
        <MobileButton block disabled={busy} onClick={() => withHaptics(publish())}>
          {busy ? 'Pubblicazione…' : 'Pubblica'}
        </MobileButton>
      }
    >
      <ThreadFields text={text} change={change} errors={errors} busy={busy} />
      <FailureLine>{error}</FailureLine>
    </MobileSheet>
  );
}
