import { useEffect } from 'react';
import { isReloadingApp } from '../../core/page/address';

/** One function for each form on the screen that may have unsaved edits. */
const unsavedForms = new Set<() => boolean>();
export const isFormUnsaved = () => [...unsavedForms].some((hasUnsaved) => hasUnsaved());

/** Makes the browser ask before a reload or a closed tab discards unsaved edits. A function is called then. */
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
