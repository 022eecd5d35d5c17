import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { forumThreadQuery } from '../../community/forum/forumApi';
import { ForumReasonChoice } from '../../community/forum/ForumReasonChoice';
import {
  FORUM_BODY_MAX,
  forumErrorMessage,
  forumPath,
  formatForumDate,
  postKey,
  REPORTED,
  type ForumPost,
  type ForumReportReason,
  type ForumThreadDetail,
} from '../../community/forum/forumModel';
import { useForumReport, useForumWrites } from '../../community/forum/useForumWrites';
import { hapticFeedback } from '../../core/native/haptics';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField } from '../../ui/fields/Field';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileBackLink } from '../MobileBackLink';

/** The top bar stays on the screen, so it holds no more than a few lines. */
const TITLE_IN_BAR = 60;
const isLong = (title: string) => title.length > TITLE_IN_BAR;
const inBar = (title: string) => (isLong(title) ? `${title.slice(0, TITLE_IN_BAR - 1).trimEnd()}…` : title);

const FELT = { onDone: () => void hapticFeedback('success'), onFailed: () => void hapticFeedback('error') };

export function MobileForumThread({ id, slug }: { id: number; slug: string | undefined }) {
  const read = useQuery(forumThreadQuery(id));
  useMobileHeader({
    title: inBar(read.data?.title ?? 'Discussione'),
    subtitle: read.data?.categoryName,
    leading: <MobileBackLink to={forumPath(slug)} label="Torna alle discussioni" />,
  });
  return (
    <AsyncView query={read} loading="Caricamento…" failed={forumErrorMessage(read.error)}>
      {(thread) => <Discussion thread={thread} />}
    </AsyncView>
  );
}

function Discussion({ thread }: { thread: ForumThreadDetail }) {
  const [reporting, setReporting] = useState<ForumPost>();
  const [reported, setReported] = useState<string[]>([]);
  return (
    <>
      {isLong(thread.title) && <h2 className="forum-title--long as-typed">{thread.title}</h2>}
      {thread.posts.map((post) => (
        <Message
          key={postKey(post)}
          post={post}
          isReported={reported.includes(postKey(post))}
          onReport={() => setReporting(post)}
        />
      ))}
      {thread.locked ? (
        <p className="notice notice--muted">Discussione chiusa: non accetta nuove risposte.</p>
      ) : (
        <ReplyBox threadId={thread.id} />
      )}
      {reporting && (
        <ReportSheet
          postId={reporting.id}
          onReported={() => setReported((keys) => [...keys, postKey(reporting)])}
          onClose={() => setReporting(undefined)}
        />
      )}
    </>
  );
}

interface MessageProps {
  post: ForumPost;
  isReported: boolean;
  onReport: () => void;
}

function Message({ post, isReported, onReport }: MessageProps) {
  const { openingPost, authorRestaurantName, createdAt, replyToAuthorRestaurantName, body } = post;
  return (
    <article className={`card forum-post${openingPost ? ' forum-post--opening' : ''}`}>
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
          {isReported ? (
            <em className="forum-post__author small soft">{REPORTED}</em>
          ) : (
            <button
              type="button"
              className="button button--quiet button--small forum-post__report"
              onClick={onReport}
            >
              ⚑ Segnala
            </button>
          )}
        </footer>
      )}
    </article>
  );
}

function ReplyBox({ threadId }: { threadId: number }) {
  const [text, setText] = useState('');
  const writes = useForumWrites(threadId);
  const send = () =>
    writes.reply(text, undefined, {
      ...FELT,
      onDone() {
        FELT.onDone();
        setText('');
      },
    });
  return (
    <section className="card">
      <TextAreaField
        label="Rispondi"
        placeholder="Scrivi la tua risposta…"
        rows={4}
        maxLength={FORUM_BODY_MAX}
        value={text}
        onChange={setText}
      />
      <FailureLine>{writes.errorAt('reply')}</FailureLine>
      <MobileButton block disabled={writes.busy || !text.trim()} onClick={() => void send()}>
        {writes.busy ? 'Invio…' : 'Pubblica risposta'}
      </MobileButton>
    </section>
  );
}

interface ReportSheetProps {
  postId: number;
  onReported: () => void;
  onClose: () => void;
}

function ReportSheet({ postId, onReported, onClose }: ReportSheetProps) {
  const [reason, setReason] = useState<ForumReportReason>('Spam');
  const { run, busy, error } = useForumReport(postId, {
    ...FELT,
    onDone() {
      FELT.onDone();
      onReported();
      onClose();
    },
  });
  return (
    <MobileSheet
      open
      title="Segnala messaggio"
      onClose={onClose}
      footer={
        <MobileButton block variant="danger" disabled={busy} onClick={() => void run(reason)}>
          {busy ? 'Invio…' : 'Invia segnalazione'}
        </MobileButton>
      }
    >
      <ForumReasonChoice reason={reason} onChange={setReason} />
      <FailureLine>{error}</FailureLine>
    </MobileSheet>
  );
}
