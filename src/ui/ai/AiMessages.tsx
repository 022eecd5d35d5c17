import { useEffect, useRef, type ComponentProps } from 'react';
import {
  AI_MESSAGE_COUNTER_THRESHOLD,
  AI_MESSAGE_MAX_CHARS,
  type AiChatTurn,
} from '../../core/text/aiMessage';
import { TextAreaField } from '../fields/Field';
import '../../styles/ui/ai-turns.css';

/** The two parts of every dialogue with the AI: the messages so far, and the next one. */

/** Shows the messages so far, and scrolls to the newest one. */
export function AiTurns({ turns }: { turns: readonly AiChatTurn[] }) {
  const log = useRef<HTMLDivElement>(null);
  const count = turns.length;
  useEffect(() => {
    const newest = log.current?.lastElementChild;
    if (log.current && newest instanceof HTMLElement)
      log.current.scrollTop = newest.offsetTop - log.current.offsetTop;
  }, [count]);
  return (
    count > 0 && (
      <div ref={log} className="ai-turns stack small" role="log">
        {turns.map(({ role, content }, index) => (
          <p key={index}>
            <b>{role === 'user' ? 'Tu' : 'AI'}</b> {content}
          </p>
        ))}
      </div>
    )
  );
}

export const AI_REQUEST_MISSING = "Scrivi che cosa vuoi chiedere all'AI.";

type AiMessageFieldProps = ComponentProps<typeof TextAreaField> & { value: string; maxLength?: number };

/** Shows the number of characters once a message gets long. */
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
