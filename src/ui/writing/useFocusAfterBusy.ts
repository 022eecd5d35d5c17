import { useCallback, useEffect, useRef } from 'react';
import { focusToKeep } from './controlInUse';

/** `returnFocusTo`, loaded with the first press: a guest's menu is there without it. */
export const leaveFocus = (element: Element | null) =>
  import('./returnFocus').then(
    ({ returnFocusTo }) => returnFocusTo(element),
    () => undefined,
  );

/**
 * A button that is disabled while its work runs loses the focus, and often it has gone afterwards with its row. Call the
 * returned function as the work begins: the button has the focus back afterwards or, if it is gone or still disabled,
 * what comes next, unless the focus has gone elsewhere meanwhile.
 */
export function useFocusAfterBusy(busy: boolean): () => void {
  const leave = useRef<ReturnType<typeof leaveFocus>>(undefined);
  const goOn = useCallback(() => {
    // A list shows a moment later what was read: only then has a deleted row gone.
    void leave.current?.then((returnFocus) => returnFocus && setTimeout(returnFocus));
    leave.current = undefined;
  }, []);

  useEffect(() => {
    if (!busy) goOn();
  });
  // A row that goes takes its button's work with it.
  useEffect(() => () => void (leave.current && setTimeout(goOn)), [goOn]);

  return useCallback(() => {
    leave.current = leaveFocus(focusToKeep());
  }, []);
}
