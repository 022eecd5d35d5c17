import { createContext, useContext } from 'react';
import { useAction } from '../../ui/useAction';
import { EVENT_READS } from './venueEventsApi';
import { eventsAdminErrorText } from './venueEventsModel';

/** How the last action of the events page ended. It stays until the next one. */
export interface EventsNotice {
  kind: 'ok' | 'err';
  text: string;
}

export const EventsNoticeContext = createContext<(notice: EventsNotice | undefined) => void>(() => {});

export const useEventsNotice = () => useContext(EventsNoticeContext);

/** A write of the events page. The call answers the sentence that tells of its success. */
export function useEventsAction<Arguments extends unknown[]>(
  call: (...args: Arguments) => Promise<string>,
  ifLost?: string,
) {
  const tell = useEventsNotice();
  return useAction(
    async (...args: Arguments) => {
      tell(undefined);
      tell({ kind: 'ok', text: await call(...args) });
    },
    {
      failed: 'Operazione non riuscita. Riprova.',
      ifLost,
      describe: eventsAdminErrorText,
      onFailed: (text) => tell({ kind: 'err', text }),
      refresh: EVENT_READS,
    },
  );
}
