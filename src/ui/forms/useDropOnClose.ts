import { useState } from 'react';
import { currentRoutePath } from '../../core/page/address';
import { useOnLeave } from '../../core/useOnLeave';

/** For a form that comes and goes with its dialog or panel: to close that drops what was typed, to leave the page doesn't. */
export function useDropOnClose(drop: () => void): void {
  const [path] = useState(currentRoutePath);
  useOnLeave(() => {
    if (currentRoutePath() === path) drop();
  });
}
