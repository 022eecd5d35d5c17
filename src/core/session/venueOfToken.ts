import { buildSettings } from '../buildSettings';
import { TIMEOUT_MS } from '../http/answers';
import { errorStatus } from '../http/errors';
import { send } from '../http/send';
import { keepToShownVenue } from './shownVenue';
import type { StaffSession } from './staffSession';

/** The last access token that was checked, with the outcome. */
let looked: { token: string; outcome: Promise<void> } | undefined;

/**
 * Checks in which venue a token works, once for each new token: another tab or a stream may have renewed the session,
 * and the answer with its venue may be lost. Fails if nobody knows where a call with it would end up.
 */
export async function checkVenueOf(token: string): Promise<void> {
  if (looked?.token !== token) looked = { token, outcome: readVenueOf(token) };
  const look = looked;
  await look.outcome.catch((error) => {
    if (looked === look) looked = undefined;
    // The call itself will be refused, too, and then renews the session.
    if (errorStatus(error) !== 401) throw error;
  });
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
