/*
 * Carries out the steps of a stay, each with its side effects: mails, refunds, bill lines, the
 * state of the room and the booking channel. Each step takes the stay as stored and returns it as
 * changed. Check-in opens the bill from the changed stay, and later corrections of the tax go
 * through the same function that wrote its first line.
 */
import { formatDateIt } from '../../src/core/text/dates';
import { formatEuroCents } from '../../src/core/text/money';
import { pluralize } from '../../src/core/text/values';
import type { HotelCharge } from '../../src/hotel/charges/chargesModel';
import type { RoomStatus } from '../../src/hotel/hotelModel';
import type { Platform } from '../kit/platform';
import type { Venue } from '../kit/store';
import { refundStay } from '../reservations/advances';
import { restaurants } from '../venue/venues';
import { requeue } from './channelLink';
import { hotelRooms } from './house';
import { changeHousekeeping } from './housekeeping';
import {
  confirmationNumberOf,
  currentTaxRule,
  hotelCharges,
  hotelStays,
  nightsOf,
  payingGuests,
  taxDueCents,
  type Stay,
} from './stayRecords';

/** The steps of a stay, for both reception and the website. The callers check whether a step is allowed. */

function mailGuest(platform: Platform, venue: Venue, stay: Stay, subject: string, more = ''): void {
  // A stay without an e-mail address goes through the same steps, just without a mail.
  if (!stay.guestEmail) return;
  const [from, to] = [stay.checkinAt, stay.checkoutAt].map(formatDateIt);
  platform.mail.send({
    to: stay.guestEmail,
    subject: `${subject} · ${restaurants(platform).get(venue.id).name}`,
    text: `${subject}: ${confirmationNumberOf(stay)}, ${stay.roomTypeName}, dal ${from} al ${to}.${more}`,
  });
}

export function confirm(platform: Platform, venue: Venue, stay: Stay): Stay {
  mailGuest(platform, venue, stay, 'Prenotazione confermata');
  return hotelStays(venue).change(stay.id, { status: 'RESERVED' });
}

export function cancel(platform: Platform, venue: Venue, stay: Stay): Stay {
  // The refund is made before the mail is written, because the mail names the amount that was
  // really refunded. If that is zero, the sentence is left out.
  const refundedCents = refundStay(venue, stay);
  const refund = refundedCents > 0 ? ` Ti rimborsiamo ${formatEuroCents(refundedCents)}.` : '';
  mailGuest(platform, venue, stay, 'Prenotazione annullata', refund);
  requeue(platform, venue);
  return hotelStays(venue).change(stay.id, { status: 'CANCELLED' });
}

type AutomaticLine = Pick<HotelCharge, 'chargeType' | 'description' | 'amountCents'>;

/** Keeps one automatic charge of each type on the bill. An amount of zero removes it. */
function keepAutomaticLine(platform: Platform, venue: Venue, stay: Stay, wanted: AutomaticLine): void {
  const { chargeType, description, amountCents } = wanted;
  const charges = hotelCharges(venue);
  const line = charges.find(
    (row) => row.stayId === stay.id && row.automatic && row.chargeType === chargeType,
  );
  // An existing line is changed in place and keeps its id and the time of its charge. That makes
  // the function repeatable: a second call with the same amount adds nothing to the bill.
  if (line && amountCents > 0) charges.change(line.id, { description, amountCents });
  else if (line) charges.remove(line.id);
  else if (amountCents > 0)
    charges.add({
      ...wanted,
      stayId: stay.id,
      chargedAt: platform.clock.now().toISOString(),
      automatic: true,
      viewed: true,
    });
}

/**
 * Can run again during the stay, for instance after exemptions were declared. With one paying
 * guest, 3 nights and 200 cents, the line reads "1 ospite × 3 notti × 2,00 €" and costs 600. If
 * everybody is exempt, the amount is 0 and the line disappears.
 */
export function postTouristTax(platform: Platform, venue: Venue, stay: Stay): void {
  const guests = pluralize(payingGuests(stay), 'ospite', 'ospiti');
  keepAutomaticLine(platform, venue, stay, {
    chargeType: 'TASSA_SOGGIORNO',
    description: `${guests} × ${pluralize(stay.tax.nights, 'notte', 'notti')} × ${formatEuroCents(stay.tax.rateCents)}`,
    amountCents: taxDueCents(stay),
  });
}

export function openBill(platform: Platform, venue: Venue, stay: Stay): void {
  // The last text is for day use: a stay that ends on the day it began has 0 nights.
  const length = pluralize(nightsOf(stay), 'notte', 'notti', 'uso diurno');
  keepAutomaticLine(platform, venue, stay, {
    chargeType: 'ROOM_RATE',
    description: `${stay.roomTypeName || 'Camera'}, ${length}`,
    amountCents: stay.totalAmountCents,
  });
  postTouristTax(platform, venue, stay);
}

/** Changes the status of a room, unless it is out of order: it stays so until somebody reports that it is repaired. */
function markRoom(venue: Venue, roomId: number, status: RoomStatus): void {
  if (hotelRooms(venue).get(roomId).status !== 'OUT_OF_ORDER') hotelRooms(venue).change(roomId, { status });
}

export function checkIn(platform: Platform, venue: Venue, booked: Stay): Stay {
  // Tax that was collected online keeps the rule stored with that payment, so a later change of
  // the rate doesn't touch it. Otherwise the rule is read anew, and replaces the one from the day
  // of the booking.
  const tax = booked.tassaSoggiornoIncassataOnlineCents ? booked.tax : currentTaxRule(venue, booked);
  const stay = hotelStays(venue).change(booked.id, { status: 'CHECKED_IN', tax });
  // Needs the changed stay, because `booked` still carries the old tax rule.
  openBill(platform, venue, stay);
  markRoom(venue, stay.roomId, 'OCCUPIED');
  return stay;
}

export function checkOut(platform: Platform, venue: Venue, stay: Stay): Stay {
  markRoom(venue, stay.roomId, 'CLEANING');
  // This call is made for a room that is out of order too, although markRoom leaves the status of
  // such a room alone.
  changeHousekeeping(platform, venue, stay.roomId, 'DIRTY');
  requeue(platform, venue);
  return hotelStays(venue).change(stay.id, { status: 'CHECKED_OUT', leftOn: platform.clock.today() });
}
