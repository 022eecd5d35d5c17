import { buildSettings } from '../buildSettings';
import { TIMEOUT_MS } from '../http/answers';
import { errorStatus } from '../http/errors';
import { send } from '../http/send';
import { hardNavigate, isReloadingApp } from '../page/address';
import type { StaffSession } from './staffSession';
import { getStaffAccessToken } from './tokens';

/**
 * A consultant works in several venues with one session, and the server decides in which of them a renewal leaves it.
 * What his page shows, and what he has typed there, belongs to one venue only.
 */
let shownVenue: number | undefined;

/** Starts anew in the consultant's own area when his session has left the venue of this page. */
export function keepToShownVenue({ consultant, restaurantId }: StaffSession): void {
  // He may be on his way to another venue already.
  if (isReloadingApp()) return;
  if (consultant && shownVenue !== undefined && shownVenue !== restaurantId)
    hardNavigate('/consulente?uscito=1');
  shownVenue = consultant ? restaurantId : undefined;
}

/** After a sign-out the page stays, and the next member signs in on it. */
export const forgetShownVenue = () => void (shownVenue = undefined);

/** The access token that was looked at last, and what came of it. */
let looked: { token: string; outcome: Promise<void> } | undefined;

/**
 * The token for whatever must stay in the venue of this page. Another tab or a stream may have renewed the session, and
 * the answer that told its venue may be lost, so each new token is looked at once. Fails when nobody knows where a call
 * would end, and never comes when the session has moved on: the page starts anew.
 */
export async function getVenueToken(): Promise<string | undefined> {
  const token = await getStaffAccessToken();
  if (!token || shownVenue === undefined) return token;
  if (looked?.token !== token) looked = { token, outcome: readVenueOf(token) };
  const look = looked;
  await look.outcome.catch((error) => {
    if (looked === look) looked = undefined;
    // The call itself will be refused, and the session renewed.
    if (errorStatus(error) !== 401) throw error;
  });
  return isReloadingApp() ? new Promise(() => undefined) : token;
}

async function readVenueOf(token: string): Promise<void> {
  const { data } = await send<StaffSession>({
    url: `${buildSettings.platformOrigin}/api/auth/me`,
    headers: { Authorization: `Bearer ${token}` },
    timeout: TIMEOUT_MS,
    withCredentials: true,
  });
  keepToShownVenue(data);
}
