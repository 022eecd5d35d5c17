/*
 * Renders one message of a discussion, with the quote it answers, its actions and, while a reply
 * is being edited, a form in place of its text. The parent decides which message is being edited,
 * and passes that message's key to all of them. Deleting and saving go through the shared `writes`
 * under the message's key, so that a failure appears at the message it belongs to. Each write also
 * brings a test on the thread query, which tells from the discussion itself whether the write went
 * through.
 */
import { focusFirstField } from '../../ui/focusFirstField';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextAreaField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { scrollSoftly } from '../../ui/scrollAndFocus';
import { deleteForumPost, editForumPost, forumThreadQuery } from './forumApi';
import { ForumAuthorInfo } from './ForumAuthorInfo';
import { ForumEditButtons } from './ForumEditButtons';
import { ForumReportButton } from './ForumReportButton';
import {
  answeredKey,
  FORUM_BODY_MAX,
  MESSAGE_MISSING,
  formatForumDateTime,
  NEW_ANSWER,
  postElementId,
  postKey,
  type ForumPost,
} from './forumModel';
import type { ForumWrites } from './useForumWrites';

interface ForumMessageProps {
  post: ForumPost;
  threadId: number;
  writes: ForumWrites;
  /** The key of the message that is being edited, which may be a different one. */
  editing: string | undefined;
  /**
   * Takes a message's key to start editing it, and undefined to stop.
   */
  onEdit: (key: string | undefined) => void;
  /** True if this is an unread reply to the venue. */
  isNew: boolean;
  isReported: boolean;
  onReport: () => void;
  /** Undefined if the discussion is closed. */
  onReply?: () => void;
}

export function ForumMessage(props: ForumMessageProps) {
  const { post, threadId, writes, editing, onEdit, isNew } = props;
  const key = postKey(post);
  // While a reply is open, `PostForm` replaces its text and shows the write errors itself, so the
  // error line here stays empty. An open opening post shows neither text nor form here. The
  // actions of all messages disappear while any one is being edited, so that no second edit or
  // deletion can start.
  const isOpen = editing === key;
  return (
    <article
      id={postElementId(key)}
      className={`card forum-post${post.openingPost ? ' forum-post--opening' : ''}`}
    >
      {isNew && <span className="state state--success forum-post__new">{NEW_ANSWER}</span>}
      <AnsweredLink post={post} />
      <ForumAuthorInfo {...post} />
      {isOpen && !post.openingPost && (
        <PostForm post={post} threadId={threadId} writes={writes} onClose={() => onEdit(undefined)} />
      )}
      {!isOpen && <p className="forum-post__body as-typed">{post.body}</p>}
      <FailureLine>{!isOpen && writes.errorAt(key)}</FailureLine>
      <footer className="forum-post__foot">
        {editing === undefined && <Actions {...props} />}
        <time className="forum-post__date xs soft" dateTime={post.createdAt}>
          {formatForumDateTime(post.createdAt)}
        </time>
      </footer>
    </article>
  );
}

function AnsweredLink({ post }: { post: ForumPost }) {
  const { replyToAuthorRestaurantName: author, replyToBodyPreview: preview } = post;
  // Either part is enough for a quote. With only a preview, the author becomes "un messaggio".
  if (!author && !preview) return null;
  function show(): void {
    const answered = document.getElementById(postElementId(answeredKey(post)));
    // The answered message may not be on the page, and then the click does nothing.
    if (answered) scrollSoftly(answered, 'center');
  }
  return (
    <button type="button" className="forum-quote as-typed" onClick={show}>
      In risposta a {author || 'un messaggio'}
      {preview && <span className="forum-quote__text">«{preview}»</span>}
    </button>
  );
}

/**
 * A venue can edit and delete its own replies, and report the messages of others. Its own opening
 * post offers neither here. `onReply` is independent of who wrote the message.
 */
function Actions({ post, threadId, writes, onEdit, isReported, onReport, onReply }: ForumMessageProps) {
  const confirm = useConfirm();
  const key = postKey(post);
  // The deletion counts as done once the thread has no message with this key. The request itself
  // uses the plain post id, not the key.
  const remove = () =>
    writes.write({
      at: key,
      send: () => deleteForumPost(post.id),
      isDone: confirmedBy(
        forumThreadQuery(threadId),
        ({ posts }) => !posts.some((other) => postKey(other) === key),
      ),
    });
  return (
    <>
      {onReply && (
        <button type="button" className="button button--quiet button--small" onClick={onReply}>
          Rispondi
        </button>
      )}
      {post.ownedByCurrentRestaurant && !post.openingPost && (
        <>
          <button
            type="button"
            className="button button--quiet button--small"
            disabled={writes.busy}
            onClick={() => onEdit(key)}
          >
            Modifica
          </button>
          <button
            type="button"
            className="button button--quiet button--small button--danger"
            disabled={writes.busy}
            onClick={() =>
              confirm({ title: 'Eliminare questa risposta?', confirm: 'Elimina risposta' }, remove)
            }
          >
            Elimina
          </button>
        </>
      )}
      {!post.ownedByCurrentRestaurant && <ForumReportButton isReported={isReported} onReport={onReport} />}
    </>
  );
}

interface PostFormProps extends Pick<ForumMessageProps, 'post' | 'threadId' | 'writes'> {
  onClose: () => void;
}

/**
 * Without `body`, nothing has been typed yet. That differs from an empty `body`, which means that
 * the user has cleared the field.
 */
const NOT_TYPED: { body?: string } = {};

function PostForm({ post, threadId, writes, onClose }: PostFormProps) {
  const key = postKey(post);
  // The thread and the message are both part of the storage key, so each message keeps a draft of
  // its own.
  const [typed, setTyped] = useSessionState(`forum.edit.${threadId}.${key}`, NOT_TYPED);
  // Uses `??` and not `||`, because a cleared field must stay empty instead of jumping back to the
  // saved text.
  const body = typed.body ?? post.body;
  // Runs on cancelling and after a successful save, and discards the draft. A failed save doesn't
  // come here, so the typed text survives it.
  function close(): void {
    setTyped(() => NOT_TYPED);
    onClose();
  }
  const { errors, check } = useFieldErrors({ body: !body.trim() && MESSAGE_MISSING });
  // Nothing is sent if the text is blank. The text goes out as typed, but the test compares it
  // with the trimmed version: after sending " Ciao ", it looks for "Ciao" in the thread.
  const save = () =>
    check() &&
    writes.write({
      at: key,
      send: () => editForumPost(post.id, body),
      isDone: confirmedBy(forumThreadQuery(threadId), ({ posts }) =>
        posts.some((other) => postKey(other) === key && other.body === body.trim()),
      ),
      onDone: close,
    });
  return (
    <Form ref={focusFirstField} className="stack" onSubmit={save}>
      <TextAreaField
        label="Messaggio"
        aria-required
        rows={5}
        maxLength={FORUM_BODY_MAX}
        error={errors.body}
        disabled={writes.busy}
        value={body}
        onChange={(text) => setTyped(() => ({ body: text }))}
      />
      <FailureLine>{writes.errorAt(key)}</FailureLine>
      <ForumEditButtons busy={writes.busy} onCancel={close} />
    </Form>
  );
}
