import { useEffect, useRef, useState, type SyntheticEvent } from 'react';
import CloseQuestion from './CloseQuestion';

type Field = HTMLInputElement;

/** What can be typed again in a moment needs no question: a search, a password. */
const TEXT = /^(text|email|tel|url|number)/;

/** The fields that were typed in, and whether a write has taken them since. */
type Typed = Map<Field, boolean>;

/** For each open dialog, the topmost last. */
export const typedInDialogs = new Set<Typed>();

/** Whether closing would lose a text. A field that was sent, and has left the screen since, is saved. */
export const hasText = (typed: Typed) =>
  [...typed].some(([field, isSent]) => field.value !== '' && (field.isConnected || !isSent));

/** For a write that has worked while its dialog was open. */
export const noteSentText = () =>
  typedInDialogs.forEach((typed) => typed.forEach((_, field) => typed.set(field, true)));

/**
 * Escape, a step back, the cross and a tap outside ask first when something was typed into the dialog: use `close` for
 * them. The form's own "Annulla" and a save that has worked call `onClose` themselves, and need no question.
 */
export function useCloseQuestion(onClose: (() => void) | undefined, keepsText?: boolean) {
  const [typed] = useState((): Typed => new Map());
  const [isAsking, setIsAsking] = useState(false);
  const last = useRef<Field>(undefined);
  useEffect(() => {
    typedInDialogs.add(typed);
    return () => void typedInDialogs.delete(typed);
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
      typed.set(field, false);
      last.current = field;
    },
  };
}
