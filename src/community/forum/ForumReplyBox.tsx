/*
 * Renders the form for a reply to a discussion, optionally aimed at one of its messages. The text,
 * its validation and the sending come from `useForumReply`, while the parent holds the chosen
 * message. On submit, that message is turned into the link that is sent along, and `onAnswerNone`
 * is passed on with it.
 */
import { useId } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import type { Answered } from './forumApi';
import { buildQuotePreview, FORUM_BODY_MAX, type ForumPost } from './forumModel';
import { useForumReply } from './useForumReply';
import type { ForumWrites } from './useForumWrites';

interface ForumReplyBoxProps {
  threadId: number;
  writes: ForumWrites;
  /** The message that is being replied to, or "gone" if it was deleted in the meantime. */
  answered: ForumPost | 'gone' | undefined;
  /**
   * Clears the parent's choice of message. The "Rimuovi" button calls it directly.
   */
  onAnswerNone: () => void;
}

/**
 * The opening post is marked with a flag instead of an id. A reply to the message with id 7 gives
 * `{ replyToPostId: 7 }`.
 */
const linkTo = ({ openingPost, id }: ForumPost): Answered =>
  openingPost ? { mentionsOpeningPost: true } : { replyToPostId: id };

/** Keeps its own text, so that typing doesn't re-render a discussion with hundreds of messages. */
export function ForumReplyBox({ threadId, writes, answered, onAnswerNone }: ForumReplyBoxProps) {
  const reply = useForumReply(threadId, writes);
  // A deleted target counts as no target: the reply can still be sent, just without a link, and
  // the form explains why the quote is gone.
  const post = answered === 'gone' ? undefined : answered;
  // Ties the error text to the text area through `aria-describedby`, so that screen readers
  // announce them together.
  const problemId = useId();
  const author = post?.authorRestaurantName ?? '';

  return (
    <Form className="card" onSubmit={() => reply.send(post && linkTo(post), onAnswerNone)}>
      <h2>Rispondi</h2>
      {post && (
        <div className="forum-quote forum-quote--target as-typed">
          <span>In risposta a {author}</span>
          <button type="button" className="button button--quiet button--small" onClick={onAnswerNone}>
            Rimuovi
          </button>
          <span className="forum-quote__text">«{buildQuotePreview(post.body)}»</span>
        </div>
      )}
      {answered === 'gone' && (
        <p className="help">
          Il messaggio a cui rispondevi è stato eliminato: la tua risposta esce senza citarlo.
        </p>
      )}
      <textarea
        className="input"
        aria-label="La tua risposta"
        placeholder={
          post
            ? `Rispondi a ${author}…`
            : 'Scrivi la tua risposta (puoi menzionare un messaggio con Rispondi)…'
        }
        aria-required
        aria-invalid={reply.problem ? true : undefined}
        aria-describedby={problemId}
        rows={4}
        maxLength={FORUM_BODY_MAX}
        disabled={reply.busy}
        value={reply.text}
        onChange={({ target }) => reply.setText(target.value)}
      />
      <FieldError id={problemId}>{reply.problem}</FieldError>
      <FailureLine>{reply.error}</FailureLine>
      <button type="submit" className="button button--main forum-send" disabled={reply.busy}>
        {reply.busy ? 'Invio…' : 'Pubblica risposta'}
      </button>
    </Form>
  );
}
