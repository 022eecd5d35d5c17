import { useEffect } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { toast } from '../notices';

/** Shows a notice about edits from an earlier visit, for forms that aren't inside an `AsyncView`. */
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
