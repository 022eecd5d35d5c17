import type { QueryClient } from '@tanstack/react-query';
import { createContext, useContext } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { EVENT_READS } from './venueEventsApi';
import { eventsAdminErrorText } from './venueEventsModel';

/** How the last action of the events page ended. It stays until the next one. */
export interface EventsNotice {
  kind: 'ok' | 'err';
  text: string;
}

export const EventsNoticeContext = createContext<(notice: EventsNotice | undefined) => void>(() => {});

export const useEventsNotice = () => useContext(EventsNoticeContext);

/** How every write of the events page tells of its failure. */
export function useFailureNotice() {
  const tell = useEventsNotice();
  return {
    failed: 'Operazione non riuscita. Riprova.',
    describe: eventsAdminErrorText,
    onFailed: (text: string) => tell({ kind: 'err', text }),
    refresh: EVENT_READS,
  };
}

interface EventsChange<Arguments extends unknown[]> {
  call: (...args: Arguments) => Promise<unknown>;
  /** Tells from a fresh read that it was made, when its answer is lost. */
  isDone: (client: QueryClient, ...args: Arguments) => Promise<boolean>;
  /** The sentence that tells of its success. */
  done: string;
  onDone?: () => void;
}

/** A change on the events page. */
export function useEventsChange<Arguments extends unknown[]>(change: EventsChange<Arguments>) {
  const tell = useEventsNotice();
  return useAction(
    async (...args: Arguments): Promise<void> => {
      tell(undefined);
      await change.call(...args);
    },
    {
      ...useFailureNotice(),
      isDone: change.isDone,
      onStored: () => tell({ kind: 'ok', text: change.done }),
      onDone: change.onDone,
    },
  );
}
