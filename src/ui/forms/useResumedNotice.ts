import { useEffect } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { toast } from '../notices';

/** Tells of edits from an earlier visit where no `AsyncView` stands around the form. */
export function useResumedNotice(isResumed: boolean, drop: () => void): void {
  const latest = useLatestRef(drop);
  useEffect(() => {
    if (!isResumed) return;
    const notice = toast.info('Qui ci sono modifiche che non hai ancora salvato.', {
      duration: 15_000,
      action: { label: 'Annulla le modifiche', onClick: () => latest.current() },
    });
    return () => void toast.dismiss(notice);
  }, [isResumed, latest]);
}
