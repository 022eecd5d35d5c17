import { useEffect, useRef } from 'react';
import { addLayer } from '../../core/native/openLayers';

/** For whatever unfolds over the page: to go back closes it first, and doesn't leave the page. */
export function useLayer(close: () => void): void {
  const latest = useRef(close);
  useEffect(() => {
    latest.current = close;
  });
  useEffect(() => addLayer(() => latest.current()), []);
}
