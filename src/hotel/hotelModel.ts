import { withDefaults } from '../core/http/withDefaults';

/** The records that all hotel screens share. Each screen has its own texts for the codes. */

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
  /** The code of a bed type. Empty until one is chosen. */
  type: string;
  count: number;
}

/** Limits the guests of an age band, in addition to the room's capacity. 0 means that none are allowed. */
export interface GuestLimit {
  bandId: number;
  maxCount: number;
}

interface RoomPrices {
  nightlyPriceCents: number;
  dailyPriceCents?: number | null;
  hourlyPriceCents?: number | null;
}

/** A category of rooms that guests can book. */
export interface RoomType extends RoomPrices {
  id: number;
  name: string;
  /** The maximum number of guests in a room, regardless of age. */
  capacity: number;
  /** The first is the main unit. */
  billingUnits: BillingUnit[];
  description?: string | null;
  amenities: string[];
  /** The first one is the cover. */
  photos: string[];
  /** The cover. Older room types have only this, and no `photos`. */
  imageUrl?: string | null;
  displayOrder: number;
  beds: BedRow[];
  /** The code of a room view, or empty. */
  view: string;
  guestLimits: GuestLimit[];
  /** False if the venue's site doesn't show the room type. */
  published?: boolean;
}

/** Leave out `guestLimits` to keep the stored ones. */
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

/** Returns the price in a unit. The nightly price is the fallback. */
export function basePriceCents(prices: RoomPrices, unit: BillingUnit): number {
  const own = { NIGHTLY: null, DAILY: prices.dailyPriceCents, HOURLY: prices.hourlyPriceCents }[unit];
  return own ?? prices.nightlyPriceCents;
}

export const sortRoomTypes = <Type extends Pick<RoomType, 'id' | 'displayOrder'>>(types: readonly Type[]) =>
  types.toSorted((a, b) => a.displayOrder - b.displayOrder || a.id - b.id);

/** A period in which a room type has different prices. Both dates are included: YYYY-MM-DD. */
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
  /** Missing if the room type was deleted. */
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

/** Sorts room 2 before room 10, and 10A after it. */
export const sortRoomsByNumber = <Room extends Pick<HotelRoom, 'roomNumber'>>(rooms: readonly Room[]) =>
  rooms.toSorted((a, b) => a.roomNumber.localeCompare(b.roomNumber, 'it', { numeric: true }));

// ── Age bands ───────────────────────────────────────────────────────────────────────────────────────

export interface GuestAgeBand {
  id: number;
  label: string;
  minAge: number;
  /** Included in the band. Null for the adults' band, of which there is at most one. */
  maxAge: number | null;
  displayOrder: number;
  pricingMode: BandPricingMode;
  /** The surcharge per person and night: a percentage of that night's room price, or an amount in cents. */
  priceValue: number;
  /** How many guests of the band pay no surcharge. */
  freeQuantity: number;
  /** False for guests without a bed of their own, such as infants in a cot. */
  countsTowardCapacity: boolean;
}

export type GuestAgeBandBody = Omit<GuestAgeBand, 'id'>;

/** Returns an empty string if the room has no floor. */
export const floorLabel = (floor: HotelRoom['floor']) => (typeof floor === 'number' ? `Piano ${floor}` : '');
