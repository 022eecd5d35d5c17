import { toast } from '../../ui/notices';
import { sessionStore } from '../../core/browserStorage';
import { postRecord } from '../../core/http/apiClient';
import { isAnswerLost } from '../../core/http/errors';
import { hardNavigate } from '../../core/page/address';
import { switchStaffVenue } from '../../core/session/sessionLifecycle';

/** A consultant may work in a venue's panel in place of its staff, and goes back to his own area from there. */

interface SwitchAnswer {
  accessToken?: string;
}

const SWITCH = '/api/consultant/switch';
const OWN_AREA = `${SWITCH}/back`;
const panelOf = (restaurantId: number) => `${SWITCH}/${restaurantId}`;

/** The venue whose panel this tab shows. Where another tab has changed it, the panel says so. */
export const SHOWN_VENUE = 'brisko.consultant.shownVenue';

const PAUSE_MS = 3000;
const WAITING = 'consultant-switch';

/** The place that was asked for last. The server is asked for one at a time, so that it ends there too. */
let wanted = '';
let asking: Promise<SwitchAnswer | undefined> | undefined;

/**
 * Without an answer the server may have changed the place already, and the next renewal would bring its token into
 * this page. So it is asked until it answers: going to a place twice does no harm.
 */
async function askUntilAnswered(): Promise<SwitchAnswer | undefined> {
  const place = wanted;
  try {
    const answer = await postRecord<SwitchAnswer>(place);
    if (place === wanted) return answer;
  } catch (error) {
    if (place === wanted) {
      if (!isAnswerLost(error)) throw error;
      toast.info('La linea non risponde: ci arrivi appena torna.', { id: WAITING });
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
  return askUntilAnswered();
}

function ask(place: string): Promise<SwitchAnswer | undefined> {
  wanted = place;
  asking ??= askUntilAnswered().finally(() => (asking = undefined));
  return asking;
}

/**
 * Starts the client anew in the other place. Fails when the session stays where it was, so that nobody takes one
 * venue for another. False when it was called off.
 */
async function changePlace(place: string, destination: string): Promise<boolean> {
  const answer = await ask(place).catch((error) => (place === wanted ? Promise.reject(error) : undefined));
  if (place !== wanted) return false;
  if (!answer?.accessToken) throw new Error('[consulente] risposta di switch senza token');
  await switchStaffVenue(answer.accessToken);
  sessionStore.remove(SHOWN_VENUE);
  hardNavigate(destination);
  return true;
}

/** Keeps the session where this page is, in case the server has changed the place without an answer. */
function callOff(here: string): void {
  if (!asking) return;
  toast.dismiss(WAITING);
  ask(here).catch(() => undefined);
}

export const switchToRestaurantPanel = (restaurantId: number) => changePlace(panelOf(restaurantId), '/admin');
export const stayInOwnArea = () => callOff(OWN_AREA);

export const switchBackToConsultant = () => changePlace(OWN_AREA, '/consulente');
export const stayInPanel = (restaurantId: number) => callOff(panelOf(restaurantId));
