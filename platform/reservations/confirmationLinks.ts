/*
 * Mails guests a link to their reservation and answers when they open it. The token leads back to
 * a venue and a reservation, which `linked` looks up and checks anew for each request. From there
 * one address confirms the booking and the other describes what is to be paid first. The link
 * stands for two IDs and no details, so later changes to the row count at once.
 */
import { isClosed, isDayOver } from '../../src/reservations/reservationsModel';
import { confirmCheckouts } from '../cassa/checkouts';
import { DAY } from '../kit/clock';
import { mailedLinks } from '../kit/mailedLinks';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, type Request, type Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { reservations, type StoredReservation } from './reservations';
import { describeWhen } from './staffReservations';
import { prepayOf } from './tablePrepay';

/** The link in the guest's email. It confirms the reservation, unless that must be paid first. */

const links = mailedLinks<{ venueId: number; reservationId: number }>('reservationLinks', 2 * DAY);

export const sendConfirmationLink = (
  platform: Platform,
  venue: Venue,
  row: Stored<StoredReservation>,
  to: string,
) =>
  links.send(
    platform,
    { venueId: venue.id, reservationId: row.id },
    {
      to,
      subject: `${restaurants(platform).get(venue.id).name}: conferma la tua prenotazione`,
      text: `Apri il link per confermare la prenotazione ${describeWhen(row)}.`,
      path: '/prenota/conferma',
    },
  );

/**
 * The prepayment is looked up by reservation at each call, so it must have been asked for before
 * this runs.
 */
export const describeForGuest = (venue: Venue, row: Stored<StoredReservation>) => ({
  guestName: row.guestName,
  guestEmail: row.guestEmail,
  reservationDate: row.reservationDate,
  reservationTime: row.reservationTime,
  guestsCount: row.guestsCount,
  prepay: prepayOf(venue, row.id),
});

function linked({ platform, params }: Request) {
  // Runs before the row is read, so the checks below see whatever it changes.
  confirmCheckouts(platform);
  // Looking up the token must not use it up, because guests may return to the link.
  const { venueId, reservationId } =
    links.peek(platform, params.token ?? '') ?? refuse(400, 'Il link è scaduto o è già stato usato.');
  const venue = venueOf(platform, venueId);
  const row = reservations(venue).find(({ id }) => id === reservationId);
  // A cancelled reservation may still have a working token, so the row decides.
  if (!row || isClosed(row)) refuse(410, 'Questa prenotazione è stata annullata.');
  if (isDayOver(row, platform.clock.now().getTime()))
    refuse(410, 'Il giorno di questa prenotazione è già passato.');
  return { venue, row };
}

function confirm(request: Request) {
  const { venue, row } = linked(request);
  // A second visit finds the row already confirmed and skips to the same message.
  if (row.status === 'PENDING') {
    // Without a prepayment this is undefined, not false, so the booking goes through.
    if (prepayOf(venue, row.id)?.canPayOnsite === false)
      refuse(402, 'Per confermare la prenotazione manca il pagamento.');
    reservations(venue).change(row.id, { status: 'CONFIRMED' });
  }
  // The link stays valid: guests may open it on another device, or their mail program may have opened it first.
  return { message: `${restaurants(venue).get(venue.id).name} ti aspetta: tavolo ${describeWhen(row)}.` };
}

function describePrepay(request: Request) {
  const { venue, row } = linked(request);
  const { slug, name } = restaurants(venue).get(venue.id);
  const reservation = describeForGuest(venue, row);
  if (!reservation.prepay) refuse(409, "Non c'è nulla da pagare.");
  return { reservationId: row.id, restaurantSlug: slug, restaurantName: name, ...reservation };
}

export function confirmationLinkRoutes(server: Server): void {
  const PATH = '/api/public/reservations/confirm/:token';
  server.get(PATH, anyone, confirm);
  server.get(`${PATH}/prepay`, anyone, describePrepay);
}
