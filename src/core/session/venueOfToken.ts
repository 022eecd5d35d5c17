import { buildSettings } from '../buildSettings';
import { TIMEOUT_MS } from '../http/answers';
import { errorStatus } from '../http/errors';
import { send } from '../http/send';
import { keepToShownVenue } from './shownVenue';
import type { StaffSession } from './staffSession';

/** The access token that was looked at last, and what came of it. */
let looked: { token: string; outcome: Promise<void> } | undefined;

/**
 * Another tab or a stream may have renewed the session, and the answer that told its venue may be lost, so each new
 * token is looked at once. Fails when nobody knows where a call with it would end.
 */
export async function checkVenueOf(token: string): Promise<void> {
  if (looked?.token !== token) looked = { token, outcome: readVenueOf(token) };
  const look = looked;
  await look.outcome.catch((error) => {
    if (looked === look) looked = undefined;
    // The call itself will be refused, and the session renewed.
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
