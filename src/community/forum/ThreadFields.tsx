import { TextAreaField, TextField } from '../../ui/fields/Field';
import type { ThreadText } from './forumApi';
import { FORUM_BODY_MAX, FORUM_TITLE_MAX } from './forumModel';

interface ThreadFieldsProps {
  text: ThreadText;
  change: (typed: Partial<ThreadText>) => void;
  bodyLabel?: string;
}

/** A discussion's title and its first message. */
export const ThreadFields = ({ text, change, bodyLabel = 'Primo messaggio' }: ThreadFieldsProps) => (
  <>
    <TextField
      label="Titolo"
      required
      maxLength={FORUM_TITLE_MAX}
      value={text.title}
      onChange={(title) => change({ title })}
    />
    <TextAreaField
      label={bodyLabel}
      required
      rows={6}
      maxLength={FORUM_BODY_MAX}
      value={text.body}
      onChange={(body) => change({ body })}
    />
  </>
);
