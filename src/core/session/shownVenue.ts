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

/** The staff's pages bring it: guests fetch this file, too, and have no use for that one. */
let checkVenueOf: ((token: string) => Promise<void>) | undefined;
export const checkTokensWith = (check: typeof checkVenueOf) => void (checkVenueOf = check);

/**
 * The token for whatever must stay in the venue of this page. It never comes when the session has moved on: the page
 * starts anew.
 */
export async function getVenueToken(): Promise<string | undefined> {
  const token = await getStaffAccessToken();
  if (!token || shownVenue === undefined) return token;
  await checkVenueOf?.(token);
  return isReloadingApp() ? new Promise(() => undefined) : token;
}
