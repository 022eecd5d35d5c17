import { useState } from 'react';
import { isSame, mergeEdits } from './mergeEdits';

interface Edits {
  /** The record as it was when it was last typed in. */
  base: unknown;
  form: unknown;
  /** When the server took it, while no read has shown it yet. */
  savedAt?: number;
}

/**
 * What a person has typed into a record that others change too. A late read fills in the rest and never replaces
 * it; a field that is put back to the record's value counts as untouched.
 */
export function useEdits<Form extends object>(stored: Form | undefined, readAt = 0) {
  const [kept, setKept] = useState<Edits>();
  /** A save whose answer was too short for the cache is shown until the next read. */
  const isOver = (edits: Edits | undefined) => edits?.savedAt !== undefined && readAt > edits.savedAt;
  const applyTo = (now: Form, edits = kept): Form =>
    edits && !isOver(edits) ? mergeEdits(now, edits.base, edits.form) : now;
  const form = stored && applyTo(stored);

  return {
    form,
    dirty: kept !== undefined && kept.savedAt === undefined && !isSame(form, stored),
    /** The typed fields over a record that was read just now. */
    applyTo: (now: Form) => applyTo(now),
    change(fields: Partial<Form>): void {
      setKept((now) => {
        const base = stored ?? ({} as Form);
        const next = { ...applyTo(base, now), ...fields };
        return stored && isSame(next, base) ? undefined : { base, form: next };
      });
    },
    reset: () => setKept(undefined),
    /** The server has taken `sent`. What was typed since is still unsaved. */
    saved(sent: Form, isInCache: boolean): void {
      setKept((now) => {
        if (!now) return undefined;
        const next = mergeEdits(sent, now.base, now.form);
        if (!isSame(next, sent)) return { base: sent, form: next };
        return isInCache ? undefined : { ...now, savedAt: Date.now() };
      });
    },
  };
}
