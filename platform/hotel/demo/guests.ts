/*
 * Gives the demo hotel its guests: the tourist tax settings, past, present and future stays with
 * their payments and charges, and some reviews. For each row of STAYS, welcomeGuests finds the
 * room, adds the stay, and then takes the steps that its status and deposit call for. The rooms
 * must already exist, so furnishBelvedere has to run first. Dates and times are counted from the
 * platform's clock, which keeps the scene current on any day.
 */
import type { HotelReview } from '../../../src/hotel/reviews/reviewsModel';
import type { Demo } from '../../kit/area';
import { openPayment } from '../../cassa/payments';
import { DAY } from '../../kit/clock';
import type { Platform } from '../../kit/platform';
import type { Venue } from '../../kit/store';
import { askAdvance } from '../../reservations/advancePayments';
import { advances } from '../../reservations/advances';
import { hotelRooms, roomTypes } from '../house';
import { hotelReviews } from '../reviews';
import { checkIn, openBill } from '../stayLife';
import { deskPriceCents } from '../stayPrices';
import {
  addStay,
  dayAfter,
  hotelCharges,
  hotelStays,
  touristTaxConfig,
  type Stay,
  type StoredStay,
} from '../stayRecords';

/**
 * Spread into a stay, this replaces the default origin "DESK". Its paidAmountCents also makes
 * welcomeGuests set paidAt, which leads to bookDeposit.
 */
const DEPOSIT = { origin: 'SITE', paidAmountCents: 5000, caparraCents: 5000 } as const;

/** The days of arrival and departure are relative to today. */
const STAYS: [
  guest: string,
  room: string,
  from: number,
  to: number,
  StoredStay['status'],
  Partial<StoredStay>?,
][] = [
  ['Anna Ferri', '203', -9, -6, 'CHECKED_OUT', DEPOSIT],
  ['Paolo Riva', '201', -4, -1, 'CHECKED_OUT', { adults: 1, tassaSoggiornoEsenti: [] }],
  ['Marta Colombo', '204', -3, 0, 'CHECKED_IN', DEPOSIT],
  ['Łukasz Nowak', '205', -2, 2, 'CHECKED_IN'],
  ['Famiglia Bernasconi', '208', -1, 4, 'CHECKED_IN', { ...DEPOSIT, children: 2 }],
  ['Helga Brandt', '301', -2, 0, 'CHECKED_IN', { adults: 1 }],
  ['Giorgio Sala', '204', 0, 2, 'RESERVED', { notes: 'Arriva dopo le 19' }],
  ['Claire Dubois', '310', 0, 3, 'RESERVED', DEPOSIT],
  ['Davide Greco', '302', -1, 1, 'RESERVED', { adults: 1 }],
  ['Elena Marchetti', '304', 6, 8, 'PENDING_CONFIRMATION', { origin: 'SITE', viewed: false }],
];

/**
 * Newest first: the position in the list decides how old a review is.
 */
const REVIEWS: Omit<HotelReview, 'id' | 'createdAt'>[] = [
  {
    ratingOverall: 5,
    ratingRooms: 5,
    ratingCleanliness: 5,
    ratingService: 4,
    guestName: 'Anna F.',
    roomTypeName: 'Doppia vista lago',
    comment: 'Colazione in terrazza davanti alle isole: torneremo in primavera.',
  },
  {
    ratingOverall: 3,
    guestName: 'Paolo R.',
    roomTypeName: 'Singola',
    comment: 'Camera pulita, ma il parcheggio era pieno.',
    ownerReply: 'Ha ragione: da ora il posto auto si prenota insieme alla camera.',
  },
  { ratingOverall: 4 },
];

/** Adds the payment for a deposit, because the cash desk needs to know what guests have paid online. */
function bookDeposit(platform: Platform, venue: Venue, stay: Stay): void {
  // The guest's name becomes the note on both the advance and the payment.
  const { id: bookingId, paidAmountCents, caparraCents, guestName: notes, guestEmail, paidAt = null } = stay;
  const customerEmail = guestEmail ?? null;
  const terms = {
    kind: 'HOTEL',
    bookingId,
    dueCents: paidAmountCents,
    caparraCents,
    customerEmail,
    notes,
  } as const;
  // The payment is opened as already paid. Without a paidAt, the time of the request falls back to
  // the creation of the stay.
  const { id: paymentId } = openPayment(platform, venue, {
    status: 'PAID',
    paymentMethod: 'STRIPE',
    orderIds: [],
    totalCents: paidAmountCents,
    caparraAlreadyPaidCents: 0,
    requestedAt: paidAt ?? stay.createdAt,
    settledAt: paidAt,
    customerEmail,
    notes,
  });
  // Links the new advance to its payment, which must be opened first because its id is needed
  // here.
  advances(venue).change(askAdvance(venue, terms).id, { paymentId });
}

/** Adds the stays of a typical day at the Belvedere's reception, whatever today's date is. */
export function welcomeGuests({ platform, belvedere: venue }: Demo): void {
  // The exact time is for timestamps such as paidAt, and the calendar day is for arrivals and
  // departures.
  const now = platform.clock.now();
  const today = platform.clock.today();
  touristTaxConfig(venue).change({
    enabled: true,
    cents: 200,
    maxNotti: 7,
    esenzioni: ['Residenti nel Comune', 'Persone con disabilità e accompagnatore'].map((etichetta) => ({
      id: venue.store.nextId('taxExemptions'),
      etichetta,
    })),
  });

  for (const [index, [guestName, number, from, to, status, more]] of STAYS.entries()) {
    const room = hotelRooms(venue).find(({ roomNumber }) => roomNumber === number);
    // A row whose room number isn't in the table is skipped without an error.
    if (!room) continue;
    // Departure at 11:00 comes before arrival at 14:00, so two stays can share a room on the same
    // day: today Marta Colombo leaves 204 and Giorgio Sala arrives there.
    const period = {
      checkinAt: `${dayAfter(today, from)}T14:00`,
      checkoutAt: `${dayAfter(today, to)}T11:00`,
    };
    // The row's own values come last and override the defaults, such as 2 adults or the origin
    // "DESK". A stay with a paid amount counts as paid 14 days ago.
    const stay = addStay(platform, venue, {
      ...period,
      roomId: room.id,
      guestName,
      guestEmail: `ospite${index + 1}@posta.example`,
      guestPhone: `+39 333 555 01${index}0`,
      billingUnit: 'NIGHTLY',
      adults: 2,
      children: 0,
      status,
      leftOn: status === 'CHECKED_OUT' ? dayAfter(today, to) : undefined,
      origin: 'DESK',
      viewed: true,
      totalAmountCents: deskPriceCents(venue, roomTypes(venue).get(room.roomTypeId), 'NIGHTLY', period, 2),
      paidAt: more?.paidAmountCents ? new Date(now.getTime() - 14 * DAY).toISOString() : undefined,
      ...more,
    });
    if (stay.paidAt) bookDeposit(platform, venue, stay);
    // Guests in the house are checked in, and those who have left get a bill. Stays that are
    // reserved or await confirmation get neither.
    if (status === 'CHECKED_IN') checkIn(platform, venue, stay);
    if (status === 'CHECKED_OUT') openBill(platform, venue, stay);
    // Moves the stay's charges to its day of arrival: with from at -9, they are dated nine days
    // ago. This has to follow checkIn and openBill to include any charges they add.
    const chargedAt = new Date(now.getTime() + from * DAY).toISOString();
    for (const { id } of hotelCharges(venue).where(({ stayId }) => stayId === stay.id))
      hotelCharges(venue).change(id, { chargedAt });
  }

  // Added after the loop, so that this charge keeps the current time instead of moving back to the
  // arrival.
  for (const { id: stayId } of hotelStays(venue).where(({ roomNumber }) => roomNumber === '205'))
    hotelCharges(venue).add({
      stayId,
      chargeType: 'MINIBAR',
      description: 'Acqua e prosecco',
      amountCents: 1150,
      chargedAt: now.toISOString(),
      automatic: false,
      viewed: true,
    });

  // The reviews are 5, 10 and 15 days old.
  for (const [index, review] of REVIEWS.entries())
    hotelReviews(venue).add({
      ...review,
      createdAt: new Date(now.getTime() - (index + 1) * 5 * DAY).toISOString(),
    });
}
