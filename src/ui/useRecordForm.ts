import { useQuery, useQueryClient, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useState } from 'react';
import { useAction } from './useAction';

interface RecordFormOptions<Stored, Form, Key extends QueryKey> {
  query: UseQueryOptions<Stored, Error, Stored, Key> & { queryKey: Key };
  toForm: (stored: Stored) => Form;
  /** Sends the form; answers the record as the server keeps it now. */
  save: (form: Form, stored: Stored) => Promise<Stored>;
  /** Reads the record again before each save, so that the fields that were not typed in go back as they are now. */
  readsFirst?: boolean;
  failed: string;
  describe?: (error: unknown, fallback: string) => string;
  done?: string;
  /** Other reads that show the record. */
  refresh?: readonly QueryKey[];
  /** The form shows `error` itself, in place of a notice. */
  inPlace?: boolean;
}

/**
 * A form over a record that the server keeps. Only what was typed is held here: a late read fills in the
 * rest and never replaces it, and nothing can be saved over a record that was not read.
 */
export function useRecordForm<Stored, Form extends object, Key extends QueryKey>(
  options: RecordFormOptions<Stored, Form, Key>,
) {
  const client = useQueryClient();
  const read = useQuery(options.query);
  const [typed, setTyped] = useState<Partial<Form>>({});
  const stored = read.data;
  const form = stored === undefined ? undefined : { ...options.toForm(stored), ...typed };

  const saving = useAction(
    async (sent: Partial<Form>) => {
      if (stored === undefined) throw new Error('nothing was read yet');
      const current = options.readsFirst
        ? await client.fetchQuery({ ...options.query, staleTime: 0, retry: false })
        : stored;
      const answer = await options.save({ ...options.toForm(current), ...sent }, current);
      client.setQueryData(options.query.queryKey, answer);
      // What was typed while the answer was on its way is still unsaved.
      setTyped((now) => withoutUnchanged(now, sent));
    },
    {
      failed: options.failed,
      describe: options.describe,
      done: options.done,
      refresh: options.refresh,
      inPlace: options.inPlace,
    },
  );

  return {
    /** For `AsyncView`: the form can be drawn once this holds data. */
    read,
    form,
    change: (fields: Partial<Form>) => setTyped((now) => ({ ...now, ...fields })),
    reset: () => setTyped({}),
    dirty: Object.keys(typed).length > 0,
    save: () => (form ? saving.run(typed) : Promise.resolve(false)),
    busy: saving.busy,
    error: saving.error,
    clearError: saving.clearError,
    turn: saving.turn,
  };
}

/** Of what is typed now, what differs from what was sent. */
export function withoutUnchanged<Form extends object>(
  now: Partial<Form>,
  sent: Partial<Form>,
): Partial<Form> {
  const changed = Object.entries(now).filter(([name, value]) => value !== sent[name as keyof Form]);
  return Object.fromEntries(changed) as Partial<Form>;
}
