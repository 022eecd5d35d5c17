import { useLayoutEffect, useRef } from 'react';

/**
 * For what is typed in a step and only counts once a button of its own has added it: "Continua" stops at the field with
 * this message, where it would leave the typed text behind.
 */
export function useNotAdded(message: string | false) {
  const field = useRef<HTMLInputElement>(null);
  // The field reads its own validity right after it is drawn.
  useLayoutEffect(() => field.current?.setCustomValidity(message || ''));
  return {
    field,
    /** Right before it is added. */
    letThrough: () => field.current?.setCustomValidity(''),
  };
}
