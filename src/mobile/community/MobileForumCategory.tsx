import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { forumCategoryQuery } from '../../community/forum/forumApi';
import {
  FORUM_BODY_MAX,
  FORUM_TITLE_MAX,
  forumErrorMessage,
  forumPath,
  formatForumDate,
  NO_THREADS,
  type ForumThread,
} from '../../community/forum/forumModel';
import { useThreadOpening } from '../../community/forum/useForumWrites';
import { ForumUnreadDot } from '../../community/ForumUnreadDot';
import { hapticFeedback } from '../../core/native/haptics';
import { Link } from '../../ui/Link';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';
import { MobileBackLink } from '../MobileBackLink';

export function MobileForumCategory({ slug }: { slug: string }) {
  const read = useQuery(forumCategoryQuery(slug));
  const [isWriting, setWriting] = useState(false);
  useMobileHeader({
    title: read.data?.category.name ?? 'Forum',
    subtitle: read.data && `${read.data.threads.length} discussioni`,
    leading: <MobileBackLink to={forumPath()} label="Torna alle categorie" />,
  });
  return (
    <>
      <AsyncView query={read} loading="Caricamento…" failed={forumErrorMessage(read.error)}>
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

function ThreadRow({ slug, thread }: { slug: string; thread: ForumThread }) {
  const { id, title, pinned, unreadMentionCount, authorRestaurantName, replyCount, lastActivityAt } = thread;
  return (
    <Link className="record forum-row__link--phone" to={forumPath(slug, id)}>
      <span className="record__main">
        {pinned && <span className="state state--warning forum-row__pinned">In evidenza</span>}
        <span className="record__title forum-title">
          <span className="as-typed">{title}</span>
          {unreadMentionCount > 0 && <ForumUnreadDot />}
        </span>
        <span className="record__detail">
          {authorRestaurantName} · {replyCount} risposte · {formatForumDate(lastActivityAt)}
        </span>
      </span>
    </Link>
  );
}

function NewThreadSheet({ slug, onClose }: { slug: string; onClose: () => void }) {
  const [title, setTitle] = useState('');
  const [body, setBody] = useState('');
  const navigate = useNavigate();
  const { run, busy, error } = useThreadOpening(
    slug,
    (id) => {
      hapticFeedback('success');
      void navigate(forumPath(slug, id));
    },
    () => hapticFeedback('error'),
  );
  return (
    <MobileSheet
      open
      title="Nuova discussione"
      onClose={onClose}
      footer={
        <MobileButton
          block
          disabled={busy || !title.trim() || !body.trim()}
          onClick={() => void run({ title, body })}
        >
          {busy ? 'Pubblicazione…' : 'Pubblica'}
        </MobileButton>
      }
    >
      <TextField label="Titolo" maxLength={FORUM_TITLE_MAX} value={title} onChange={setTitle} />
      <TextAreaField
        label="Primo messaggio"
        rows={6}
        maxLength={FORUM_BODY_MAX}
        value={body}
        onChange={setBody}
      />
      <FailureLine>{error}</FailureLine>
    </MobileSheet>
  );
}
