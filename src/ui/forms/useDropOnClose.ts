import { useState } from 'react';
import { currentRoutePath } from '../../core/page/address';
import { useOnLeave } from '../../core/useOnLeave';

/** For a form in a dialog or panel: closing it discards what was typed, but leaving the page doesn't. */
export function useDropOnClose(drop: () => void): void {
  const [path] = useState(currentRoutePath);
  useOnLeave(() => {
    if (currentRoutePath() === path) drop();
  });
}
