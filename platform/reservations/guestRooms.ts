/*
 * Lets guests look up room types, prices and payment terms, then book a room. `book` checks the
 * period, the guests and the free rooms again, because it can't rely on what was shown before. It
 * stores the stay first; if nothing is due by card, the stay waits for the hotel, otherwise an
 * advance and a checkout are opened for it. The checkout's callbacks then settle the stay: payment
 * confirms it, giving up cancels it.
 */
import { BILLING_UNITS, basePriceCents, mainUnit, sortRoomTypes } from '../../src/hotel/hotelModel';
import { hotelBookingEngineState } from '../../src/hotel/settings/hotelSettingsModel';
import { HIGHEST_TIP_CENTS } from '../../src/ordering/bill/tableCheckoutModel';
import type {
  HotelBookingResult,
  HotelPaymentOptions,
  RoomOffer,
} from '../../src/reservations/hotel/roomBookingModel';
import { payingGuest } from '../cassa/paymentClock';
import { signedInCustomer } from '../customer/customers';
import { guestAgeBands, hotelRooms, nameUpTo, roomTypes, type StoredRoomType } from '../hotel/house';
import { hotelPaymentConfig } from '../hotel/settings';
import { confirm } from '../hotel/stayLife';
import { averagePriceCents, quoteStay, type BandGuests } from '../hotel/stayPrices';
import {
  addStay,
  confirmationNumberOf,
  currentTaxRule,
  dayOf,
  hotelStays,
  isRoomTaken,
  nightsOf,
  taxPeriodsOf,
  touristTaxConfig,
} from '../hotel/stayRecords';
import { readStayPeriod } from '../hotel/stays';
import {
  atLeast,
  between,
  emailAddress,
  filledText,
  flag,
  integer,
  listOf,
  oneOf,
  read,
  readAll,
  text,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { guest, type GuestRequest } from '../ordering/guests';
import { advanceCheckouts, askAdvance, collectsOnline, paymentChoicesOf } from './advancePayments';

/** Room bookings by guests: a request that the hotel confirms by phone, or a payment that confirms the booking. */

type GuestCall = Request & GuestRequest;
type RoomType = Stored<StoredRoomType>;
type Period = ReturnType<typeof readStayPeriod>;

const awaitsPayment = (venue: Venue, id: number) =>
  hotelStays(venue).find((stay) => stay.id === id)?.status === 'AWAITING_PAYMENT';

/** The room is reserved while the guest's payment page is open. */
const roomCheckouts = advanceCheckouts('HOTEL', {
  waitsForPayer: true,
  isOpen: ({ venue, id }) => awaitsPayment(venue, id),
  // The deposit is recorded beside the amount paid, since a refund returns only what exceeds it:
  // of 30600 paid with a deposit of 5000, that is 25600.
  onPaid({ platform, venue, id }, { dueCents, caparraCents }) {
    // The tourist tax comes from the `prepay` that `book` wrote on the stay. It is 0 if only the
    // deposit was due.
    const paid = hotelStays(venue).change(id, {
      paidAmountCents: dueCents,
      caparraCents,
      paidAt: platform.clock.now().toISOString(),
      tassaSoggiornoIncassataOnlineCents: hotelStays(venue).get(id).prepay?.taxCents,
    });
    confirm(platform, venue, paid);
  },
  onAbandoned({ venue, id }) {
    // Checked again so that giving up on an old page can't cancel a stay that was paid or closed
    // meanwhile.
    if (awaitsPayment(venue, id)) hotelStays(venue).change(id, { status: 'CANCELLED' });
  },
});

function paymentOptions(venue: Venue): HotelPaymentOptions {
  const { caparraPerRoomCents, allowOnsitePayment } = hotelPaymentConfig(venue).get();
  const { enabled, cents, maxNotti } = touristTaxConfig(venue).get();
  // With the tourist tax switched off the rate is sent as 0, whatever amount is still stored.
  return {
    caparraPerRoomCents,
    allowOnsitePayment,
    onlinePaymentAvailable: collectsOnline(venue),
    touristTaxPerAdultNightCents: enabled ? cents : 0,
    touristTaxMaxNights: maxNotti,
    touristTaxPeriods: taxPeriodsOf(venue),
    ...paymentChoicesOf(venue),
  };
}

function bookablePeriod(
  { platform, restaurant, venue }: GuestCall,
  checkin: unknown,
  checkout: unknown,
): Period {
  if (hotelBookingEngineState(restaurant).stato !== 'attivo' || !hotelRooms(venue).find(() => true))
    refuse(404, 'Questo locale non ha camere.');
  const period = readStayPeriod(checkin, checkout);
  // Compares days, not moments: a check-in earlier today is still accepted.
  return dayOf(period.checkinAt) < platform.clock.today()
    ? refuse(400, 'Il giorno del check-in è già passato.')
    : period;
}

const bandCount = (row: unknown) => readAll(row, { bandId: integer, count: atLeast(1, integer) });

/**
 * A missing list is read as an empty one, which `holds` accepts for any type and `book` prices
 * without age bands.
 */
const readGuests = (venue: Venue, rows: unknown): BandGuests[] =>
  listOf(bandCount)(rows ?? [], 'guests').map(({ bandId, count }) => ({
    band: guestAgeBands(venue).get(bandId),
    count,
  }));

/** Reads the IDs of age bands and the number of guests in each: "4:2,7:1". */
const guestsInQuery = ({ venue, query }: GuestCall) =>
  readGuests(
    venue,
    query.guests
      ?.split(',')
      .map((pair) => pair.split(':').map(Number))
      .map(([bandId, count]) => ({ bandId, count })),
  );

/**
 * Checks the beds and each band's own limit. With capacity 2, two adults and an infant fit if the
 * infant's band doesn't count toward capacity. A band without a limit is compared with its own
 * count, so it passes.
 */
function holds({ capacity, guestLimits }: RoomType, guests: BandGuests[]): boolean {
  const beds = guests.reduce((sum, { band, count }) => sum + (band.countsTowardCapacity ? count : 0), 0);
  return (
    beds <= capacity &&
    guests.every(
      ({ band, count }) => count <= (guestLimits.find(({ bandId }) => bandId === band.id)?.maxCount ?? count),
    )
  );
}

/**
 * A type without a base price has no bookable rooms, so it is neither offered nor booked.
 */
const freeRooms = (venue: Venue, type: RoomType, period: Period) =>
  basePriceCents(type, mainUnit(type)) > 0
    ? hotelRooms(venue).where(
        ({ id, roomTypeId, status }) =>
          roomTypeId === type.id && status !== 'OUT_OF_ORDER' && !isRoomTaken(venue, id, period),
      )
    : [];

function listOffers(request: GuestCall): RoomOffer[] {
  const { venue, query } = request;
  const period = bookablePeriod(request, query.checkin, query.checkout);
  const guests = guestsInQuery(request);
  return sortRoomTypes(roomTypes(venue).where((type) => holds(type, guests)))
    .map((type) => ({
      roomTypeId: type.id,
      roomTypeName: type.name,
      description: type.description,
      amenities: type.amenities,
      photos: type.photos,
      capacity: type.capacity,
      availableRooms: freeRooms(venue, type, period).length,
      billingUnits: type.billingUnits.join(','),
      nightlyPriceCents: averagePriceCents(venue, type, 'NIGHTLY', period),
      dailyPriceCents: averagePriceCents(venue, type, 'DAILY', period),
      hourlyPriceCents: averagePriceCents(venue, type, 'HOURLY', period),
      guestLimits: type.guestLimits,
    }))
    .filter(({ availableRooms }) => availableRooms > 0);
}

function quote(request: GuestCall) {
  const { venue, query } = request;
  const period = bookablePeriod(request, `${query.checkin}T14:00`, `${query.checkout}T11:00`);
  const type = roomTypes(venue).get(Number(query.roomTypeId));
  return quoteStay(venue, type, mainUnit(type), period, guestsInQuery(request));
}

/** Returns the amount to pay by card: the deposit, or the whole stay with its tourist tax. */
function advanceOf(venue: Venue, totalCents: number, taxCents: number, payFull: boolean) {
  // Without online payment nothing is due, so `book` stores the stay as a request for the hotel to
  // confirm.
  if (!collectsOnline(venue)) return { dueCents: 0, caparraCents: 0, taxCents: 0 };
  const { caparraPerRoomCents, allowOnsitePayment } = hotelPaymentConfig(venue).get();
  // Never more than the price: a deposit of 10000 on a stay of 8000 becomes 8000. None set counts
  // as 0.
  const caparraCents = Math.min(caparraPerRoomCents ?? 0, totalCents);
  // `allowOnsitePayment` must be exactly false to force full payment; unset leaves the choice to
  // the guest. For a stay of 30000, tax of 600 and a deposit of 5000, the card pays either 30600,
  // or 5000 with no tax in it.
  return payFull || allowOnsitePayment === false
    ? { dueCents: totalCents + taxCents, caparraCents, taxCents }
    : { dueCents: caparraCents, caparraCents, taxCents: 0 };
}

/**
 * Everything is checked before the stay is stored, so a refusal up to that point leaves no stay
 * behind.
 */
function book(request: GuestCall): HotelBookingResult {
  const { platform, venue, restaurant, body } = request;
  const { roomTypeId, payFull, ...wish } = readAll(body, {
    roomTypeId: integer,
    guestName: nameUpTo(255),
    guestEmail: emailAddress,
    guestPhone: filledText,
    billingUnit: oneOf(...BILLING_UNITS),
    payFull: flag,
    checkinAt: text,
    checkoutAt: text,
    adults: atLeast(1, integer),
    children: atLeast(0, integer),
  });
  const more = read(body, {
    tipAmountCents: between(0, HIGHEST_TIP_CENTS, integer),
    guests: listOf(bandCount),
  });
  const period = bookablePeriod(request, wish.checkinAt, wish.checkoutAt);
  const type = roomTypes(venue).get(roomTypeId);
  const guests = readGuests(venue, more.guests);
  // Age bands are optional, so `adults` is held against the capacity too.
  if (!holds(type, guests) || wish.adults > type.capacity)
    refuse(400, 'Questa camera non basta per gli ospiti indicati.');
  // Looked up again, because the offers may be older than another guest's booking. Any free room
  // of the type will do.
  const room =
    freeRooms(venue, type, period)[0] ??
    refuse(409, "Questa camera è appena stata presa: scegline un'altra.");

  // Charge the price that the guest has seen: the quote, or without age bands the offer's price for each night.
  const unit = mainUnit(type);
  // Three nights at an average of 9000 make 27000. A stay without a night is charged as one.
  const totalCents =
    guests.length > 0
      ? quoteStay(venue, type, unit, period, guests).totalCents
      : averagePriceCents(venue, type, unit, period) * Math.max(1, nightsOf(period));
  // Only adults are counted: 200 a night for 3 nights and 2 adults is 1200.
  const { rateCents, nights } = currentTaxRule(venue, period);
  const { dueCents, caparraCents, taxCents } = advanceOf(
    venue,
    totalCents,
    rateCents * nights * wish.adults,
    payFull,
  );
  // The later fields win over the guest's own: the checked period replaces the dates sent, and the
  // type's main unit replaces `billingUnit`. The status must be right from the start, because
  // `isOpen` only accepts a stay that awaits payment.
  const stay = addStay(platform, venue, {
    ...wish,
    ...period,
    billingUnit: unit,
    roomId: room.id,
    status: dueCents > 0 ? 'AWAITING_PAYMENT' : 'PENDING_CONFIRMATION',
    origin: 'SITE',
    totalAmountCents: totalCents,
    customerId: signedInCustomer(request)?.id,
  });
  const result = {
    pendingConfirmation: dueCents === 0,
    confirmationNumber: confirmationNumberOf(stay),
    totalAmountCents: totalCents,
    venuePhone: restaurant.phone,
  };
  if (dueCents === 0) return result;

  const { token } = askAdvance(venue, {
    kind: 'HOTEL',
    bookingId: stay.id,
    dueCents,
    caparraCents,
    customerEmail: wish.guestEmail,
    notes: `${stay.roomTypeName} · ${wish.guestName}`,
  });
  // Must precede the checkout: once that is paid, `onPaid` reads `taxCents` from here.
  hotelStays(venue).change(stay.id, { prepay: { token, dueCents, taxCents } });
  const back = (query: string) => platform.link(`/cliente/prenota/${restaurant.slug}?hotel_payment=${query}`);
  // The guest's body goes first, so that the token and the return addresses set here replace any
  // that were sent. A tip left out becomes 0.
  const { checkoutUrl } = roomCheckouts.open({
    ...request,
    id: stay.id,
    body: {
      ...(body as object),
      prepayToken: token,
      tipAmountCents: more.tipAmountCents ?? 0,
      successUrl: back(`success&stay=${stay.id}&ptk=${token}&session_id={CHECKOUT_SESSION_ID}`),
      cancelUrl: back('cancel'),
    },
  });
  return { ...result, stripeCheckoutUrl: checkoutUrl };
}

/**
 * An open upper age marks a band of adults.
 */
const publicBands = (venue: Venue) =>
  guestAgeBands(venue)
    .all()
    .map(({ id, label, minAge, maxAge, displayOrder }) => ({
      id,
      label,
      minAge,
      maxAge,
      displayOrder,
      adultBand: maxAge === null,
    }));

export function guestRoomRoutes(server: Server): void {
  const BASE = '/api/public/restaurants/:slug/hotel';
  server.get(`${BASE}/payment-options`, guest, ({ venue }) => paymentOptions(venue));
  server.get(`${BASE}/guest-age-bands`, guest, ({ venue }) => publicBands(venue));
  server.get(`${BASE}/availability`, payingGuest, listOffers);
  server.get(`${BASE}/quote`, guest, quote);
  server.post(`${BASE}/book`, payingGuest, book);
  server.post(`${BASE}/verify-payment`, payingGuest, roomCheckouts.verify);
}
