/*
 * Shows one forum thread with its messages, a reply box and a sheet for reporting a message. The
 * query result sets the top bar and is then handed to Discussion, which combines it with the
 * unread answers and the reports made here. Messages are plain views that call back into
 * Discussion, while the reply box and the report sheet each keep their own input and send it. A
 * locked thread has a notice in place of the reply box.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { forumThreadQuery } from '../../community/forum/forumApi';
import { ForumReasonChoice } from '../../community/forum/ForumReasonChoice';
import {
  FORUM_BODY_MAX,
  forumPath,
  formatForumDate,
  isLongThread,
  NEW_ANSWER,
  postElementId,
  postKey,
  WRITE_REPLY,
  type ForumPost,
  type ForumReportReason,
  type ForumThreadDetail,
} from '../../community/forum/forumModel';
import { ForumReportButton } from '../../community/forum/ForumReportButton';
import { useForumReply } from '../../community/forum/useForumReply';
import { useForumReports } from '../../community/forum/useForumReports';
import { useUnreadAnswers } from '../../community/forum/useUnreadAnswers';
import { useForumReport, useForumWrites } from '../../community/forum/useForumWrites';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField } from '../../ui/fields/Field';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileBackLink } from '../MobileBackLink';
import { withHaptics } from '../outcomes';

/** The top bar always stays on the screen, so its title must not fill more than a few lines. */
const TITLE_IN_BAR = 60;
/**
 * The same test decides whether the bar shortens the title and whether Discussion repeats it in
 * full, so a title that is cut is still readable on the page.
 */
const isLong = (title: string) => title.length > TITLE_IN_BAR;
/**
 * One character is kept for the ellipsis: a title of 75 characters becomes 59 plus "…", which is
 * 60, while one of exactly 60 is left as it is. trimEnd avoids a space before the ellipsis and can
 * make the result shorter.
 */
const inBar = (title: string) => (isLong(title) ? `${title.slice(0, TITLE_IN_BAR - 1).trimEnd()}…` : title);

/**
 * The address may lack a slug; forumPath then gets undefined, the same as when it is called
 * without arguments.
 */
export function MobileForumThread({ id, slug }: { id: number; slug: string | undefined }) {
  const read = useQuery(forumThreadQuery(id));
  useMobileHeader({
    title: inBar(read.data?.title ?? 'Discussione'),
    subtitle: read.data?.categoryName,
    leading: <MobileBackLink to={forumPath(slug)} label="Torna alle discussioni" />,
  });
  return (
    <AsyncView query={read} what="la discussione">
      {(thread) => <Discussion thread={thread} />}
    </AsyncView>
  );
}

/**
 * A component of its own, because its hooks need a loaded thread and hooks must not be called
 * inside AsyncView's render callback.
 */
function Discussion({ thread }: { thread: ForumThreadDetail }) {
  const reports = useForumReports();
  // Holds keys made by postKey, not posts. The same key serves as React key and as the source of
  // the element id, so the three must keep using one function.
  const unread = useUnreadAnswers(thread);
  // The ref is on the wrapper, since ReplyBox does not pass one on to its field.
  const replyField = useRef<HTMLDivElement>(null);
  // Looks up the textarea at the moment of the press. In a locked thread the wrapper is not
  // rendered, the ref is null and nothing happens.
  function goToReply(): void {
    const field = replyField.current?.querySelector('textarea');
    if (field) scrollAndFocus(field, 'center');
  }
  return (
    <>
      {isLong(thread.title) && <h2 className="forum-title--long as-typed">{thread.title}</h2>}
      {isLongThread(thread) && (
        <MobileButton variant="secondary" onClick={goToReply}>
          {WRITE_REPLY}
        </MobileButton>
      )}
      {thread.posts.map((post) => (
        <Message
          key={postKey(post)}
          post={post}
          isNew={unread.includes(postKey(post))}
          isReported={reports.isReported(post)}
          onReport={() => reports.begin(post)}
        />
      ))}
      {thread.locked ? (
        <p className="notice notice--muted">Discussione chiusa: non accetta nuove risposte.</p>
      ) : (
        <div ref={replyField}>
          <ReplyBox threadId={thread.id} />
        </div>
      )}
      {reports.dialog && <ReportSheet {...reports.dialog} />}
    </>
  );
}

/**
 * Discussion works out both flags by comparing the post with its lists, so a message holds no
 * state and changes when those lists do.
 */
interface MessageProps {
  post: ForumPost;
  isNew: boolean;
  isReported: boolean;
  onReport: () => void;
}

/**
 * The opening post is drawn by the same component and differs only in its class. The report button
 * is left out for the venue's own messages.
 */
function Message({ post, isNew, isReported, onReport }: MessageProps) {
  const { openingPost, authorRestaurantName, createdAt, replyToAuthorRestaurantName, body } = post;
  return (
    <article
      id={postElementId(postKey(post))}
      className={`card forum-post${openingPost ? ' forum-post--opening' : ''}`}
    >
      {isNew && <span className="state state--success forum-post__new">{NEW_ANSWER}</span>}
      <header className="forum-post__foot">
        <strong className="forum-post__author as-typed">{authorRestaurantName}</strong>
        <time className="forum-post__date xs soft" dateTime={createdAt}>
          {formatForumDate(createdAt)}
        </time>
      </header>
      {replyToAuthorRestaurantName && (
        <p className="forum-quote as-typed">In risposta a {replyToAuthorRestaurantName}</p>
      )}
      <p className="forum-post__body as-typed">{body}</p>
      {!post.ownedByCurrentRestaurant && (
        <footer className="forum-post__foot">
          <ForumReportButton isReported={isReported} onReport={onReport} />
        </footer>
      )}
    </article>
  );
}

function ReplyBox({ threadId }: { threadId: number }) {
  // `problem` concerns the text and is shown at the field, while `error` has its own line above
  // the button. The field is disabled while busy, so the text cannot change during sending.
  const { text, setText, problem, send, busy, error } = useForumReply(threadId, useForumWrites(threadId));
  return (
    <section className="card">
      <TextAreaField
        label="Rispondi"
        placeholder="Scrivi la tua risposta…"
        rows={4}
        maxLength={FORUM_BODY_MAX}
        error={problem}
        disabled={busy}
        value={text}
        onChange={setText}
      />
      <FailureLine>{error}</FailureLine>
      <MobileButton block disabled={busy} onClick={() => withHaptics(send())}>
        {busy ? 'Invio…' : 'Pubblica risposta'}
      </MobileButton>
    </section>
  );
}

interface ReportSheetProps {
  postId: number;
  onReported: () => void;
  onClose: () => void;
}

/**
 * Mounted only while a report is open, and its props are exactly the fields of `reports.dialog`,
 * which Discussion spreads into it. A field renamed there must be renamed here too.
 */
function ReportSheet({ postId, onReported, onClose }: ReportSheetProps) {
  // A reason is chosen from the start, so the send button needs no check for a missing one.
  const [reason, setReason] = useState<ForumReportReason>('Spam');
  // The callback first tells Discussion's reports about the message and then closes the sheet, so
  // the message can be marked as reported without the member doing anything more.
  const { run, busy, error } = useForumReport(postId, () => {
    onReported();
    onClose();
  });
  return (
    <MobileSheet
      open
      title="Segnala messaggio"
      busy={busy}
      onClose={onClose}
      footer={
        <MobileButton block variant="danger" disabled={busy} onClick={() => withHaptics(run(reason))}>
          {busy ? 'Invio…' : 'Invia segnalazione'}
        </MobileButton>
      }
    >
      <ForumReasonChoice reason={reason} onChange={setReason} />
      <FailureLine>{error}</FailureLine>
    </MobileSheet>
  );
}
