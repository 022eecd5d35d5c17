/*
 * Holds the state of a search page and runs its requests. A search builds the query from the form
 * and the position, marks the status as loading, then stores the rows or records the failure.
 * Submitting, changing the position, clearing the form and a town that arrives late go through the
 * same function. The last three pass the new values in directly, because state set in React is not
 * readable until the next render.
 */
import { useRef, useState } from 'react';
import { readList } from '../../core/http/apiClient';
import type { NearPosition } from '../../ui/geography/posizioneApprossimata';
import { useLatest } from '../../ui/reading/useLatest';
import { useRetryWhenOnline } from '../../ui/reading/useRetryWhenOnline';
import { useRunOnce } from '../../ui/writing/useRunOnce';
import {
  EMPTY_FORM,
  publicSearchQuery,
  type PublicSearchForm,
  type SearchChoices,
} from './publicSearchModel';

interface SearchSource extends SearchChoices {
  path: string;
  /** Logged in front of the error if a search fails. */
  failureLog: string;
}

/** A town typed before "Cerca" was pressed may only be recognised afterwards. It still belongs to that search. */
const TOWN_FOLLOWS_WITHIN_MS = 3_000;

/** Searches on request, not on every change. Nothing is kept once the page is closed. */
export function usePublicSearch<Row>(source: SearchSource) {
  const [form, setForm] = useState(EMPTY_FORM);
  const [near, setNear] = useState<NearPosition | null>(null);
  const [pickerKey, setPickerKey] = useState(0);
  const [rows, setRows] = useState<Row[]>([]);
  const [status, setStatus] = useState<'loading' | 'answered' | 'failed'>('loading');
  const newest = useLatest();

  async function search(fields: PublicSearchForm, position: NearPosition | null): Promise<void> {
    const query = publicSearchQuery(fields, position, source);
    setStatus('loading');
    try {
      // Rows are replaced only on success, so those of the last answer remain after a failure.
      setRows(await newest(readList<Row>(query ? `${source.path}?${query}` : source.path)));
      setStatus('answered');
    } catch (error) {
      console.error(source.failureLog, error);
      setStatus('failed');
    }
  }

  // A ref, so that noting the time causes no render. Starting from 0 means that no town counts as
  // late before the first submit.
  const askedAt = useRef(0);
  function submit(): void {
    askedAt.current = Date.now();
    void search(form, near);
  }
  useRunOnce(submit);
  useRetryWhenOnline(status === 'failed', submit);

  return {
    services: source.services,
    form,
    near,
    pickerKey,
    rows,
    status,
    submit,
    change(fields: Partial<PublicSearchForm>) {
      // Merges into the current form, so that two changes in one event, such as area and town,
      // both survive.
      setForm((current) => ({ ...current, ...fields }));
      // A town that arrives 2,000 ms after a submit searches again; at 3,000 ms it just fills the
      // form. Clearing the town starts no search.
      if (fields.municipalityId && Date.now() - askedAt.current < TOWN_FOLLOWS_WITHIN_MS)
        void search({ ...form, ...fields }, near);
    },
    changeNear(position: NearPosition | null) {
      setNear(position);
      void search(form, position);
    },
    reset() {
      setForm(EMPTY_FORM);
      // The new key remounts the area picker. The position is kept, and the search below still
      // uses it.
      setPickerKey(pickerKey + 1);
      void search(EMPTY_FORM, near);
    },
  };
}

export type PublicSearch<Row = unknown> = ReturnType<typeof usePublicSearch<Row>>;
