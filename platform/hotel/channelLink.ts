/*
 * Keeps one connection record for each venue and derives from it the state, the match of each room
 * type and the updates to send. No timer empties the queue: `describeChannel` first sends what is
 * due, so the work happens when somebody asks for the status. The state isn't stored, so code that
 * changes the link has to call `requeue` afterwards to keep the queue in line with it.
 */
import type {
  ChannelMapping,
  ChannelRoomTypeLink,
  ChannelState,
} from '../../src/hotel/channels/channelModel';
import { mainUnit } from '../../src/hotel/hotelModel';
import { SECOND } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { venueRecord, type Venue } from '../kit/store';
import { readChannelRooms } from './channelManager';
import { roomTypesOf } from './roomTypes';

/** A hotel's connection to its channel manager, and the queue of updates for it. */

export interface ChannelLink {
  lcode: string;
  /** The key itself isn't stored: the simulated channel manager recognises it by its hash. */
  keyPrint: string;
  keyMask: string | null;
  /**
   * Set after the channel has accepted the code and key, and cleared when they are saved again or
   * refused.
   */
  verified: boolean;
  enabled: boolean;
  mappings: ChannelMapping[];
  /** The channel's rooms whose availability still has to be sent. */
  queue: string[];
  /**
   * In milliseconds, as the start of the wait before sending.
   */
  queuedAt: number;
  /**
   * How many rooms the channel refused in the last push. Queueing again resets it to zero.
   */
  failedCount: number;
  /**
   * The last push in which the channel accepted at least one room.
   */
  lastSyncAt: string | null;
  lastError: string | null;
  lastErrorAt: string | null;
}

export const channelLink = venueRecord<ChannelLink>('hotelChannel', {
  lcode: '',
  keyPrint: '',
  keyMask: null,
  verified: false,
  enabled: false,
  mappings: [],
  queue: [],
  queuedAt: 0,
  failedCount: 0,
  lastSyncAt: null,
  lastError: null,
  lastErrorAt: null,
});

const PUSH_TAKES = 5 * SECOND;

/**
 * The keys are also the possible results of `stateOf`, so a new state needs its label and reason
 * here.
 */
const STATES = {
  NON_COLLEGATO: ['Non collegato', 'Inserisci il codice struttura e la chiave del tuo pannello.'],
  DA_VERIFICARE: ['Da verificare', 'Codice e chiave sono salvati, ma il canale non li ha ancora accettati.'],
  SENZA_ACCOSTAMENTI: ['Senza accostamenti', 'Il collegamento funziona. Accosta almeno una tipologia.'],
  SPENTO: ['Spento', 'È tutto pronto: accendi il canale per distribuire la disponibilità.'],
  ATTIVO: ['Attivo', 'La disponibilità delle tipologie accostate esce verso le OTA.'],
} as const;

function linksOf(venue: Venue): ChannelRoomTypeLink[] {
  const { mappings } = channelLink(venue).get();
  // Starts from the room types, not from the mappings, so unmatched types are listed too, and a
  // mapping for a type that no longer exists is ignored.
  return roomTypesOf(venue).map((type) => {
    const mappable = mainUnit(type) === 'NIGHTLY';
    // The order of the fields matters: a stored mapping replaces the two nulls, and without one
    // they remain. Name and capacity come from the room type itself.
    return {
      roomTypeId: type.id,
      remoteRoomId: null,
      remoteRoomName: null,
      ...mappings.find(({ roomTypeId }) => roomTypeId === type.id),
      name: type.name,
      capacity: type.capacity,
      mappable,
      notMappableReason: mappable ? null : 'I portali vendono solo camere a notte.',
    };
  });
}

/**
 * A stored match isn't enough: if the type's main unit is no longer the night, its room is left
 * out.
 */
const distributedRooms = (venue: Venue) =>
  linksOf(venue).flatMap(({ mappable, remoteRoomId }) => (mappable && remoteRoomId ? [remoteRoomId] : []));

/**
 * Returns the first step that is still to be done, so the order of the checks matters. A link that
 * is enabled and verified but has no matched rooms is `SENZA_ACCOSTAMENTI`, not `ATTIVO`.
 */
export function stateOf(venue: Venue): keyof typeof STATES {
  const { keyPrint, verified, enabled } = channelLink(venue).get();
  if (!keyPrint) return 'NON_COLLEGATO';
  if (!verified) return 'DA_VERIFICARE';
  if (distributedRooms(venue).length === 0) return 'SENZA_ACCOSTAMENTI';
  return enabled ? 'ATTIVO' : 'SPENTO';
}

/** Queues all distributed room types. If the connection isn't active, it empties the queue instead. */
export function requeue(platform: Platform, venue: Venue): number {
  const queue = stateOf(venue) === 'ATTIVO' ? distributedRooms(venue) : [];
  // Replaces the old queue and starts the wait again. With a change at 10:00:00 and another at
  // 10:00:03, the push is due at 10:00:08.
  channelLink(venue).change({ queue, queuedAt: platform.clock.now().getTime(), failedCount: 0 });
  return queue.length;
}

/** Sends the updates that have waited long enough. The channel refuses rooms that it doesn't have. */
function workQueue(platform: Platform, venue: Venue): void {
  const link = channelLink(venue).get();
  // This is when the push was due, not when somebody asked. A status read an hour later still
  // shows the due time.
  const sentAt = new Date(link.queuedAt + PUSH_TAKES);
  if (link.queue.length === 0 || sentAt > platform.clock.now()) return;
  // Without a matching account the list is empty, `every` is then true for each queued ID, and all
  // of them count as failed.
  const rooms = readChannelRooms(platform, link) ?? [];
  const failedCount = link.queue.filter((id) =>
    rooms.every(({ remoteRoomId }) => remoteRoomId !== id),
  ).length;
  // Refused rooms aren't kept for another try. If one of three fails, the sync time moves on and
  // an error is stored as well; if all three fail, the old sync time stays.
  channelLink(venue).change({
    queue: [],
    failedCount,
    lastSyncAt: failedCount < link.queue.length ? sentAt.toISOString() : link.lastSyncAt,
    lastError: failedCount > 0 ? 'Una camera accostata non esiste sul canale.' : null,
    lastErrorAt: failedCount > 0 ? sentAt.toISOString() : null,
  });
}

export function describeChannel(platform: Platform, venue: Venue): ChannelState {
  // Has to run before the link is read below, or the status would still show updates as pending
  // that are already due.
  workQueue(platform, venue);
  const { lcode, keyMask, enabled, queue, failedCount, lastSyncAt, lastError, lastErrorAt } =
    channelLink(venue).get();
  const state = stateOf(venue);
  const [stateLabel, stateReason] = STATES[state];
  const roomTypes = linksOf(venue);
  return {
    state,
    stateLabel,
    stateReason,
    provider: 'WuBook',
    lcode,
    providerKeyMasked: keyMask,
    connected: state !== 'NON_COLLEGATO',
    enabled,
    active: state === 'ATTIVO',
    lastSyncAt,
    pendingCount: queue.length,
    failedCount,
    mappedCount: distributedRooms(venue).length,
    mappableCount: roomTypes.filter(({ mappable }) => mappable).length,
    lastError,
    lastErrorAt,
    roomTypes,
  };
}
