import { useState } from 'react';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import type { Answered } from './forumApi';
import { buildQuotePreview, FORUM_BODY_MAX, type ForumPost } from './forumModel';
import type { ForumWrites } from './useForumWrites';

interface ForumReplyBoxProps {
  writes: ForumWrites;
  /** The message that the reply answers, if it answers one. */
  answered: ForumPost | undefined;
  onAnswer: (post: ForumPost | undefined) => void;
}

const linkTo = ({ openingPost, id }: ForumPost): Answered =>
  openingPost ? { mentionsOpeningPost: true } : { replyToPostId: id };

/** It holds its text itself: a discussion of hundreds of messages isn't drawn again with each letter. */
export function ForumReplyBox({ writes, answered, onAnswer }: ForumReplyBoxProps) {
  const [text, setText] = useState('');
  const author = answered?.authorRestaurantName ?? '';

  function send(): void {
    if (!text.trim()) return;
    void writes.reply(text, answered && linkTo(answered), {
      onDone() {
        setText('');
        onAnswer(undefined);
      },
    });
  }

  return (
    <Form className="card" onSubmit={send}>
      <h2>Rispondi</h2>
      {answered && (
        <div className="forum-quote forum-quote--target as-typed">
          <span>In risposta a {author}</span>
          <button
            type="button"
            className="button button--quiet button--small"
            onClick={() => onAnswer(undefined)}
          >
            Rimuovi
          </button>
          <span className="forum-quote__text">«{buildQuotePreview(answered.body)}»</span>
        </div>
      )}
      <textarea
        className="input"
        aria-label="La tua risposta"
        placeholder={
          answered
            ? `Rispondi a ${author}…`
            : 'Scrivi la tua risposta (puoi menzionare un messaggio con Rispondi)…'
        }
        required
        rows={4}
        maxLength={FORUM_BODY_MAX}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <FailureLine>{writes.errorAt('reply')}</FailureLine>
      <button type="submit" className="button button--main forum-send" disabled={writes.busy}>
        {writes.busy ? 'Invio…' : 'Pubblica risposta'}
      </button>
    </Form>
  );
}
