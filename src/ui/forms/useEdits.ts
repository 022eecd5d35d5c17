import { useState } from 'react';
import { takeDialogTextAsSaved } from '../dialogs/typedText';
import { isSame, mergeEdits } from './mergeEdits';
import { useSessionState } from './useSessionState';

export interface Edits {
  /** The record as it was when it was last typed in. */
  base: unknown;
  form: unknown;
  /** When the server took it, while no read has shown it yet. */
  savedAt?: number;
  /** The visit to the form in which they began. */
  visit: object;
}

const withEdits = <Form>(record: Form, edits: Edits | undefined): Form =>
  edits ? mergeEdits(record, edits.base, edits.form) : record;

/** `useKeptEdits`, or `useState` where somebody else looks after them. */
type HeldEdits = readonly [
  Edits | undefined,
  (change: (now: Edits | undefined) => Edits | undefined) => void,
];

const isUnsaved = (edits: Edits | undefined) => edits !== undefined && edits.savedAt === undefined;

/**
 * Edits that outlive a look at another page, and go with the session. Their name may tell the fields of the record, so
 * what is typed before that is read has none yet.
 */
export function useKeptEdits(name: string, isRead = true): HeldEdits {
  const [early, setEarly] = useState<Edits>();
  const [kept, keep] = useSessionState<Edits | undefined>(`edits:${name}`, undefined, isUnsaved);
  return [
    kept ?? early,
    (change) => {
      if (!isRead) return setEarly(change);
      keep((now) => change(now ?? early));
      setEarly(undefined);
    },
  ];
}

/**
 * What a person has typed into a record that others change too. A late read fills in the rest and never replaces
 * it; a field that is put back to the record's value counts as untouched.
 */
export function useEdits<Form extends object>(
  stored: Form | undefined,
  readAt: number,
  [held, setHeld]: HeldEdits,
) {
  const [visit] = useState(() => ({}));
  // A save whose answer was too short for the cache is shown until the next read. Kept any longer, its new rows would
  // join the next save beside the records that they have become.
  const current = (edits: Edits | undefined) => (readAt > (edits?.savedAt ?? Infinity) ? undefined : edits);
  const kept = current(held);
  const form = stored && withEdits(stored, kept);
  const dirty = kept !== undefined && kept.savedAt === undefined && !isSame(form, stored);

  return {
    form,
    dirty,
    /** They were typed before the person looked at another page. */
    isResumed: dirty && kept.visit !== visit,
    /** The typed fields over a record that was read just now. */
    applyTo: (now: Form) => withEdits(now, kept),
    change(fields: Partial<Form>): void {
      setHeld((last) => {
        const now = current(last);
        const base = stored ?? ({} as Form);
        const next = { ...withEdits(base, now), ...fields };
        return stored && isSame(next, base) ? undefined : { base, form: next, visit: now?.visit ?? visit };
      });
    },
    reset: () => setHeld(() => undefined),
    /** The server has taken `sent`. What was typed since is still unsaved. */
    saved(sent: Form, isInCache: boolean): void {
      takeDialogTextAsSaved();
      setHeld((last) => {
        const now = current(last);
        if (!now) return undefined;
        const next = mergeEdits(sent, now.base, now.form);
        if (!isSame(next, sent)) return { base: sent, form: next, visit };
        return isInCache ? undefined : { ...now, savedAt: Date.now() };
      });
    },
  };
}
