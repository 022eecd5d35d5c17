import { hardNavigate, isReloadingApp } from '../page/address';
import type { StaffSession } from './staffSession';
import { getStaffAccessToken } from './tokens';

/**
 * A consultant works in several venues with one session, and when it is renewed, the server decides in which of them it
 * continues. But the page, and what the consultant has typed there, belongs to one venue only.
 */
let shownVenue: number | undefined;

/** Reloads the app in the consultant's own area if their session has left this page's venue. */
export function keepToShownVenue({ consultant, restaurantId }: StaffSession): void {
  // The consultant may already be on the way to another venue.
  if (isReloadingApp()) return;
  if (consultant && shownVenue !== undefined && shownVenue !== restaurantId)
    hardNavigate('/consulente?uscito=1');
  shownVenue = consultant ? restaurantId : undefined;
}

/** The page stays after a sign-out, and the next member signs in on it. */
export const forgetShownVenue = () => void (shownVenue = undefined);

/** Set by the staff's pages. Guests load this file, too, but don't need the code of the check. */
let checkVenueOf: ((token: string) => Promise<void>) | undefined;
export const checkTokensWith = (check: typeof checkVenueOf) => void (checkVenueOf = check);

/**
 * Returns the token for requests that must stay in this page's venue. Never resolves if the session has moved to
 * another one, because the page reloads.
 */
export async function getVenueToken(): Promise<string | undefined> {
  const token = await getStaffAccessToken();
  if (!token || shownVenue === undefined) return token;
  await checkVenueOf?.(token);
  return isReloadingApp() ? new Promise(() => undefined) : token;
}
