import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useSyncExternalStore } from 'react';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { isSame } from './mergeEdits';
import { useLeaveQuestion } from './useLeaveQuestion';

/**
 * `useState` for what staff would have to do again: it outlives a look at another page, and goes with the session like
 * all that was read in it. Before a reload, which it doesn't outlive, the browser asks. What guests type is a `useDraft`. `initial` must be a constant.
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
  const subscribe = useCallback((tell: () => void) => client.getQueryCache().subscribe(tell), [client]);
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
  useLeaveQuestion(isUnsaved(state));
  return [state, change] as const;
}
