import { useCallback, useEffect, useRef } from 'react';
import { focusToKeep } from './controlInUse';

/** Loads `returnFocusTo` with the first press, because a guest's menu shouldn't wait for it. */
export const leaveFocus = (element: Element | null) =>
  import('./returnFocus').then(
    ({ returnFocusTo }) => returnFocusTo(element),
    () => undefined,
  );

/**
 * Gives a button the focus back after its action: it loses the focus while it is disabled, and may be gone with its
 * row afterwards. Call the returned function when the action starts. If the button is gone or still disabled at the
 * end, the focus moves on to what comes next, unless the user has already moved it.
 */
export function useFocusAfterBusy(busy: boolean): () => void {
  const leave = useRef<ReturnType<typeof leaveFocus>>(undefined);
  const goOn = useCallback(() => {
    // A refreshed list is rendered a moment later, and only then is a deleted row gone.
    void leave.current?.then((returnFocus) => returnFocus && setTimeout(returnFocus));
    leave.current = undefined;
  }, []);

  useEffect(() => {
    if (!busy) goOn();
  });
  // The action may also end because the button's row is removed.
  useEffect(() => () => void (leave.current && setTimeout(goOn)), [goOn]);

  return useCallback(() => {
    leave.current = leaveFocus(focusToKeep());
  }, []);
}
