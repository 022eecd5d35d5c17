import { useState } from 'react';
import { keepDraft, readDraft } from '../../core/session/drafts';

const NAME = 'set-up-menu-imported';

/**
 * The imported menu is in the catalogue, and only the step waits to be completed. A second import would double every
 * dish, so this is known after a reload too.
 */
export function useImportedMark() {
  const [isImported, setImported] = useState(() => readDraft(NAME) !== undefined);
  return [
    isImported,
    (now: boolean): void => {
      keepDraft(NAME, now ? { isImported: true } : undefined);
      setImported(now);
    },
  ] as const;
}
