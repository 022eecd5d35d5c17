import { useEffect } from 'react';
import { useLatestRef } from '../useLatestRef';

interface Handle {
  remove(): Promise<void>;
}

/**
 * Listens to a native event while the component is mounted. Registering takes a moment: if the component is gone by
 * then, the listener is removed at once.
 */
export function useNativeListener<Event>(
  register: (listener: (event: Event) => void) => Promise<Handle | undefined>,
  listener: (event: Event) => void,
  log: { register: string; remove?: string },
): void {
  const latest = useLatestRef({ register, listener, log });

  useEffect(() => {
    const { register: start, log: lines } = latest.current;
    const registration = start((event) => latest.current.listener(event)).catch((error) => {
      console.error(lines.register, error);
      return undefined;
    });
    return () => {
      void registration
        .then((handle) => handle?.remove())
        .catch((error) => lines.remove && console.error(lines.remove, error));
    };
  }, [latest]);
}
