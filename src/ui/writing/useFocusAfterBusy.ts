import { useCallback, useEffect, useRef } from 'react';

/**
 * A button that is disabled while its work runs loses the focus, and often it has gone afterwards with its row. Call the
 * returned function as the work begins: the button has the focus back afterwards or, if it has gone or rests, what comes next,
 * unless the focus has gone elsewhere meanwhile.
 */
export function useFocusAfterBusy(busy: boolean): () => void {
  const leave = useRef<() => void>(undefined);
  const goOn = useCallback(() => {
    leave.current?.();
    leave.current = undefined;
  }, []);

  useEffect(() => {
    if (!busy) goOn();
  }, [busy, goOn]);
  // A row that goes takes its button's work with it.
  useEffect(() => () => void setTimeout(goOn), [goOn]);

  return useCallback(() => {
    const button = document.activeElement;
    const row = button?.closest('li, tr, article');
    const list = row?.parentElement;
    const place = row && list ? [...list.children].indexOf(row) : 0;
    leave.current = () => {
      if (!(button instanceof HTMLButtonElement) || document.activeElement !== document.body) return;
      button.focus({ preventScroll: true });
      if (document.activeElement !== button)
        void import('./focusAfterGone').then((next) => next.focusAfterGone(list, place));
    };
  }, []);
}
