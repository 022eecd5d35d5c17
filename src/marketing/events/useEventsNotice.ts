import { createContext, useContext } from 'react';
import { isAnswerLost } from '../../core/http/errors';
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

/**
 * A write of the events page. The call answers the sentence that tells of its success. `unknown` is said
 * when the answer is lost, for a write that would be done twice if it were repeated.
 */
export function useEventsAction<Arguments extends unknown[]>(
  call: (...args: Arguments) => Promise<string>,
  unknown?: string,
) {
  const tell = useEventsNotice();
  return useAction(
    async (...args: Arguments) => {
      tell(undefined);
      tell({ kind: 'ok', text: await call(...args) });
    },
    {
      failed: 'Operazione non riuscita. Riprova.',
      describe: (error, failed) =>
        unknown && isAnswerLost(error) ? unknown : eventsAdminErrorText(error, failed),
      onFailed: (text) => tell({ kind: 'err', text }),
      refresh: EVENT_READS,
    },
  );
}
