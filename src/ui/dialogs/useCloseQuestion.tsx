import { useEffect, useRef, useState, type SyntheticEvent } from 'react';
import CloseQuestion from './CloseQuestion';

type Field = HTMLInputElement;

/** The types of fields with text worth asking about. A search or a password is quickly typed again. */
const TEXT = /^(text|email|tel|url|number)/;

/** The fields in which the user has typed, and whether a write has saved them since. */
type Typed = Map<Field, boolean>;

/** The fields of each open dialog, the topmost last. */
export const typedInDialogs = new Set<Typed>();

/** True if closing would lose text. A field that was sent and has since disappeared is saved. */
export const hasText = (typed: Typed) =>
  [...typed].some(([field, isSent]) => field.value !== '' && (field.isConnected || !isSent));

/** Marks the text in open dialogs as sent, after a successful write. */
export const noteSentText = () =>
  typedInDialogs.forEach((typed) => typed.forEach((_, field) => typed.set(field, true)));

/**
 * Makes a dialog ask before typed text is lost. Escape, the Back button, the cross and a tap outside use `close`, which
 * may ask. The form's own "Annulla" and a successful save call `onClose` directly, because they need no question.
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
      // A field that is empty again, for instance because its message was sent, has nothing to lose.
      else if (hasText(typed)) setIsAsking(true);
      else onClose?.();
    },
    /** Must be attached to the dialog's element. */
    onInput({ target }: SyntheticEvent): void {
      const field = target as Field;
      if (keepsText || (!TEXT.test(field.type) && !field.isContentEditable)) return;
      typed.set(field, false);
      last.current = field;
    },
  };
}
