import { useEffect, useState } from 'react';
import type { BrowserStore } from '../../core/browserStorage';
import { keepDraft, readDraft } from '../../core/session/drafts';

/**
 * What a guest types, as a record that a reload finds again. Only the fields that he has touched are kept, and
 * `holds` tells whether they still make sense on his return. Without a name nothing outlives the page.
 */
export function useDraft<Draft extends object>(
  name: string | undefined,
  begin: () => Draft,
  holds: (typed: Partial<Draft>) => boolean = () => true,
  store?: BrowserStore,
) {
  const [initial] = useState(begin);
  const [typed, setTyped] = useState<Partial<Draft>>(() => {
    const kept = soundFields(initial, name === undefined ? undefined : readDraft(name, store));
    return holds(kept) ? kept : {};
  });
  useEffect(() => {
    if (name !== undefined) keepDraft(name, typed, store);
  }, [name, typed, store]);

  return [
    { ...initial, ...typed },
    (fields: Partial<Draft>) => setTyped((now) => ({ ...now, ...fields })),
  ] as const;
}

/** An older version of the page may have kept other things under the same names. */
function soundFields<Draft extends object>(initial: Draft, kept: object = {}): Partial<Draft> {
  const known = Object.entries(kept).filter(
    ([name, value]) => name in initial && typeof value === typeof initial[name as keyof Draft],
  );
  return Object.fromEntries(known) as Partial<Draft>;
}
