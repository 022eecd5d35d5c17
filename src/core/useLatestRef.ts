import { useEffect, useRef, type RefObject } from 'react';

/**
 * The value as it was last drawn, for what runs later and must not begin again with each drawing: a listener, a
 * timer, an answer that finds the form changed meanwhile.
 */
export function useLatestRef<Value>(value: Value): Readonly<RefObject<Value>> {
  const latest = useRef(value);
  useEffect(() => {
    latest.current = value;
  });
  return latest;
}
