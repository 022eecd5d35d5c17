import { useEffect } from 'react';
import { pluralize } from '../../core/text/values';
import { announce } from '../announce';

/** Longer than the pause between two letters, so that only the last count is read out. */
const AFTER_TYPING_MS = 700;

/** Announces the number of results to screen readers while the user types a search. Already part of `PagedList`. */
export function SearchCount({ found }: { found: number }) {
  useEffect(() => {
    if (!document.activeElement?.matches('input[type=search]')) return undefined;
    const say = () => announce(pluralize(found, 'risultato', 'risultati', 'Nessun risultato'));
    const timer = setTimeout(say, AFTER_TYPING_MS);
    return () => clearTimeout(timer);
  }, [found]);
  return null;
}
