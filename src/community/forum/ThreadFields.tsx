/*
 * Shows the title and message fields shared by the forms for a new and an existing discussion, and
 * leaves the text and its checks to them.
 */
import { TextAreaField, TextField } from '../../ui/fields/Field';
import type { ThreadText } from './forumApi';
import { FORUM_BODY_MAX, FORUM_TITLE_MAX } from './forumModel';

interface ThreadFieldsProps {
  text: ThreadText;
  /**
   * Gets only the field that changed, such as `{ title }`, so the caller must merge it into the
   * rest of the text.
   */
  change: (typed: Partial<ThreadText>) => void;
  errors: { title?: string; body?: string };
  /**
   * The default suits a new discussion. The edit form passes its own label.
   */
  bodyLabel?: string;
  busy: boolean;
}

export const ThreadFields = ({
  text,
  change,
  errors,
  bodyLabel = 'Primo messaggio',
  busy,
}: ThreadFieldsProps) => (
  <>
    <TextField
      label="Titolo"
      aria-required
      maxLength={FORUM_TITLE_MAX}
      error={errors.title}
      disabled={busy}
      value={text.title}
      onChange={(title) => change({ title })}
    />
    <TextAreaField
      label={bodyLabel}
      aria-required
      rows={6}
      maxLength={FORUM_BODY_MAX}
      error={errors.body}
      disabled={busy}
      value={text.body}
      onChange={(body) => change({ body })}
    />
  </>
);
