import { useState } from 'react';
import { takeDialogTextAsSaved } from '../dialogs/typedText';
import { isSame, mergeEdits } from './mergeEdits';
import { useSessionState } from './useSessionState';

export interface Edits {
  /** The record as it was at the last edit. */
  base: unknown;
  form: unknown;
  /** When the edits were saved. They are kept until the record is read again. */
  savedAt?: number;
  /** The visit to the form in which the edits began. */
  visit: object;
}

const withEdits = <Form>(record: Form, edits: Edits | undefined): Form =>
  edits ? mergeEdits(record, edits.base, edits.form) : record;

/** The result of `useKeptEdits`, or of `useState` if the edits are kept elsewhere. */
type HeldEdits = readonly [
  Edits | undefined,
  (change: (now: Edits | undefined) => Edits | undefined) => void,
];

const isUnsaved = (edits: Edits | undefined) => edits !== undefined && edits.savedAt === undefined;

/**
 * Keeps edits during visits to other pages, until the session ends. `name` may depend on the record's fields, so edits
 * made before the record is loaded have no name yet.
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
 * Holds a user's edits of a record that others change, too. A refresh only updates the other fields. A field that is
 * set back to the record's value counts as unchanged.
 */
export function useEdits<Form extends object>(
  stored: Form | undefined,
  readAt: number,
  [held, setHeld]: HeldEdits,
) {
  const [visit] = useState(() => ({}));
  // If the answer to a save was too short for the cache, the edits show until the next refresh. If they stayed longer,
  // the next save would add their new rows again.
  const current = (edits: Edits | undefined) => (readAt > (edits?.savedAt ?? Infinity) ? undefined : edits);
  const kept = current(held);
  const form = stored && withEdits(stored, kept);
  const dirty = kept !== undefined && kept.savedAt === undefined && !isSame(form, stored);

  return {
    form,
    dirty,
    /** True if the edits were made before a visit to another page. */
    isResumed: dirty && kept.visit !== visit,
    /** Applies the edits to a record that was just read. */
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
    /** Called when the server has accepted `sent`. Later edits are still unsaved. */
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
