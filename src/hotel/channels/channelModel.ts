import { formatShortDateTime } from '../../core/text/dates';
import { asArray } from '../../core/text/values';

/** The hotel's link to the channel manager, which passes its availability on to the travel agencies. */

export interface ChannelMapping {
  roomTypeId: number;
  /** Null for a type that isn't distributed. */
  remoteRoomId: string | null;
  remoteRoomName: string | null;
}

export interface ChannelRoomTypeLink extends ChannelMapping {
  name: string;
  capacity: number;
  mappable: boolean;
  notMappableReason?: string | null;
}

/** A room as the channel knows it. */
export interface ChannelRoom {
  remoteRoomId: string;
  name?: string | null;
  occupancy?: number | null;
}

export interface ChannelState {
  state: string;
  stateLabel: string;
  stateReason: string;
  provider?: string | null;
  /** The property's code at the channel manager. */
  lcode?: string | null;
  /** The key itself never comes back. */
  providerKeyMasked?: string | null;
  /** A code and a key are stored. */
  connected: boolean;
  /** The property's own switch. */
  enabled: boolean;
  /** Availability really goes out. */
  active: boolean;
  lastSyncAt?: string | null;
  pendingCount: number;
  failedCount: number;
  mappedCount: number;
  mappableCount: number;
  lastError?: string | null;
  lastErrorAt?: string | null;
  roomTypes: ChannelRoomTypeLink[];
}

export const tidyChannelState = (state: ChannelState): ChannelState => ({
  ...state,
  roomTypes: asArray(state.roomTypes),
});

export function channelTone({ state }: ChannelState) {
  if (state === 'ATTIVO') return 'success';
  return state === 'PROVIDER_SCONOSCIUTO' ? 'danger' : 'warning';
}

export function switchHint({ enabled, active }: ChannelState): string {
  if (!enabled) return 'Il canale è spento per questa struttura: nessuna disponibilità esce verso le OTA.';
  return active
    ? 'Il canale è acceso e la disponibilità esce verso le OTA. Spegnerlo ferma subito la distribuzione: da quel momento i calendari vanno aggiornati a mano.'
    : 'L’interruttore di questa struttura è acceso, ma verso le OTA non esce nulla: i calendari dei portali vanno aggiornati a mano.';
}

export const instantText = (instant: string | null | undefined) =>
  instant && !Number.isNaN(Date.parse(instant)) ? formatShortDateTime(instant) : '—';

// ── Mappings ────────────────────────────────────────────────────────────────────────────────────────

/** What staff chose and haven't saved, by room type. An empty text is "not distributed". */
export type Choices = Record<number, string>;

export const choiceOf = (link: ChannelRoomTypeLink, choices: Choices) =>
  choices[link.roomTypeId] ?? String(link.remoteRoomId ?? '');

// A select gives back texts, whatever the channel's ids are.
const findRoom = (rooms: ChannelRoom[], choice: string) =>
  rooms.find(({ remoteRoomId }) => String(remoteRoomId) === choice);

/** A chosen room that the channel no longer lists stays on offer, so that it isn't lost without a word. */
export function roomOptions(link: ChannelRoomTypeLink, choice: string, rooms: ChannelRoom[]) {
  const listed = rooms.map(({ remoteRoomId, name, occupancy }) => ({
    value: String(remoteRoomId),
    label: `${name || remoteRoomId}${occupancy ? ` · ${occupancy} posti` : ''}`,
  }));
  const gone = { value: choice, label: `${link.remoteRoomName || choice} — non più nell'elenco del canale` };
  return [
    { value: '', label: 'Non distribuita' },
    ...listed,
    ...(choice && !findRoom(rooms, choice) ? [gone] : []),
  ];
}

/** One for each type, also for those that can't be mapped. */
export const mappingsOf = (links: ChannelRoomTypeLink[], choices: Choices, rooms: ChannelRoom[]) =>
  links.map((link): ChannelMapping => {
    const choice = choiceOf(link, choices);
    const name = findRoom(rooms, choice)?.name || link.remoteRoomName;
    return {
      roomTypeId: link.roomTypeId,
      remoteRoomId: choice || null,
      remoteRoomName: (choice && name) || null,
    };
  });
