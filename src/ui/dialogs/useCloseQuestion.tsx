import { useEffect, useRef, useState, type SyntheticEvent } from 'react';
import CloseQuestion from './CloseQuestion';

type Field = HTMLInputElement;

/** What can be typed again in a moment needs no question: a search, a password. */
const TEXT = /^(text|email|tel|url|number)/;

/** The fields that were typed in, for each open dialog, the topmost last. */
export const typedInDialogs: Set<Field>[] = [];

/** Fields that a write has taken. One that has left the screen since, with its part of the dialog, is saved. */
const sent = new WeakSet<Field>();

export const hasText = (fields: Set<Field>) =>
  [...fields].some((field) => field.value !== '' && (field.isConnected || !sent.has(field)));

/** For a write that has worked while its dialog was open. */
export const noteSentText = () => typedInDialogs.at(-1)?.forEach((field) => sent.add(field));

/**
 * Escape, a step back, the cross and a tap outside ask first when something was typed into the dialog: use `close` for
 * them. The form's own "Annulla" and a save that has worked call `onClose` themselves, and need no question.
 */
export function useCloseQuestion(onClose: (() => void) | undefined, keepsText?: boolean) {
  const [typed] = useState(() => new Set<Field>());
  const [isAsking, setIsAsking] = useState(false);
  const last = useRef<Field>(undefined);
  useEffect(() => {
    typedInDialogs.push(typed);
    return () => void typedInDialogs.splice(typedInDialogs.indexOf(typed), 1);
  }, [typed]);

  function goOn(): void {
    setIsAsking(false);
    last.current?.focus();
  }

  return {
    question: isAsking && <CloseQuestion onContinue={goOn} onClose={onClose} />,
    close(): void {
      if (isAsking) goOn();
      // A field that was emptied again, as after a message was sent, holds nothing to lose.
      else if (hasText(typed)) setIsAsking(true);
      else onClose?.();
    },
    /** For the dialog's element. */
    onInput({ target }: SyntheticEvent): void {
      const field = target as Field;
      if (keepsText || (!TEXT.test(field.type) && !field.isContentEditable)) return;
      typed.add(field);
      sent.delete(field);
      last.current = field;
    },
  };
}
