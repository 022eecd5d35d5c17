import { useRef, type MouseEvent } from 'react';

const DOUBLE_TAP_MS = 500;

/**
 * For the `onClickCapture` of a list whose cards move on a press: by the second half of a double tap, the next
 * step or the next card's button lies under the finger.
 */
export function useSecondTapGuard() {
  const lastTap = useRef(-Infinity);
  return (event: MouseEvent) => {
    if (!(event.target as Element).closest('button')) return;
    if (event.timeStamp - lastTap.current < DOUBLE_TAP_MS) event.stopPropagation();
    else lastTap.current = event.timeStamp;
  };
}
