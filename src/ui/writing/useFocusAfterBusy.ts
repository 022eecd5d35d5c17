import { useCallback, useEffect, useRef } from 'react';

/**
 * A button that is disabled while its work runs loses the focus, and often it has gone afterwards with its row. Call the
 * returned function as the work begins: the button has the focus back afterwards or, if it has gone or rests, what comes next,
 * unless the focus has gone elsewhere meanwhile.
 */
export function useFocusAfterBusy(busy: boolean): () => void {
  const leave = useRef<Promise<void | (() => void)>>(undefined);
  const goOn = useCallback(() => {
    void leave.current?.then((returnFocus) => returnFocus?.());
    leave.current = undefined;
  }, []);

  useEffect(() => {
    if (!busy) goOn();
  }, [busy, goOn]);
  // A row that goes takes its button's work with it.
  useEffect(() => () => void setTimeout(goOn), [goOn]);

  return useCallback(() => {
    const button = document.activeElement;
    // Its code comes with the first press: a guest's menu is there without it.
    leave.current = import('./focusAfterGone').then(
      ({ leaveButton }) => leaveButton(button),
      () => undefined,
    );
  }, []);
}
