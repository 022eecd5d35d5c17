import { queryOptions } from '@tanstack/react-query';
import { postRecord, readRecord } from '../../core/http/apiClient';
import { isAnswerLost } from '../../core/http/errors';
import { hardNavigate } from '../../core/page/address';
import { switchStaffVenue } from '../../core/session/sessionLifecycle';
import { toast } from '../../ui/notices';

/** A consultant may work in a venue's panel in place of its staff, and goes back to his own area from there. */

export interface ConsultantSwitchStatus {
  switchedByConsultantId?: number | null;
}

export const consultantSwitchQuery = queryOptions({
  queryKey: ['consultant', 'switch-status'],
  queryFn: () => readRecord<ConsultantSwitchStatus>('/api/consultant/switch/status'),
});

const PAUSE_MS = 3000;

/**
 * Without an answer the server may have changed the place already, and the next renewal would bring its token into
 * this page. So it is asked until it answers: going to a place twice does no harm.
 */
async function askUntilAnswered(path: string, isFirst = true): Promise<{ accessToken?: string } | undefined> {
  try {
    return await postRecord(path);
  } catch (error) {
    if (!isAnswerLost(error)) throw error;
    if (isFirst) toast.info('La linea non risponde: ci arrivi appena torna.');
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    return askUntilAnswered(path, false);
  }
}

/**
 * Starts the client anew in the other place. Fails when the session stays where it was, so that nobody takes one
 * venue for another.
 */
async function changePlace(path: string, destination: string): Promise<void> {
  const answer = await askUntilAnswered(path);
  if (!answer?.accessToken) throw new Error('[consulente] risposta di switch senza token');
  await switchStaffVenue(answer.accessToken);
  hardNavigate(destination);
}

export const switchToRestaurantPanel = (restaurantId: number) =>
  changePlace(`/api/consultant/switch/${restaurantId}`, '/admin');

export const switchBackToConsultant = () => changePlace('/api/consultant/switch/back', '/consulente');
