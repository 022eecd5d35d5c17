/*
 * Shows the form that opens a discussion in the category `slug`, with its text, checks and sending
 * all coming from `useNewThread`.
 */
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { ThreadFields } from './ThreadFields';
import { useNewThread } from './useNewThread';

export function NewThreadForm({ slug }: { slug: string }) {
  const { text, change, errors, publish, busy, error } = useNewThread(slug);
  // The fields and the button are disabled while busy, so the text can't change while it is being
  // sent.
  return (
    <Form className="card" onSubmit={publish}>
      <h2>Nuova discussione</h2>
      <ThreadFields text={text} change={change} errors={errors} busy={busy} />
      <FailureLine>{error}</FailureLine>
      <button type="submit" className="button button--main" disabled={busy}>
        {busy ? 'Pubblicazione…' : 'Pubblica discussione'}
      </button>
    </Form>
  );
}
