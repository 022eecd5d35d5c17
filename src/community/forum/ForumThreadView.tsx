import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { scrollSoftly } from '../../ui/scrollAndFocus';
import { forumThreadQuery } from './forumApi';
import { ForumMessage } from './ForumMessage';
import {
  FORUM_LOADING,
  forumErrorMessage,
  forumPath,
  OPENING_KEY,
  postKey,
  type ForumPost,
  type ForumThreadDetail,
} from './forumModel';
import { ForumReplyBox } from './ForumReplyBox';
import { ForumReportDialog } from './ForumReportDialog';
import { ForumThreadHeader } from './ForumThreadHeader';
import { ForumTrail } from './ForumTrail';
import { useForumWrites } from './useForumWrites';

export function ForumThreadView({ id, slug }: { id: number; slug: string }) {
  const read = useQuery(forumThreadQuery(id));
  return (
    <>
      <ForumTrail>
        <Link to={forumPath(read.data?.categorySlug ?? slug)}>
          {read.data?.categoryName ?? 'Discussioni'}
        </Link>
      </ForumTrail>
      {!read.data && <AdminPageHeader title="Discussione" marginBottom={20} />}
      <AsyncView query={read} loading={FORUM_LOADING} failed={forumErrorMessage(read.error)}>
        {(thread) => <Discussion thread={thread} />}
      </AsyncView>
    </>
  );
}

function Discussion({ thread }: { thread: ForumThreadDetail }) {
  const writes = useForumWrites(thread.id);
  /** What is being changed: the key of a reply, or that of the first message for the whole discussion. */
  const [edited, setEditing] = useState<string>();
  const [answered, setAnswered] = useState<ForumPost>();
  const [reporting, setReporting] = useState<ForumPost>();
  const [reported, setReported] = useState<string[]>([]);
  // A colleague may have deleted it meanwhile: its form has gone, and must not go on holding up the others.
  const isThere = edited === OPENING_KEY || thread.posts.some((post) => postKey(post) === edited);
  const editing = isThere ? edited : undefined;
  const replyBox = useRef<HTMLDivElement>(null);

  return (
    <div className="stack forum-thread">
      <ForumThreadHeader thread={thread} writes={writes} editing={editing} onEdit={setEditing} />
      {thread.posts.map((post) => (
        <ForumMessage
          key={postKey(post)}
          post={post}
          threadId={thread.id}
          writes={writes}
          editing={editing}
          onEdit={setEditing}
          isReported={reported.includes(postKey(post))}
          onReport={() => setReporting(post)}
          onReply={
            thread.locked
              ? undefined
              : () => {
                  setAnswered(post);
                  // The quote makes the box taller first.
                  requestAnimationFrame(() => replyBox.current && scrollSoftly(replyBox.current, 'nearest'));
                }
          }
        />
      ))}
      {!thread.locked && (
        <div ref={replyBox}>
          <ForumReplyBox writes={writes} answered={answered} onAnswer={setAnswered} />
        </div>
      )}
      {reporting && (
        <ForumReportDialog
          postId={reporting.id}
          onReported={() => setReported((keys) => [...keys, postKey(reporting)])}
          onClose={() => setReporting(undefined)}
        />
      )}
    </div>
  );
}
