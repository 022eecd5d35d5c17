import { useEffect } from 'react';
import { isReloadingApp } from '../../core/page/address';

/** One for each form on the screen that holds something unsaved. */
const unsavedForms = new Set<() => boolean>();
export const isFormUnsaved = () => [...unsavedForms].some((hasUnsaved) => hasUnsaved());

/** The browser asks before a reload or a closed tab takes away what isn't saved. A function is asked at that moment. */
export function useLeaveQuestion(hasUnsaved: boolean | (() => boolean)): void {
  useEffect(() => {
    if (!hasUnsaved) return;
    const isUnsaved = () => hasUnsaved === true || hasUnsaved();
    const ask = (event: Event) => {
      if (!isReloadingApp() && isUnsaved()) event.preventDefault();
    };
    unsavedForms.add(isUnsaved);
    window.addEventListener('beforeunload', ask);
    return () => {
      unsavedForms.delete(isUnsaved);
      window.removeEventListener('beforeunload', ask);
    };
  }, [hasUnsaved]);
}
