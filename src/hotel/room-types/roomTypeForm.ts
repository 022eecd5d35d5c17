import { MAX_GUESTS_PER_BAND, sortGuestAgeBands } from '../guestAgeBands';
import {
  basePriceCents,
  mainUnit,
  type BedRow,
  type BillingUnit,
  type GuestAgeBand,
  type GuestLimit,
  type RoomType,
  type RoomTypeBody,
} from '../hotelModel';
import { leadingInteger, parseWholeNumber } from '../../core/text/wholeNumbers';
import { INVALID_PRICE_MESSAGE, isUnreadablePrice, parseRoomPrice, roomPriceInput } from '../roomPricing';

/** One form under the three editors of a room type, and the body that each of them sends. */

export const MAX_TYPE_NAME_LENGTH = 255;
const DEFAULT_CAPACITY = 2;

/** In the two short editors. A larger dormitory comes from the rooms page, and keeps its size here. */
export const highestCapacity = (type: RoomType | undefined) => Math.max(20, type?.capacity ?? 0);

/** Numbers are held as they were typed. Each unit keeps its own price while another is chosen. */
export interface RoomTypeForm {
  name: string;
  capacity: string;
  displayOrder: string;
  billingUnit: BillingUnit;
  nightlyPrice: string;
  dailyPrice: string;
  hourlyPrice: string;
  description: string;
  amenities: string[];
  photos: string[];
  beds: BedRow[];
  view: string;
  guestLimits: GuestLimit[];
}

export const PRICE_FIELD = { NIGHTLY: 'nightlyPrice', DAILY: 'dailyPrice', HOURLY: 'hourlyPrice' } as const;

export const roomTypeToForm = (type?: RoomType): RoomTypeForm => ({
  name: type?.name ?? '',
  capacity: String(type?.capacity ?? DEFAULT_CAPACITY),
  displayOrder: String(type?.displayOrder ?? 0),
  billingUnit: type ? mainUnit(type) : 'NIGHTLY',
  nightlyPrice: roomPriceInput(type?.nightlyPriceCents ?? 0),
  dailyPrice: roomPriceInput(type?.dailyPriceCents),
  hourlyPrice: roomPriceInput(type?.hourlyPriceCents),
  description: type?.description ?? '',
  amenities: type?.amenities ?? [],
  photos: type?.photos ?? [],
  beds: type?.beds ?? [],
  view: type?.view ?? '',
  guestLimits: type?.guestLimits ?? [],
});

export const capacityOf = (form: RoomTypeForm) => leadingInteger(form.capacity) || DEFAULT_CAPACITY;

export const mainPriceText = (form: RoomTypeForm) => form[PRICE_FIELD[form.billingUnit]];

/** What keeps it from being saved, a sentence for each field. */
export const roomTypeProblems = (form: RoomTypeForm) => ({
  name: !form.name.trim() && 'Scrivi il nome della tipologia.',
  capacity: !parseWholeNumber(form.capacity) && 'Scrivi quante persone ospita: almeno una.',
  price: mainPriceText(form).trim()
    ? isUnreadablePrice(mainPriceText(form)) && INVALID_PRICE_MESSAGE
    : 'Scrivi il prezzo.',
});

/**
 * An editor refuses an unreadable price that it shows. One left behind in a unit that it no longer shows
 * changes nothing: the stored price stays.
 */
function pricesOf(form: RoomTypeForm, stored?: RoomType) {
  const read = (text: string, kept: number | null = null) =>
    isUnreadablePrice(text) ? kept : parseRoomPrice(text);
  return {
    nightlyPriceCents: read(form.nightlyPrice, stored?.nightlyPriceCents) ?? 0,
    dailyPriceCents: read(form.dailyPrice, stored?.dailyPriceCents),
    hourlyPriceCents: read(form.hourlyPrice, stored?.hourlyPriceCents),
  };
}

export const typedBasePrice = (form: RoomTypeForm) => basePriceCents(pricesOf(form), form.billingUnit);

/** What is no whole number takes the band's limit away. Limits of bands that are gone go too. */
export function withGuestLimit(
  limits: GuestLimit[],
  bands: GuestAgeBand[],
  bandId: number,
  text: string,
): GuestLimit[] {
  const count = parseWholeNumber(text);
  const changed = count === null ? [] : [{ bandId, maxCount: Math.min(count, MAX_GUESTS_PER_BAND) }];
  return sortGuestAgeBands(bands).flatMap(({ id }) =>
    id === bandId ? changed : limits.filter((limit) => limit.bandId === id),
  );
}

// ── What is sent ────────────────────────────────────────────────────────────────────────────────────

const trimmed = (text: string) => text.trim();

/**
 * To the server a missing, null or empty price or description is none, while an order and limits that are
 * missing stay as they are. Each editor writes "none" in its own way.
 */
const SENT = {
  /** The rooms page's, with everything. */
  full: {
    text: (typed: string) => typed,
    noText: '',
    noPrice: undefined,
    order: (form: RoomTypeForm) => leadingInteger(form.displayOrder),
  },
  /** The settings page's. It knows neither order nor limits. */
  short: { text: trimmed, noText: null, noPrice: null, order: () => undefined },
  /** The phone's, which shows only the price of the main unit. */
  phone: {
    text: trimmed,
    noText: undefined,
    noPrice: undefined,
    order: (_: RoomTypeForm, stored?: RoomType) => stored?.displayOrder,
  },
};

export type RoomTypeEditorName = keyof typeof SENT;

/** `hasBands`: the age bands were read, and the editor has shown their limits. */
export function roomTypeBody(
  editor: RoomTypeEditorName,
  form: RoomTypeForm,
  stored?: RoomType,
  hasBands = false,
): RoomTypeBody {
  const { text, noText, noPrice, order } = SENT[editor];
  const typed = pricesOf(form, stored);

  /** A price that the phone doesn't show goes back as it is stored, unless its unit was just given up. */
  function price(unit: BillingUnit, field: 'dailyPriceCents' | 'hourlyPriceCents') {
    const isShown = editor !== 'phone' || unit === form.billingUnit;
    const kept = stored?.billingUnits.includes(unit) ? undefined : stored?.[field];
    return (isShown ? typed[field] : kept) ?? noPrice;
  }

  return {
    name: text(form.name),
    capacity: capacityOf(form),
    billingUnits: [form.billingUnit],
    nightlyPriceCents: typed.nightlyPriceCents,
    dailyPriceCents: price('DAILY', 'dailyPriceCents'),
    hourlyPriceCents: price('HOURLY', 'hourlyPriceCents'),
    description: text(form.description) || noText,
    amenities: form.amenities,
    photos: form.photos,
    beds: form.beds,
    view: form.view,
    displayOrder: order(form, stored),
    guestLimits: hasBands ? form.guestLimits : undefined,
  };
}
