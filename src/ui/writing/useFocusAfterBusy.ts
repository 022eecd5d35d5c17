import { useCallback, useEffect, useRef } from 'react';

/**
 * A button that is disabled while its work runs loses the focus. Call the returned function as the work
 * begins: the button has the focus back afterwards, unless it has gone elsewhere meanwhile.
 */
export function useFocusAfterBusy(busy: boolean): () => void {
  const pressed = useRef<Element>(null);

  useEffect(() => {
    if (busy) return;
    const button = pressed.current;
    pressed.current = null;
    if (button instanceof HTMLButtonElement && document.activeElement === document.body)
      button.focus({ preventScroll: true });
  }, [busy]);

  return useCallback(() => {
    pressed.current = document.activeElement;
  }, []);
}
