import { useEffect } from 'react';
import { addLayer } from '../../core/native/openLayers';
import { useLatestRef } from '../../core/useLatestRef';

/** For whatever unfolds over the page: to go back closes it first, and doesn't leave the page. */
export function useLayer(close: () => void): void {
  const latest = useLatestRef(close);
  useEffect(() => addLayer(() => latest.current()), [latest]);
}
