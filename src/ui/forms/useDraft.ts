import { useEffect, useState } from 'react';
import type { BrowserStore } from '../../core/browserStorage';
import { keepDraft, readDraft } from '../../core/session/drafts';

/**
 * Keeps what a guest types, and restores it after a reload. Only changed fields are saved, and `areValid` checks them
 * when the guest returns. Without a name, nothing is saved.
 */
export function useDraft<Draft extends object>(
  name: string | undefined,
  begin: () => Draft,
  areValid: (typed: Partial<Draft>) => boolean = () => true,
  store?: BrowserStore,
) {
  const [initial] = useState(begin);
  const [typed, setTyped] = useState<Partial<Draft>>(() => {
    const kept = soundFields(initial, name === undefined ? undefined : readDraft(name, store));
    return areValid(kept) ? kept : {};
  });
  useEffect(() => {
    if (name !== undefined) keepDraft(name, typed, store);
  }, [name, typed, store]);

  return [
    { ...initial, ...typed },
    (fields: Partial<Draft>) => setTyped((now) => ({ ...now, ...fields })),
  ] as const;
}

/** Drops fields with unknown names or types, which an older version of the page may have saved. */
function soundFields<Draft extends object>(initial: Draft, kept: object = {}): Partial<Draft> {
  const known = Object.entries(kept).filter(
    ([name, value]) => name in initial && typeof value === typeof initial[name as keyof Draft],
  );
  return Object.fromEntries(known) as Partial<Draft>;
}
