/*
 * A controlled message field that resizes itself, sends on Enter and takes the focus when it is
 * unlocked. The text belongs to the parent: this component reports edits and hands over the
 * trimmed text, but does not clear the field after sending. While an answer is in progress or a
 * suggested answer is required, field and button are disabled.
 */
import { useEffect, useLayoutEffect, useRef, useState, type KeyboardEvent } from 'react';
import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import { useThemeVars } from '../../ui/useThemeVars';

const HEIGHT = '--chat-input-height';
const MIN_HEIGHT = 40;
const MAX_HEIGHT = 120;

interface AiChatInputProps {
  value: string;
  onChange: (text: string) => void;
  onSend: (text: string) => void;
  busy: boolean;
  /** True if only one of the suggested answers is accepted. */
  choiceOnly: boolean;
}

/** The field for messages. It grows with the text, up to a few lines. */
export function AiChatInput({ value, onChange, onSend, busy, choiceOnly }: AiChatInputProps) {
  const row = useRef<HTMLDivElement>(null);
  const area = useRef<HTMLTextAreaElement>(null);
  const [scrolls, setScrolls] = useState(false);
  const locked = busy || choiceOnly;
  const text = value.trim();

  useThemeVars(row, { [HEIGHT]: `${MIN_HEIGHT}px` });
  // A layout effect runs before the browser paints, so the member does not see the intermediate
  // height.
  useLayoutEffect(() => {
    if (!row.current || !area.current) return;
    // The old height has to go first: `scrollHeight` is not smaller than the element's own height,
    // so the field would grow but not shrink after text is deleted.
    row.current.style.setProperty(HEIGHT, 'auto');
    const height = area.current.scrollHeight;
    // A measured 20 becomes 40, 64 stays 64, and 200 becomes 120, in which case the scrolling
    // style is turned on too.
    const held = Math.min(Math.max(height, MIN_HEIGHT), MAX_HEIGHT);
    row.current.style.setProperty(HEIGHT, `${held}px`);
    setScrolls(height > MAX_HEIGHT);
  }, [value]);

  // Focus the field for the next message, unless the member is doing something else on the page.
  useEffect(() => {
    // The page body is the active element when nothing has the focus, for example after the
    // focused element has gone.
    const { activeElement } = document;
    const free = activeElement === document.body || activeElement?.closest('.assistant');
    if (!locked && free) area.current?.focus({ preventScroll: true });
  }, [locked]);

  function send(): void {
    if (text && !locked) onSend(text);
  }

  function onKeyDown(event: KeyboardEvent): void {
    // Shift+Enter keeps its normal effect and adds a line. During composition, Enter confirms the
    // characters of an input method and must not send a half-written message.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
    // Stops the line break that Enter would add, even if the text is blank and nothing is sent.
    event.preventDefault();
    send();
  }

  return (
    <div ref={row} className="assistant__write">
      <textarea
        ref={area}
        className={`input assistant__input${scrolls ? ' assistant__input--scrolls' : ''}`}
        rows={1}
        maxLength={AI_MESSAGE_MAX_CHARS}
        aria-label="Messaggio per l'assistente"
        placeholder={choiceOnly ? 'Scegli una delle risposte qui sopra' : 'Scrivi un messaggio...'}
        disabled={locked}
        value={value}
        onChange={({ target }) => onChange(target.value)}
        onKeyDown={onKeyDown}
      />
      <button
        type="button"
        className="button button--main button--icon"
        aria-label="Invia messaggio"
        disabled={locked || !text}
        onClick={send}
      >
        ➤
      </button>
    </div>
  );
}
