import { useState } from 'react';
import { useNavigate } from 'react-router';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { FORUM_BODY_MAX, FORUM_TITLE_MAX, forumPath } from './forumModel';
import { useThreadOpening } from './useForumWrites';

export function NewThreadForm({ slug }: { slug: string }) {
  const [title, setTitle] = useState('');
  const [body, setBody] = useState('');
  const navigate = useNavigate();
  const { run, busy, error } = useThreadOpening(slug, (id) => void navigate(forumPath(slug, id)));
  return (
    <Form className="card" onSubmit={() => title.trim() && body.trim() && run({ title, body })}>
      <h2>Nuova discussione</h2>
      <input
        className="input"
        aria-label="Titolo"
        placeholder="Titolo"
        required
        maxLength={FORUM_TITLE_MAX}
        value={title}
        onChange={({ target }) => setTitle(target.value)}
      />
      <textarea
        className="input"
        aria-label="Primo messaggio"
        placeholder="Primo messaggio…"
        required
        rows={6}
        maxLength={FORUM_BODY_MAX}
        value={body}
        onChange={({ target }) => setBody(target.value)}
      />
      <FailureLine>{error}</FailureLine>
      <button type="submit" className="button button--main" disabled={busy}>
        {busy ? 'Pubblicazione…' : 'Pubblica discussione'}
      </button>
    </Form>
  );
}
