import type { QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { useRecordForm } from '../ui/forms/useRecordForm';
import { useTimedFlag } from '../ui/useTimedFlag';

type Options<Stored, Form extends object, Key extends QueryKey> = Omit<
  Parameters<typeof useRecordForm<Stored, Form, Key>>[0],
  'failed'
> & { failed?: string; savedForMs?: number };

const SAVED_FOR_MS = 2000;

/** The form of a site editor. It saves whole records, so it never opens with the cached copy of an earlier visit. */
export function useSiteRecord<Stored, Form extends object, Key extends QueryKey>(
  options: Options<Stored, Form, Key>,
) {
  const [openedAt] = useState(Date.now);
  const [isSaved, markSaved] = useTimedFlag(options.savedForMs ?? SAVED_FOR_MS);
  const record = useRecordForm({
    failed: 'Salvataggio non riuscito. Riprova.',
    ...options,
    query: { ...options.query, staleTime: 0 },
  });
  const { read, busy, dirty } = record;
  const form = read.dataUpdatedAt >= openedAt ? record.form : undefined;

  return {
    ...record,
    form,
    /** For `AsyncView`, with the form as its data. */
    view: {
      data: form,
      error: read.errorUpdatedAt >= openedAt ? read.error : null,
      refetch: read.refetch,
      note: read.note,
    },
    save: async (then?: () => void) =>
      form !== undefined &&
      record.save(() => {
        markSaved();
        then?.();
      }),
    markSaved,
    isSaved: isSaved && !dirty,
    saveLabel: (idle: string) => (busy ? 'Salvataggio…' : isSaved && !dirty ? '✓ Salvato' : idle),
  };
}
