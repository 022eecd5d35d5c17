import { useEffect } from 'react';
import { pushOverlay } from '../../core/native/overlayStack';
import { useLatestRef } from '../../core/useLatestRef';

/** For whatever unfolds over the page: to go back closes it first, and doesn't leave the page. */
export function useOverlay(close: () => void): void {
  const latest = useLatestRef(close);
  useEffect(() => pushOverlay(() => latest.current()), [latest]);
}
