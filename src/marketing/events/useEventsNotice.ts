import type { QueryClient } from '@tanstack/react-query';
import { createContext, useContext } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { EVENT_READS } from './venueEventsApi';
import { eventsAdminErrorText } from './venueEventsModel';

/** The result of the last action on the events page. It stays until the next one. */
export interface EventsNotice {
  kind: 'ok' | 'err';
  text: string;
}

export const EventsNoticeContext = createContext<(notice: EventsNotice | undefined) => void>(() => {});

export const useEventsNotice = () => useContext(EventsNoticeContext);

/** The options with which all writes of the events page report a failure. */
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
  /** Checks after a lost answer with a fresh read whether the change was made. */
  isDone: (client: QueryClient, ...args: Arguments) => Promise<boolean>;
  /** The success message. */
  done: string;
  onDone?: () => void;
}

/** Makes a change on the events page, and shows the result there. */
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
