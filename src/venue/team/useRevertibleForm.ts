/*
 * Keeps a form for one stored setting, with two ways to write it: saving what was typed, and
 * reverting. Saving goes through the record form, while reverting is an action of its own that
 * updates the cache and the form itself. Both paths set the same success message, and their busy
 * states and errors are combined, so that a screen can treat them as one.
 */
import { useQueryClient, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useState } from 'react';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { useRecordForm } from '../../ui/forms/useRecordForm';

interface RevertibleFormOptions<Stored, Form, Key extends QueryKey> {
  query: UseQueryOptions<Stored, Error, Stored, Key> & { queryKey: Key };
  toForm: (stored: Stored) => Form;
  save: (form: Form) => Promise<Stored>;
  /** Restores the platform's default. */
  revert: () => Promise<Stored>;
  /** The success messages after `save` and `revert`. */
  saved: (stored: Stored) => string;
  reverted: (stored: Stored) => string;
}

/** A form for a setting that the owner can change, or reset to the platform's default. */
export function useRevertibleForm<Stored, Form extends object, Key extends QueryKey>(
  options: RevertibleFormOptions<Stored, Form, Key>,
) {
  const { query, toForm, save, revert, saved, reverted } = options;
  const client = useQueryClient();
  // The last message stays here until the next success replaces it. The returned `done` hides it
  // while either action runs or an error is shown.
  const [done, setDone] = useState<string>();
  const record = useRecordForm({
    query,
    toForm,
    async save(typed: Form) {
      const stored = await save(typed);
      // Reached only if the save succeeded, because a rejected promise skips it.
      setDone(saved(stored));
      return stored;
    },
    failed: 'Salvataggio non riuscito. Riprova.',
    inPlace: true,
  });
  const reverting = useAction(revert, {
    failed: 'Operazione non riuscita. Riprova.',
    inPlace: true,
    onDone(stored) {
      // The cache is written before the form is reset, so that a form filled again from the query
      // finds the reverted values, not the old ones.
      client.setQueryData<Stored>(query.queryKey, stored);
      record.reset();
      setDone(reverted(stored));
    },
  });
  const { busy, error } = combineActions(record, reverting);

  return {
    form: record.form,
    change: record.change,
    save: () => void record.save(),
    revert: () => void reverting.run(),
    busy,
    error,
    done: !busy && !error && done,
  };
}
