/*
 * Shows one forum category: its header, its discussions and a form to start a new one. A single
 * query supplies both the category for the header and the threads for the list. The header stands
 * outside `AsyncView`, so it is there before the answer arrives, with "Forum" as its title. Each
 * row links to its discussion, and takes the number of unread mentions along.
 */
import { useQuery } from '@tanstack/react-query';
import { Link } from '../../ui/Link';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { ForumUnreadDot } from '../ForumUnreadDot';
import { forumCategoryQuery } from './forumApi';
import { ForumAuthorInfo } from './ForumAuthorInfo';
import {
  FORUM_LOADING,
  forumPath,
  formatForumDateTime,
  NO_THREADS,
  repliesText,
  unreadMentions,
  type ForumThread,
} from './forumModel';
import { ForumStates } from './ForumStates';
import { ForumTrail } from './ForumTrail';
import { NewThreadForm } from './NewThreadForm';
import type { UnreadState } from './useUnreadAnswers';

export function ForumCategoryView({ slug }: { slug: string }) {
  const read = useQuery(forumCategoryQuery(slug));
  const category = read.data?.category;
  // Counts as 0 until the category has loaded, so that no dot appears next to the provisional
  // title.
  const unread = category?.unreadMentionCount ?? 0;
  return (
    <>
      <ForumTrail>{category && <span>{category.name}</span>}</ForumTrail>
      <AdminPageHeader
        title={
          <span className="forum-title">
            {category ? `${category.iconEmoji}\u00a0${category.name}` : 'Forum'}
            {unread > 0 && <ForumUnreadDot title={unreadMentions(unread, 'sezione')} />}
          </span>
        }
        subtitle={category?.description}
        marginBottom={20}
      />
      <AsyncView query={read} what="le discussioni" loading={FORUM_LOADING}>
        {({ threads }) => (
          <div className="forum-columns">
            {threads.length === 0 ? (
              <EmptyNote>{NO_THREADS}</EmptyNote>
            ) : (
              <ul className="records">
                {threads.map((thread) => (
                  <li key={thread.id} className="forum-row">
                    <ThreadRow slug={slug} thread={thread} />
                  </li>
                ))}
              </ul>
            )}
            <NewThreadForm slug={slug} />
          </div>
        )}
      </AsyncView>
    </>
  );
}

/**
 * The whole row is one link. The unread count travels in the router's location state, not in the
 * URL, and `satisfies` checks that it has the shape that `useUnreadAnswers` declares.
 * `ForumStates` and `ForumAuthorInfo` get the entire thread and pick their own fields from it.
 */
function ThreadRow({ slug, thread }: { slug: string; thread: ForumThread }) {
  const { id, title, unreadMentionCount, replyCount, lastActivityAt } = thread;
  return (
    <Link
      className="forum-row__link"
      to={forumPath(slug, id)}
      state={{ unread: unreadMentionCount } satisfies UnreadState}
    >
      <span className="forum-title">
        <span className="forum-row__title as-typed">{title}</span>
        <ForumStates {...thread} />
        {unreadMentionCount > 0 && (
          <ForumUnreadDot title={unreadMentions(unreadMentionCount, 'discussione')} />
        )}
      </span>
      <span className="xs soft">
        <ForumAuthorInfo {...thread} /> · {repliesText(replyCount)} · {formatForumDateTime(lastActivityAt)}
      </span>
    </Link>
  );
}
