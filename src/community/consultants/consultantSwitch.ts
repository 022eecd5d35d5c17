import { toast } from '../../ui/notices';
import { sessionStore } from '../../core/browserStorage';
import { postRecord } from '../../core/http/apiClient';
import { isAnswerLost } from '../../core/http/errors';
import { hardNavigate } from '../../core/page/address';
import { switchStaffVenue } from '../../core/session/sessionLifecycle';

/** Switches the session of a consultant between their own area and the panels of their venues. */

interface SwitchAnswer {
  accessToken?: string;
}

const SWITCH = '/api/consultant/switch';
const OWN_AREA = `${SWITCH}/back`;
const panelOf = (restaurantId: number) => `${SWITCH}/${restaurantId}`;

/** The storage key for the venue that this tab shows. The panel warns if another tab has switched to another one. */
export const SHOWN_VENUE = 'brisko.consultant.shownVenue';

const PAUSE_MS = 3000;
const WAITING = 'consultant-switch';

/** The place that was requested last. Requests run one after the other, so that the server ends up there, too. */
let wanted = '';
let asking: Promise<SwitchAnswer | undefined> | undefined;

/**
 * Repeats the request until the server answers. If an answer is lost, the server may have switched already, and the
 * next token refresh would silently switch this page. Requesting the same place twice does no harm.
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
 * Switches the session, and restarts the app in the new place. Rejects if the session hasn't changed, so that nobody
 * mistakes one venue for another. Resolves with false if the switch was called off.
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

/** Calls off a switch. The server may have switched already, so ask it to return to this page's place. */
function callOff(here: string): void {
  if (!asking) return;
  toast.dismiss(WAITING);
  ask(here).catch(() => undefined);
}

export const switchToRestaurantPanel = (restaurantId: number) => changePlace(panelOf(restaurantId), '/admin');
export const stayInOwnArea = () => callOff(OWN_AREA);

export const switchBackToConsultant = () => changePlace(OWN_AREA, '/consulente');
export const stayInPanel = (restaurantId: number) => callOff(panelOf(restaurantId));
