/*
 * Serves the age bands of a hotel's guests: reading, adding, changing, reordering and deleting
 * them. New and changed bands both pass through readBand, which checks the fields first and then
 * compares the band with the others. Room types refer to bands by id in their guest limits, so
 * deleting a band also updates the room types.
 */
import {
  bandName,
  findOverlappingBand,
  MAX_BAND_LABEL_LENGTH,
  MAX_GUEST_AGE,
  MAX_GUEST_AGE_BANDS,
  sortGuestAgeBands,
} from '../../src/hotel/guestAgeBands';
import { BAND_PRICING_MODES, type GuestAgeBand } from '../../src/hotel/hotelModel';
import { atLeast, between, flag, integer, listOf, oneOf, orNull, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { guestAgeBands, mayEditRooms, mayReadHouse, nameUpTo, roomTypes } from './house';

const fields = {
  label: nameUpTo(MAX_BAND_LABEL_LENGTH),
  minAge: between(0, MAX_GUEST_AGE, integer),
  maxAge: orNull(between(0, MAX_GUEST_AGE, integer)),
  displayOrder: integer,
  pricingMode: oneOf(...BAND_PRICING_MODES),
  priceValue: atLeast(0, integer),
  freeQuantity: atLeast(0, integer),
  countsTowardCapacity: flag,
};

/**
 * When a band is changed, the others must not include its stored version, or it would clash with
 * its own name and ages.
 */
function readBand(body: unknown, others: GuestAgeBand[]) {
  const band = readAll(body, fields);
  // Equal ages are fine: a band from 120 to 120 covers a single age.
  if (band.maxAge !== null && band.maxAge < band.minAge) refuse(400, "L'età massima è sotto quella minima.");
  // The limit holds for percentages only, and exactly 100 is allowed.
  if (band.pricingMode === 'PERCENT' && band.priceValue > 100) refuse(400, 'La percentuale supera 100.');
  if (others.some(({ label }) => label.toLowerCase() === band.label.toLowerCase()))
    refuse(400, 'Esiste già una fascia con questo nome.');
  // This also prevents a second band for adults: bands without a maximum age always overlap.
  const overlapped = findOverlappingBand(band, others);
  if (overlapped) refuse(409, `Le età si sovrappongono alla fascia ${bandName(overlapped)}.`);
  return band;
}

export function guestAgeBandRoutes(server: Server): void {
  const path = '/api/hotel/guest-age-bands';

  server.get(path, mayReadHouse, ({ venue }) => sortGuestAgeBands(guestAgeBands(venue).all()));

  server.post(path, mayEditRooms, ({ venue, body }) => {
    const bands = guestAgeBands(venue).all();
    if (bands.length >= MAX_GUEST_AGE_BANDS)
      refuse(400, `Le fasce d'età sono al massimo ${MAX_GUEST_AGE_BANDS}.`);
    return guestAgeBands(venue).add(readBand(body, bands));
  });

  server.put(`${path}/:id`, mayEditRooms, ({ venue, id, body }) => {
    const others = guestAgeBands(venue).where((band) => band.id !== id);
    return guestAgeBands(venue).change(id, readBand(body, others));
  });

  server.put(`${path}/reorder`, mayEditRooms, ({ venue, body }) => {
    const ids = listOf(integer)(body, 'richiesta');
    const bands = guestAgeBands(venue).all();
    // With equal lengths and no band missing, the list holds each id exactly once. For bands 1, 2
    // and 3, the list 1, 2, 2 is refused because 3 is missing.
    if (ids.length !== bands.length || bands.some(({ id }) => !ids.includes(id)))
      refuse(400, "Le fasce sono cambiate nel frattempo: l'ordine è rimasto com'era.");
    // The position becomes the order: the list 3, 1, 2 puts band 3 at 0.
    for (const [displayOrder, id] of ids.entries()) guestAgeBands(venue).change(id, { displayOrder });
  });

  server.delete(`${path}/:id`, mayEditRooms, ({ venue, id }) => {
    guestAgeBands(venue).remove(id);
    // A limit left behind would make readRoomType refuse the room type when it is next saved with
    // that limit.
    for (const type of roomTypes(venue).all())
      roomTypes(venue).change(type.id, {
        guestLimits: type.guestLimits.filter(({ bandId }) => bandId !== id),
      });
  });
}
