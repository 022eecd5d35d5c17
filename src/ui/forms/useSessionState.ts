import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { isSame } from './mergeEdits';
import { useLeaveQuestion } from './useLeaveQuestion';

/** The states that may have unsaved text, including those of pages that the user has left. */
const unsavedStates = new Map<string, () => boolean>();
export const isKeptTextUnsaved = () => [...unsavedStates.values()].some((isUnsaved) => isUnsaved());

/**
 * `useState` for input that staff would otherwise have to repeat: it survives visits to other pages, and is cleared
 * with the session. The browser asks before a reload, because that discards it. For guests, use `useDraft`. `initial`
 * must be a constant.
 *
 * The state is in the query cache, but not read by `useQuery`, which updates its components with a delay: a text field
 * that gets its own letter late loses the next one, and moves the cursor to the end.
 */
export function useSessionState<State>(
  name: string,
  initial: State,
  isUnsaved: (state: State) => boolean = (state) => !isSame(state, initial),
) {
  const client = useQueryClient();
  const subscribe = useCallback(
    (tell: () => void) =>
      // The cache also reports queries that a component adds while it renders, when React allows no updates.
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
