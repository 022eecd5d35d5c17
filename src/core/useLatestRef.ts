import { useEffect, useRef, type RefObject } from 'react';

/**
 * Holds the value of the last render. For code that runs later, but must not restart with each render: a listener, a
 * timer, or an answer to a form that has changed in the meantime.
 */
export function useLatestRef<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
