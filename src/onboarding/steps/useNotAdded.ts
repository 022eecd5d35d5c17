import { useLayoutEffect, useRef } from 'react';

/** Stops "Continua" with this message while a field contains text that another button still has to add. */
export function useNotAdded(message: string | false) {
  const field = useRef<HTMLInputElement>(null);
  // In a layout effect, because the field checks its validity right after rendering.
  useLayoutEffect(() => field.current?.setCustomValidity(message || ''));
  return {
    field,
    /** Call this right before adding the text. */
    letThrough: () => field.current?.setCustomValidity(''),
  };
}
