import {
  hashKey,
  useQuery,
  useQueryClient,
  type QueryKey,
  type UseQueryOptions,
} from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { isFormReadable } from '../fields/useFieldErrors';
import { isAlike, isSame } from './mergeEdits';
import { useAction } from '../writing/useAction';
import { ResumedEdits } from './ResumedEdits';
import { useEdits, useKeptEdits } from './useEdits';

interface RecordFormOptions<Stored, Form, Key extends QueryKey> {
  query: UseQueryOptions<Stored, Error, Stored, Key> & { queryKey: Key };
  toForm: (stored: Stored) => Form;
  /** Which record the form is about, if the query returns several. */
  recordName?: string;
  /** Sends the form. Resolves with the record as it is on the server now, or with as much of it as the call returns. */
  save: (form: Form, stored: Stored) => Promise<unknown>;
  failed: string;
  describe?: (error: unknown, fallback: string) => string;
  done?: string;
  /** Other queries that show the record. */
  refresh?: readonly QueryKey[];
  /** True if the form shows `error` itself, instead of a notice. */
  inPlace?: boolean;
}

/**
 * A form for a record on the server. It only holds the user's edits: a late read fills in the other fields, and never
 * replaces the edits. A save reads the record again and only changes the edited fields, so that a colleague's other
 * changes stay. Nothing can be saved before the record has been read.
 */
export function useRecordForm<Stored, Form extends object, Key extends QueryKey>(
  options: RecordFormOptions<Stored, Form, Key>,
) {
  const client = useQueryClient();
  const read = useQuery(options.query);
  const stored = read.data;
  const shown = stored === undefined ? undefined : options.toForm(stored);
  // Several forms may edit the same record, each with its own fields and error message.
  const name = hashKey([
    options.query.queryKey,
    options.recordName,
    options.failed,
    Object.keys(shown ?? {}),
  ]);
  const edits = useEdits(shown, read.dataUpdatedAt, useKeptEdits(name, shown !== undefined));
  const readNow = () => fetchNow(client, options.query);

  const saving = useAction<[then?: () => void], { sent: Form; answer: unknown } | undefined>(
    async () => {
      if (stored === undefined) throw new Error('nothing was read yet');
      const current = await readNow();
      const sent = edits.applyTo(options.toForm(current));
      return { sent, answer: await options.save(sent, current) };
    },
    {
      failed: options.failed,
      describe: options.describe,
      done: options.done,
      refresh: options.refresh,
      onDone: (_saved, then) => then?.(),
      inPlace: options.inPlace,
      /** Called after a lost answer: true if the record has all edits, false if it is unchanged, else undefined. */
      async isDone() {
        const now = options.toForm(await readNow());
        if (isAlike(edits.applyTo(now), now)) return true;
        return stored !== undefined && isSame(now, options.toForm(stored)) ? false : undefined;
      },
      async onStored(saved) {
        // If the answer was lost, `isDone` has read the record again, so it is already in the cache.
        if (saved) edits.saved(saved.sent, await storeAnswer(client, options.query.queryKey, saved.answer));
        else edits.saved(edits.form as Form, true);
      },
    },
  );

  const withNote: typeof read & { note?: ReactNode } = edits.isResumed
    ? { ...read, note: <ResumedEdits onDrop={edits.reset} /> }
    : read;

  return {
    /** For `AsyncView`: the form can be rendered once this has data. Also mentions edits from an earlier visit. */
    read: withNote,
    isResumed: edits.isResumed,
    form: edits.form,
    change: edits.change,
    reset: edits.reset,
    dirty: edits.dirty,
    /** `then` runs once the form is saved, even if that only becomes clear later: see `onDone` of `useAction`. */
    save: async (then?: () => void) => edits.form !== undefined && isFormReadable() && saving.run(then),
    busy: saving.busy,
    error: saving.error,
    clearError: saving.clearError,
    turn: saving.turn,
  };
}
