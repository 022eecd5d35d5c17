import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { isSame } from './mergeEdits';
import { useLeaveQuestion } from './useLeaveQuestion';

/** What was typed and not saved, also on pages that have been left since. */
const unsavedStates = new Map<string, () => boolean>();
export const isKeptTextUnsaved = () => [...unsavedStates.values()].some((isUnsaved) => isUnsaved());

/**
 * `useState` for what staff would have to do again: it outlives a look at another page, and goes with the session like
 * all that was read in it. Before a reload, which it doesn't outlive, the browser asks. What guests type is a
 * `useDraft`. `initial` must be a constant.
 *
 * The cache keeps it, but it is no query: those notify their screens a moment later, and a text field that gets so late
 * of its own letter loses the next one, and puts the cursor at the end.
 */
export function useSessionState<State>(
  name: string,
  initial: State,
  isUnsaved: (state: State) => boolean = (state) => !isSame(state, initial),
) {
  const client = useQueryClient();
  const subscribe = useCallback(
    (tell: () => void) =>
      // The cache also tells of queries that a component adds while it renders, when React allows no update.
      client.getQueryCache().subscribe(({ query: { queryKey } }) => {
        if (queryKey[0] === 'kept' && queryKey[1] === name) tell();
      }),
    [client, name],
  );
  const read = useCallback(
    () => client.getQueryData<State>(['kept', name]) ?? initial,
    [client, name, initial],
  );
  const change = useCallback(
    (next: (now: State) => State) => {
      const options = { queryKey: ['kept', name], gcTime: Infinity, meta: NEVER_SAVED };
      client.getQueryCache().build<State>(client, options).setData(next(read()));
    },
    [client, name, read],
  );
  const state = useSyncExternalStore(subscribe, read);
  const hasUnsaved = isUnsaved(state);
  useLeaveQuestion(hasUnsaved);
  useEffect(() => {
    if (hasUnsaved) unsavedStates.set(name, () => isUnsaved(read()));
    else unsavedStates.delete(name);
  }, [hasUnsaved, name, isUnsaved, read]);
  return [state, change] as const;
}
