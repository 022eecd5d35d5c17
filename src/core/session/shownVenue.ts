import { buildSettings } from '../buildSettings';
import { TIMEOUT_MS } from '../http/answers';
import { send } from '../http/send';
import { hardNavigate, isReloadingApp } from '../page/address';
import type { StaffSession } from './staffSession';
import { getStaffAccessToken, refreshStaffTokens } from './tokens';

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

/** Renews the session, and sees to it that nothing is sent again to another venue. */
export async function renewStaffSession(): Promise<void> {
  await refreshStaffTokens();
  if (shownVenue === undefined) return;
  const { data } = await send<StaffSession>({
    url: `${buildSettings.platformOrigin}/api/auth/me`,
    headers: { Authorization: `Bearer ${await getStaffAccessToken()}` },
    timeout: TIMEOUT_MS,
    withCredentials: true,
  });
  keepToShownVenue(data);
}
