import { useEffect } from 'react';
import { pushOverlay } from '../../core/native/overlayStack';
import { useLatestRef } from '../../core/useLatestRef';

/** Makes the Back button close whatever is open over the page, instead of leaving the page. */
export function useOverlay(close: () => void): void {
  const latest = useLatestRef(close);
  useEffect(() => pushOverlay(() => latest.current()), [latest]);
}
