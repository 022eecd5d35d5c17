import { useEffect } from 'react';
import { isReloadingApp } from '../../core/page/address';

/** The browser asks before a reload or a closed tab takes away what isn't saved. A function is asked at that moment. */
export function useLeaveQuestion(hasUnsaved: boolean | (() => boolean)): void {
  useEffect(() => {
    if (!hasUnsaved) return;
    const ask = (event: Event) => {
      if (!isReloadingApp() && (hasUnsaved === true || hasUnsaved())) event.preventDefault();
    };
    window.addEventListener('beforeunload', ask);
    return () => window.removeEventListener('beforeunload', ask);
  }, [hasUnsaved]);
}
