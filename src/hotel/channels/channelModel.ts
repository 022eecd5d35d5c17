import { formatShortDateTime } from '../../core/text/dates';
import { asArray } from '../../core/text/values';

/** The connection to the channel manager, which passes the hotel's availability on to online travel agencies. */

export interface ChannelMapping {
  roomTypeId: number;
  /** Null if the room type isn't distributed. */
  remoteRoomId: string | null;
  remoteRoomName: string | null;
}

export interface ChannelRoomTypeLink extends ChannelMapping {
  name: string;
  capacity: number;
  mappable: boolean;
  notMappableReason?: string | null;
}

/** A room as the channel manager lists it. */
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
  /** The hotel's code at the channel manager. */
  lcode?: string | null;
  /** The server never returns the key itself. */
  providerKeyMasked?: string | null;
  /** True if a code and a key are stored. */
  connected: boolean;
  /** True if the hotel has switched the channel on. */
  enabled: boolean;
  /** True if availability is really being sent. */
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

/** The unsaved choices by room type. An empty string means "not distributed". */
export type Choices = Record<number, string>;

export const choiceOf = (link: ChannelRoomTypeLink, choices: Choices) =>
  choices[link.roomTypeId] ?? String(link.remoteRoomId ?? '');

// Compares ids as strings, because a select returns strings.
const findRoom = (rooms: ChannelRoom[], choice: string) =>
  rooms.find(({ remoteRoomId }) => String(remoteRoomId) === choice);

/** Includes the chosen room even if the channel no longer lists it, otherwise the choice would be lost silently. */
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

/** Returns a mapping for every room type, including those that can't be mapped. */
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
