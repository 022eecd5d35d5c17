import { useState } from 'react';
import { isSame, mergeEdits } from './mergeEdits';

interface Edits {
  /** The record as it was when it was last typed in. */
  base: unknown;
  form: unknown;
  /** When the server took it, while no read has shown it yet. */
  savedAt?: number;
}

const withEdits = <Form>(record: Form, edits: Edits | undefined): Form =>
  edits ? mergeEdits(record, edits.base, edits.form) : record;

/**
 * What a person has typed into a record that others change too. A late read fills in the rest and never replaces
 * it; a field that is put back to the record's value counts as untouched.
 */
export function useEdits<Form extends object>(stored: Form | undefined, readAt = 0) {
  const [kept, setKept] = useState<Edits>();
  // A save whose answer was too short for the cache is shown until the next read. Kept any longer, its new rows would
  // join the next save beside the records that they have become.
  if (kept?.savedAt !== undefined && readAt > kept.savedAt) setKept(undefined);
  const form = stored && withEdits(stored, kept);

  return {
    form,
    dirty: kept !== undefined && kept.savedAt === undefined && !isSame(form, stored),
    /** The typed fields over a record that was read just now. */
    applyTo: (now: Form) => withEdits(now, kept),
    change(fields: Partial<Form>): void {
      setKept((now) => {
        const base = stored ?? ({} as Form);
        const next = { ...withEdits(base, now), ...fields };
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
