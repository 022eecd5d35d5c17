import { useRef } from 'react';

/** A tap beside a dialog closes it, but must not cost what was typed into it. A search is soon typed again. */
export function useTypedText() {
  const isTyped = useRef(false);
  return {
    isTyped,
    noteTyping: ({ target }: { target: EventTarget }) => {
      isTyped.current ||= /^(text|email|tel|url)/.test((target as HTMLInputElement).type);
    },
  };
}
