import type { BillingUnit, RoomStatus } from '../../hotel/hotelModel';
import type { MobileTileTone } from '../MobileTile';

export const ROOM_STATUS_LABELS: Record<RoomStatus, string> = {
  AVAILABLE: 'libera',
  OCCUPIED: 'occupata',
  CLEANING: 'in pulizia',
  OUT_OF_ORDER: 'fuori servizio',
};

export const ROOM_STATUS_TONES: Record<RoomStatus, MobileTileTone> = {
  AVAILABLE: 'neutral',
  OCCUPIED: 'other',
  CLEANING: 'ready',
  OUT_OF_ORDER: 'late',
};

export const ROOM_TYPE_BILLING_LABELS: Record<BillingUnit, string> = {
  NIGHTLY: 'a notte',
  DAILY: 'giornaliero',
  HOURLY: 'a ora',
};

/** True if rooms have names, as in many B&Bs: "Ginestra" or "Lavanda" would break on a tile made for "101". */
export const haveNames = (rooms: readonly { roomNumber: string }[]) =>
  rooms.some(({ roomNumber }) => /\S{6}/.test(roomNumber));
