import type { ComponentProps } from 'react';
import {
  AI_MESSAGE_COUNTER_THRESHOLD,
  AI_MESSAGE_MAX_CHARS,
  type AiChatTurn,
} from '../../core/text/aiMessage';
import { TextAreaField } from '../fields/Field';

/** The two halves of every dialogue with the AI: what was said, and what is being written. */

export const AiTurns = ({ turns }: { turns: readonly AiChatTurn[] }) =>
  turns.map(({ role, content }, index) => (
    <p key={index}>
      <b>{role === 'user' ? 'Tu' : 'AI'}</b> {content}
    </p>
  ));

type AiMessageFieldProps = ComponentProps<typeof TextAreaField> & { value: string; maxLength?: number };

/** A long message is counted while it is written. */
export function AiMessageField({ maxLength = AI_MESSAGE_MAX_CHARS, ...field }: AiMessageFieldProps) {
  const { length } = field.value;
  return (
    <>
      <TextAreaField {...field} maxLength={maxLength} />
      {length > AI_MESSAGE_COUNTER_THRESHOLD && (
        <p className="help" aria-live="polite">
          {length} / {maxLength} caratteri
          {length >= maxLength && ' — limite raggiunto, accorcia il testo.'}
        </p>
      )}
    </>
  );
}
