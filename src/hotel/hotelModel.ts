import { withDefaults } from '../core/http/withDefaults';

/** The records that all of the hotel's screens share. Each screen has its own words for the codes. */

export const BILLING_UNITS = ['NIGHTLY', 'DAILY', 'HOURLY'] as const;
export type BillingUnit = (typeof BILLING_UNITS)[number];

export const ROOM_STATUSES = ['AVAILABLE', 'OCCUPIED', 'CLEANING', 'OUT_OF_ORDER'] as const;
export type RoomStatus = (typeof ROOM_STATUSES)[number];

export const HOUSEKEEPING_STATUSES = ['DIRTY', 'CLEANING', 'CLEAN', 'INSPECTED'] as const;
export type HousekeepingStatus = (typeof HOUSEKEEPING_STATUSES)[number];

export const BAND_PRICING_MODES = ['INCLUDED', 'PERCENT', 'FIXED'] as const;
export type BandPricingMode = (typeof BAND_PRICING_MODES)[number];

// ── Room types ──────────────────────────────────────────────────────────────────────────────────────

export const MAX_ROOM_PHOTOS = 15;

export interface BedRow {
  /** A code of the bed types; empty while none is chosen. */
  type: string;
  count: number;
}

/** Holds together with the type's capacity, never instead of it. 0 admits nobody of the band. */
export interface GuestLimit {
  bandId: number;
  maxCount: number;
}

interface RoomPrices {
  nightlyPriceCents: number;
  dailyPriceCents?: number | null;
  hourlyPriceCents?: number | null;
}

/** A category of rooms, as guests book it. */
export interface RoomType extends RoomPrices {
  id: number;
  name: string;
  /** Persons in one room, of all ages together. */
  capacity: number;
  /** The first is the main unit. */
  billingUnits: BillingUnit[];
  description?: string | null;
  amenities: string[];
  /** The first is the cover. */
  photos: string[];
  /** The cover. Types older than the list of photos have only this. */
  imageUrl?: string | null;
  displayOrder: number;
  beds: BedRow[];
  /** A code of the room views; empty for none. */
  view: string;
  guestLimits: GuestLimit[];
  /** False when the venue's site doesn't show the type. */
  published?: boolean;
}

/** Without `guestLimits` the stored limits stay as they are. */
export type RoomTypeBody = Omit<RoomType, 'id' | 'imageUrl' | 'published' | 'displayOrder' | 'guestLimits'> &
  Partial<Pick<RoomType, 'displayOrder' | 'guestLimits'>>;

const fillRoomType = withDefaults<RoomType>({
  name: '',
  nightlyPriceCents: 0,
  billingUnits: [],
  amenities: [],
  photos: [],
  displayOrder: 0,
  beds: [],
  view: '',
  guestLimits: [],
});

export function tidyRoomType(sent: RoomType): RoomType {
  const type = fillRoomType(sent);
  if (type.billingUnits.length === 0) type.billingUnits = ['NIGHTLY'];
  if (type.photos.length === 0 && type.imageUrl) type.photos = [type.imageUrl];
  return type;
}

export const mainUnit = ({ billingUnits }: Pick<RoomType, 'billingUnits'>) => billingUnits[0] ?? 'NIGHTLY';

/** The price in a unit. The nightly price stands in for one that is missing. */
export function basePriceCents(prices: RoomPrices, unit: BillingUnit): number {
  const own = { NIGHTLY: null, DAILY: prices.dailyPriceCents, HOURLY: prices.hourlyPriceCents }[unit];
  return own ?? prices.nightlyPriceCents;
}

export const sortRoomTypes = <Type extends Pick<RoomType, 'id' | 'displayOrder'>>(types: readonly Type[]) =>
  types.toSorted((a, b) => a.displayOrder - b.displayOrder || a.id - b.id);

/** Days on which a type has other prices. Both ends are included: YYYY-MM-DD. */
export interface RatePeriod extends RoomPrices {
  id: number;
  name: string;
  startDate: string;
  endDate: string;
}

export type RatePeriodBody = Required<Omit<RatePeriod, 'id'>>;

// ── Rooms ───────────────────────────────────────────────────────────────────────────────────────────

export interface HotelRoom {
  id: number;
  roomTypeId: number;
  /** Missing once the type was deleted. */
  roomTypeName?: string | null;
  /** "101", "2A" */
  roomNumber: string;
  floor?: number | null;
  notes?: string | null;
  status: RoomStatus;
  housekeepingStatus: HousekeepingStatus;
}

export const tidyRoom = withDefaults<HotelRoom>({ roomNumber: '' });

export interface HotelRoomBody {
  roomTypeId: number;
  roomNumber: string;
  floor?: number;
  notes?: string;
}

/** Room 2 comes before room 10, and 10A after it. */
export const sortRoomsByNumber = <Room extends Pick<HotelRoom, 'roomNumber'>>(rooms: readonly Room[]) =>
  rooms.toSorted((a, b) => a.roomNumber.localeCompare(b.roomNumber, 'it', { numeric: true }));

// ── Guests' ages ────────────────────────────────────────────────────────────────────────────────────

export interface GuestAgeBand {
  id: number;
  label: string;
  minAge: number;
  /** Included. Null for the adults' band, of which there is at most one. */
  maxAge: number | null;
  displayOrder: number;
  pricingMode: BandPricingMode;
  /** For each person and night: a percentage of that night's room price, or cents. */
  priceValue: number;
  /** How many guests of the band pay no supplement. */
  freeQuantity: number;
  /** False for guests without a bed of their own, such as infants in a cot. */
  countsTowardCapacity: boolean;
}

export type GuestAgeBandBody = Omit<GuestAgeBand, 'id'>;

/** Empty for a room without a floor. */
export const floorLabel = (floor: HotelRoom['floor']) => (typeof floor === 'number' ? `Piano ${floor}` : '');
