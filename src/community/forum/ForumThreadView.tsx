/*
 * Loads a discussion and lays out its header, messages, reply box and report dialog.
 * `ForumThreadView` handles the loading, and `Discussion` holds the state that the parts share:
 * which message is being edited, which one is being answered, and the running change. Messages are
 * remembered by key and looked up in the current `posts`, so a refresh brings in their latest
 * version and a deleted one is noticed.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef } from 'react';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { scrollAndFocus, scrollSoftly } from '../../ui/scrollAndFocus';
import { useSessionState } from '../../ui/forms/useSessionState';
import { forumThreadQuery } from './forumApi';
import { ForumMessage } from './ForumMessage';
import {
  FORUM_LOADING,
  forumPath,
  isLongThread,
  OPENING_KEY,
  postKey,
  type ForumPost,
  type ForumThreadDetail,
} from './forumModel';
import { ForumReplyBox } from './ForumReplyBox';
import { ForumReportDialog } from './ForumReportDialog';
import { ForumThreadHeader } from './ForumThreadHeader';
import { ForumTrail } from './ForumTrail';
import { useForumReports } from './useForumReports';
import { useForumWrites } from './useForumWrites';
import { useUnreadAnswers } from './useUnreadAnswers';

export function ForumThreadView({ id, slug }: { id: number; slug: string }) {
  // Until the data arrives, the breadcrumb relies on the `slug` passed in. After that, the
  // discussion's own category replaces it.
  const read = useQuery(forumThreadQuery(id));
  return (
    <>
      <ForumTrail>
        <Link to={forumPath(read.data?.categorySlug ?? slug)}>
          {read.data?.categoryName ?? 'Discussioni'}
        </Link>
      </ForumTrail>
      {!read.data && <AdminPageHeader title="Discussione" marginBottom={20} />}
      <AsyncView query={read} what="la discussione" loading={FORUM_LOADING}>
        {(thread) => <Discussion thread={thread} />}
      </AsyncView>
    </>
  );
}

function Discussion({ thread }: { thread: ForumThreadDetail }) {
  const { id, posts, locked } = thread;
  // Call this once and hand the result down. The busy state and the place of the error live in it,
  // so a second call wouldn't know about a change that is already running.
  const writes = useForumWrites(id);
  /** The key of the message that is being edited. The first message's key stands for the whole discussion. */
  const [edited, setEdited] = useSessionState(`forum.edited.${id}`, '');
  // An empty key means that the reply refers to no message. If the key no longer matches a
  // message, the reply box gets 'gone' instead.
  const [answeredKey, setAnsweredKey] = useSessionState(`forum.answered.${id}`, '');
  const reports = useForumReports();
  const unread = useUnreadAnswers(thread);
  const replyBox = useRef<HTMLDivElement>(null);
  // Finds nothing for an empty key, because `postKey` never returns one.
  const find = (key: string) => posts.find((post) => postKey(post) === key);
  // Ignore a message that a colleague has deleted: its form is gone, but all others would stay locked.
  const editing = edited === OPENING_KEY || find(edited) ? edited || undefined : undefined;
  // Calling it without a key, or with undefined, stores an empty string, which ends the editing.
  const edit = (key = '') => setEdited(() => key);

  function answer(post: ForumPost): void {
    setAnsweredKey(() => postKey(post));
    // Wait until the quote is rendered, because it makes the box taller.
    requestAnimationFrame(() => replyBox.current && scrollSoftly(replyBox.current, 'nearest'));
  }
  // Does nothing if the reply box isn't on the page, as in a locked discussion. The header gets
  // this function only for an unlocked discussion with more than five messages.
  function goToReply(): void {
    const field = replyBox.current?.querySelector('textarea');
    if (field) scrollAndFocus(field, 'center');
  }

  return (
    <div className="stack forum-thread">
      <ForumThreadHeader
        thread={thread}
        writes={writes}
        editing={editing}
        onEdit={edit}
        onReply={isLongThread(thread) ? goToReply : undefined}
      />
      {posts.map((post) => (
        <ForumMessage
          key={postKey(post)}
          post={post}
          threadId={id}
          writes={writes}
          editing={editing}
          onEdit={edit}
          isNew={unread.includes(postKey(post))}
          isReported={reports.isReported(post)}
          onReport={() => reports.begin(post)}
          onReply={locked ? undefined : () => answer(post)}
        />
      ))}
      {!locked && (
        <div ref={replyBox}>
          <ForumReplyBox
            threadId={id}
            writes={writes}
            answered={answeredKey ? (find(answeredKey) ?? 'gone') : undefined}
            onAnswerNone={() => setAnsweredKey(() => '')}
          />
        </div>
      )}
      {reports.dialog && <ForumReportDialog {...reports.dialog} />}
    </div>
  );
}
