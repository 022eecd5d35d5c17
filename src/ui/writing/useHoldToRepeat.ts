import { useEffect, useRef } from 'react';
import { useLatestRef } from '../../core/useLatestRef';

const HOLD_MS = 400;
const SLOWEST_MS = 110;
const FASTEST_MS = 40;

/**
 * Returns the handlers of a button that repeats while it is held, faster and faster. `step` returns whether it can go
 * on, because a button that is disabled at its limit gets no `pointerup`.
 */
export function useHoldToRepeat(step: (isHeld: boolean) => boolean) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const wasHeld = useRef(false);
  const latest = useLatestRef(step);
  const stop = () => clearTimeout(timer.current);
  useEffect(() => stop, []);

  function hold(pause: number): void {
    wasHeld.current = latest.current(true);
    if (wasHeld.current) timer.current = setTimeout(hold, pause, Math.max(FASTEST_MS, pause * 0.9));
  }

  return {
    onPointerDown() {
      wasHeld.current = false;
      stop();
      timer.current = setTimeout(hold, HOLD_MS, SLOWEST_MS);
    },
    onPointerUp: stop,
    onPointerLeave: stop,
    onPointerCancel: stop,
    // The click that ends a hold isn't another step. A click from the keyboard has no pointer event before it.
    onClick() {
      if (!wasHeld.current) step(false);
      wasHeld.current = false;
    },
  };
}
