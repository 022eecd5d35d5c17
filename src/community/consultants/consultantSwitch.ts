import { queryOptions } from '@tanstack/react-query';
import { postRecord, readRecord } from '../../core/http/apiClient';
import { isAnswerLost } from '../../core/http/errors';
import { switchStaffVenue } from '../../core/session/sessionLifecycle';
import { onceThereIsALine } from '../../ui/lostAnswers';

/** A consultant may work in a venue's panel in place of its staff, and goes back to his own area from there. */

export interface ConsultantSwitchStatus {
  switchedByConsultantId?: number | null;
}

export const consultantSwitchQuery = queryOptions({
  queryKey: ['consultant', 'switch-status'],
  queryFn: () => readRecord<ConsultantSwitchStatus>('/api/consultant/switch/status'),
});

/** Fails when the session stays where it was, so that nobody takes one venue for another. */
async function changePlace(path: string): Promise<void> {
  const ask = () => postRecord<{ accessToken?: string } | undefined>(path);
  const answer = await ask().catch((error) => {
    if (!isAnswerLost(error)) throw error;
    // The server may have changed the place already, and the next renewal would bring its token into this page.
    return onceThereIsALine(ask).then((late) => late ?? Promise.reject(error));
  });
  if (!answer?.accessToken) throw new Error('[consulente] risposta di switch senza token');
  await switchStaffVenue(answer.accessToken);
}

/** The caller then starts the client anew at `/admin`. */
export const switchToRestaurantPanel = (restaurantId: number) =>
  changePlace(`/api/consultant/switch/${restaurantId}`);

/** The caller then starts the client anew at `/consulente`. */
export const switchBackToConsultant = () => changePlace('/api/consultant/switch/back');
