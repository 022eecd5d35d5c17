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
  /** Which record the form is about, where the query answers several. */
  recordName?: string;
  /** Sends the form; answers the record as the server keeps it now, or as much of it as the call tells. */
  save: (form: Form, stored: Stored) => Promise<unknown>;
  failed: string;
  describe?: (error: unknown, fallback: string) => string;
  done?: string;
  /** Other reads that show the record. */
  refresh?: readonly QueryKey[];
  /** The form shows `error` itself, in place of a notice. */
  inPlace?: boolean;
}

/**
 * A form over a record that the server keeps. Only what was typed is held here: a late read fills in the rest and
 * never replaces it. A save reads the record again and changes only what this person has changed, so that a
 * colleague's change to another field holds. Nothing can be saved over a record that was not read.
 */
export function useRecordForm<Stored, Form extends object, Key extends QueryKey>(
  options: RecordFormOptions<Stored, Form, Key>,
) {
  const client = useQueryClient();
  const read = useQuery(options.query);
  const stored = read.data;
  const shown = stored === undefined ? undefined : options.toForm(stored);
  // Several forms may stand over one record, each with fields and a sentence of its own.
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
      /** After a lost answer: all that was typed stands in the record, or none of it. */
      async isDone() {
        const now = options.toForm(await readNow());
        if (isAlike(edits.applyTo(now), now)) return true;
        return stored !== undefined && isSame(now, options.toForm(stored)) ? false : undefined;
      },
      async onStored(saved) {
        // A lost answer is settled by a read, which the cache holds.
        if (saved) edits.saved(saved.sent, await storeAnswer(client, options.query.queryKey, saved.answer));
        else edits.saved(edits.form as Form, true);
      },
    },
  );

  const withNote: typeof read & { note?: ReactNode } = edits.isResumed
    ? { ...read, note: <ResumedEdits onDrop={edits.reset} /> }
    : read;

  return {
    /** For `AsyncView`: the form can be drawn once this holds data. It also tells of edits from an earlier visit. */
    read: withNote,
    isResumed: edits.isResumed,
    form: edits.form,
    change: edits.change,
    reset: edits.reset,
    dirty: edits.dirty,
    /** `then` follows once it is saved, also when that is known only later: see `onDone` of `useAction`. */
    save: async (then?: () => void) => edits.form !== undefined && isFormReadable() && saving.run(then),
    busy: saving.busy,
    error: saving.error,
    clearError: saving.clearError,
    turn: saving.turn,
  };
}
