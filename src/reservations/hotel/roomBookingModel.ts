import { parseJson } from '../../core/text/json';
import { cappedNights, taxedNights, touristTaxCents, touristTaxDueNow } from '../../hotel/taxes/touristTax';
import { amountDueNowCents, depositForCount, onsitePaymentAllowed } from '../booking/advancePayment';
import { stayNights } from '../booking/bookingDays';

/** What a guest is offered for his dates, and what it costs him. Amounts are whole cents. */

export interface RoomOffer {
  roomTypeId: number;
  roomTypeName: string;
  description?: string | null;
  /** A list, a JSON list as text, or one amenity. */
  amenities?: string[] | string | null;
  photos?: string[] | null;
  imageUrl?: string | null;
  capacity: number;
  availableRooms: number;
  /** "NIGHTLY,DAILY": the first is the main one. */
  billingUnits?: string | null;
  nightlyPriceCents?: number | null;
  dailyPriceCents?: number | null;
  hourlyPriceCents?: number | null;
  guestLimits?: { bandId: number; maxCount: number }[] | null;
}

export interface PublicAgeBand {
  id: number;
  label: string;
  minAge?: number | null;
  maxAge?: number | null;
  adultBand?: boolean;
  displayOrder?: number | null;
}

export interface HotelPaymentOptions {
  onlinePaymentAvailable?: boolean;
  caparraPerRoomCents?: number | null;
  allowOnsitePayment?: boolean | null;
  touristTaxPerAdultNightCents?: number | null;
  touristTaxMaxNights?: number | null;
  touristTaxPeriods?: string[] | null;
  tipsEnabled?: boolean;
  fiscalInvoiceEnabled?: boolean;
}

export interface HotelQuote {
  totalCents: number;
  roomTotalCents: number;
  guestSupplementCents?: number | null;
}

export interface HotelBookingResult {
  pendingConfirmation?: boolean;
  confirmationNumber: string;
  roomNumber?: string | null;
  totalAmountCents: number;
  venuePhone?: string | null;
  stripeCheckoutUrl?: string | null;
}

export interface StayDates {
  checkin: string;
  checkout: string;
}

export const MAX_BOOKING_GUESTS_PER_BAND = 10;

export const normalizePublicAgeBands = (bands: PublicAgeBand[]) =>
  bands
    .map((band) => ({ ...band, id: Number(band.id) }))
    .filter(({ id }) => Number.isFinite(id))
    .toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0) || a.id - b.id);

export function bandMaxForRoom({ id }: PublicAgeBand, room: RoomOffer | undefined): number {
  const limit = room?.guestLimits?.find(({ bandId }) => bandId === id)?.maxCount ?? Infinity;
  return Math.min(MAX_BOOKING_GUESTS_PER_BAND, Math.max(0, limit));
}

export function bandAgeText({ minAge, maxAge }: PublicAgeBand): string {
  const from = Math.max(0, minAge ?? 0);
  return typeof maxAge === 'number' ? `${from}-${maxAge} anni` : `da ${from} anni`;
}

export const roomMainBillingUnit = ({ billingUnits }: RoomOffer) =>
  billingUnits?.split(',')[0]?.trim() || 'NIGHTLY';

export function roomUnitPriceCents(room: RoomOffer): number {
  const unit = roomMainBillingUnit(room);
  const own = unit === 'DAILY' ? room.dailyPriceCents : room.hourlyPriceCents;
  return (unit === 'NIGHTLY' ? undefined : own) ?? room.nightlyPriceCents ?? 0;
}

export const billingUnitSuffix = (unit: string) => ({ NIGHTLY: '/notte', DAILY: '/giorno' })[unit] ?? '/ora';

export const roomPhotos = ({ photos, imageUrl }: RoomOffer) =>
  photos?.length ? photos : [imageUrl ?? ''].filter(Boolean);

export function roomAmenities({ amenities }: RoomOffer): string[] {
  if (typeof amenities !== 'string') return amenities ?? [];
  const parsed = parseJson(amenities);
  return Array.isArray(parsed) ? parsed.map(String) : [amenities].filter(Boolean);
}

export function guestPhoneProblem(phone: string): string | undefined {
  if (!phone.trim())
    return 'Lascia un numero di telefono: la struttura ti chiama per confermare la prenotazione.';
  return phone.replace(/\D/g, '').length < 6
    ? 'Questo numero sembra incompleto: controllalo, serve alla struttura per chiamarti e confermare la prenotazione.'
    : undefined;
}

/** What the link that led here has chosen already. Its dates hold only together, and only when they lie ahead. */
export function hotelPresetFromQuery(read: (key: string) => string | undefined, today: string) {
  const [checkin = '', checkout = ''] = [read('checkin'), read('checkout')];
  const isStay =
    [checkin, checkout].every((day) => /^\d{4}-\d\d-\d\d$/.test(day)) &&
    today <= checkin &&
    checkin < checkout;
  const id = Number(read('roomTypeId'));
  return {
    roomTypeId: Number.isInteger(id) && id > 0 ? id : undefined,
    dates: isStay ? { checkin, checkout } : undefined,
  };
}

interface AmountInputs extends StayDates {
  /** The whole stay; none while it is not known. */
  totalCents: number | undefined;
  adults: number;
  paymentOptions: HotelPaymentOptions;
  payFull: boolean;
}

/** The tourist tax is collected online only with the whole stay, and nothing is due where nothing can be collected. */
export function hotelBookingAmounts({
  checkin,
  checkout,
  totalCents,
  adults,
  paymentOptions: options,
  payFull,
}: AmountInputs) {
  const {
    touristTaxPerAdultNightCents: rate,
    touristTaxMaxNights: cap,
    touristTaxPeriods: periods,
  } = options;
  const nottiSoggiorno = stayNights(checkin, checkout);
  const incassoOnlineDisponibile = options.onlinePaymentAvailable !== false;
  const caparraCents = incassoOnlineDisponibile ? depositForCount(options.caparraPerRoomCents, 1) : 0;
  const puoSaldareInStruttura = !incassoOnlineDisponibile || onsitePaymentAllowed(options.allowOnsitePayment);
  const pagaTutto =
    !puoSaldareInStruttura || (incassoOnlineDisponibile && payFull && totalCents !== undefined);
  const dovutoOraCameraCents = amountDueNowCents(totalCents ?? 0, caparraCents, pagaTutto);
  const tassaSoggiornoTotaleCents = touristTaxCents(rate, adults, nottiSoggiorno, cap, periods, checkin);
  const tassaDovutaOra = touristTaxDueNow(tassaSoggiornoTotaleCents, pagaTutto && dovutoOraCameraCents > 0);
  const dovutoOraSenzaMancia = dovutoOraCameraCents + tassaDovutaOra;
  return {
    totaleNotoCents: totalCents,
    nottiSoggiorno,
    incassoOnlineDisponibile,
    caparraCents,
    puoSaldareInStruttura,
    pagaTutto,
    dovutoOraCameraCents,
    tassaSoggiornoTotaleCents,
    nottiTassateSoggiorno: taxedNights(periods, checkin, cappedNights(nottiSoggiorno, cap)),
    tassaDovutaOra,
    dovutoOraSenzaMancia,
    serveStepPagamento: dovutoOraSenzaMancia > 0 || (puoSaldareInStruttura && incassoOnlineDisponibile),
    senzaPagamentoOnline: dovutoOraSenzaMancia === 0 && caparraCents === 0,
  };
}

export type HotelAmounts = ReturnType<typeof hotelBookingAmounts>;
