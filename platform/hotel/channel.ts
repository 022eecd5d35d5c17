/*
 * Handles the requests with which a hotel connects to its channel manager, matches room types to
 * the channel's rooms and switches distribution on. The usual path is to save the code and key,
 * verify them, save the mappings and enable the channel. Each of these steps changes the stored
 * link through `changeLink`, which also rebuilds the queue and returns the new status.
 */
import { pluralize } from '../../src/core/text/values';
import { filledText, flag, integer, listOf, orNull, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { fingerprint } from '../kit/secrets';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { channelLink, describeChannel, requeue, stateOf, type ChannelLink } from './channelLink';
import { readChannelRooms } from './channelManager';
import { mayEditRooms } from './house';

const mapping = (row: unknown) =>
  readAll(row, { roomTypeId: integer, remoteRoomId: orNull(text), remoteRoomName: orNull(text) });

/** Shows the last characters of a key, but not of a short one, because they would be most of it. */
const maskOf = (key: string) => `••••${key.length >= 12 ? key.slice(-4) : ''}`;

/**
 * The callers carry on without a check of their own, so they depend on `refuse` to break off the
 * request.
 */
function requireConnection(venue: Venue): void {
  if (stateOf(venue) === 'NON_COLLEGATO') refuse(400, 'Salva prima il codice struttura e la chiave.');
}

/** Any change to the link can change which rooms have to be sent. */
function changeLink(platform: Platform, venue: Venue, fields: Partial<ChannelLink>) {
  // The change has to come before `requeue`, which works out the queue from the stored link. The
  // status comes last so that it counts the new queue.
  channelLink(venue).change(fields);
  requeue(platform, venue);
  return describeChannel(platform, venue);
}

export function channelRoutes(server: Server): void {
  server.get('/api/hotel/channel', mayEditRooms, ({ platform, venue }) => describeChannel(platform, venue));

  server.put('/api/hotel/channel/connection', mayEditRooms, ({ platform, venue, body }) => {
    const { lcode, providerKey } = readAll(body, { lcode: filledText, providerKey: orNull(filledText) });
    // A null key keeps the stored print and mask, so the code can be corrected without typing the
    // key again. Either way the connection must be verified anew.
    const key =
      providerKey === null ? {} : { keyPrint: fingerprint(providerKey), keyMask: maskOf(providerKey) };
    return changeLink(platform, venue, { lcode, ...key, verified: false });
  });

  server.post('/api/hotel/channel/verify', mayEditRooms, ({ platform, venue }) => {
    requireConnection(venue);
    // Checks the stored code and key, not anything in the request. An account without rooms gives
    // an empty list, which still counts as a success.
    const rooms = readChannelRooms(platform, channelLink(venue).get());
    if (!rooms) {
      const lastError = 'Il canale non riconosce questo codice struttura con questa chiave.';
      // The error is stored before the refusal, which ends the request. As `verified` is now
      // false, the queue becomes empty, and `describeChannel` doesn't overwrite this error with
      // the result of a push.
      changeLink(platform, venue, {
        verified: false,
        lastError,
        lastErrorAt: platform.clock.now().toISOString(),
      });
      return refuse(400, lastError);
    }
    return {
      rooms,
      status: changeLink(platform, venue, { verified: true, lastError: null, lastErrorAt: null }),
      message: `Collegamento riuscito: il canale ha ${pluralize(rooms.length, 'camera', 'camere')}.`,
    };
  });

  server.put('/api/hotel/channel/mappings', mayEditRooms, ({ platform, venue, body }) => {
    const { mappings } = readAll(body, { mappings: listOf(mapping) });
    // Unmatched types are dropped first, so several of them may be null. With rooms A, null and A,
    // two IDs are left but just one is distinct, and the request is refused.
    const chosen = mappings.flatMap(({ remoteRoomId }) => remoteRoomId ?? []);
    if (new Set(chosen).size < chosen.length)
      refuse(400, 'Due tipologie non possono andare sulla stessa camera del canale.');
    return changeLink(platform, venue, { mappings });
  });

  server.patch('/api/hotel/channel/enabled', mayEditRooms, ({ platform, venue, body }) => {
    requireConnection(venue);
    // The switch can be on before the link is verified or mapped. `stateOf` looks at it last, so
    // nothing is distributed until the other steps are done.
    return changeLink(platform, venue, readAll(body, { enabled: flag }));
  });

  server.post('/api/hotel/channel/resync', mayEditRooms, ({ platform, venue }) => {
    const queued = requeue(platform, venue);
    // An active link has at least one distributed room, so zero can only mean that it isn't
    // active.
    if (queued === 0) refuse(400, 'Il canale non è attivo.');
    return {
      status: describeChannel(platform, venue),
      message: `Disponibilità rimessa in coda per ${pluralize(queued, 'tipologia', 'tipologie')}.`,
    };
  });
}
