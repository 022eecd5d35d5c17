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

/** The form that the three editors of a room type share, and the request body that each of them sends. */

export const MAX_TYPE_NAME_LENGTH = 255;
const DEFAULT_CAPACITY = 2;

/** The highest capacity in the two short editors. Larger dormitories come from the rooms page, and keep their size. */
export const highestCapacity = (type: RoomType | undefined) => Math.max(20, type?.capacity ?? 0);

/** Numbers are kept as typed. Each unit keeps its own price while another one is selected. */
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

/** Returns why the room type can't be saved, with a message for each field. */
export const roomTypeProblems = (form: RoomTypeForm) => ({
  name: !form.name.trim() && 'Scrivi il nome della tipologia.',
  capacity: !parseWholeNumber(form.capacity) && 'Scrivi quante persone ospita: almeno una.',
  price: mainPriceText(form).trim()
    ? isUnreadablePrice(mainPriceText(form)) && INVALID_PRICE_MESSAGE
    : 'Scrivi il prezzo.',
});

/** Returns the typed prices. An invalid one, such as in a unit that is no longer shown, keeps the stored price. */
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

/** Sets a band's limit, or removes it if the text isn't a whole number. Also drops the limits of deleted bands. */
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

// ── Request bodies ──────────────────────────────────────────────────────────────────────────────────

const trimmed = (text: string) => text.trim();

/**
 * How each editor sends an empty text or price. The server treats missing, null and empty ones alike, but if the order
 * or the guest limits are missing, it keeps the stored ones.
 */
const SENT = {
  /** The editor on the rooms page, with all fields. */
  full: {
    text: (typed: string) => typed,
    noText: '',
    noPrice: undefined,
    order: (form: RoomTypeForm) => leadingInteger(form.displayOrder),
  },
  /** The editor on the settings page, without order and guest limits. */
  short: { text: trimmed, noText: null, noPrice: null, order: () => undefined },
  /** The editor on the phone, which only shows the price of the main unit. */
  phone: {
    text: trimmed,
    noText: undefined,
    noPrice: undefined,
    order: (_: RoomTypeForm, stored?: RoomType) => stored?.displayOrder,
  },
};

export type RoomTypeEditorName = keyof typeof SENT;

/** `hasBands` is true if the age bands were loaded, so that the editor has shown their limits. */
export function roomTypeBody(
  editor: RoomTypeEditorName,
  form: RoomTypeForm,
  stored?: RoomType,
  hasBands = false,
): RoomTypeBody {
  const { text, noText, noPrice, order } = SENT[editor];
  const typed = pricesOf(form, stored);

  /** The phone keeps the stored prices that it doesn't show, except that of a unit that was just removed. */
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
