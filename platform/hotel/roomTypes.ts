/*
 * Manages the types of room a hotel offers, for its staff and for guests who book. Requests pass
 * through readRoomType, which checks the fields and the references to age bands, and answers pass
 * through describeRoomType, which adds the values that aren't stored. The list on sale is the
 * staff's list without the unpublished types, and it is empty while the booking engine isn't
 * active.
 */
import { MAX_GUESTS_PER_BAND } from '../../src/hotel/guestAgeBands';
import {
  basePriceCents,
  BILLING_UNITS,
  mainUnit,
  MAX_ROOM_PHOTOS,
  sortRoomTypes,
  type RoomType,
} from '../../src/hotel/hotelModel';
import { normalizeBeds } from '../../src/hotel/hotelWording';
import { hotelBookingEngineState } from '../../src/hotel/settings/hotelSettingsModel';
import { atLeast, between, integer, listOf, oneOf, orNull, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { restaurants } from '../venue/venues';
import {
  cents,
  guestAgeBands,
  hotelRooms,
  mayEditSettings,
  mayReadHouse,
  nameUpTo,
  ratePeriods,
  roomTypes,
  type StoredRoomType,
} from './house';
import { codesOf, ROOM_VIEWS } from './vocabularies';

/**
 * These must come with each save, even when a change concerns another field.
 */
const required = {
  name: nameUpTo(255),
  capacity: atLeast(1, integer),
  billingUnits: listOf(oneOf(...BILLING_UNITS)),
  nightlyPriceCents: cents,
  amenities: listOf(text),
  beds: listOf((row) => readAll(row, { type: text, count: integer })),
  view: oneOf('', ...codesOf(ROOM_VIEWS)),
};

/**
 * None of these has a default here, so a field that isn't sent can be told from one that is.
 */
const optional = {
  dailyPriceCents: orNull(cents),
  hourlyPriceCents: orNull(cents),
  description: orNull(text),
  photos: listOf(text),
  displayOrder: atLeast(0, integer),
  guestLimits: listOf((limit) =>
    readAll(limit, { bandId: integer, maxCount: between(0, MAX_GUESTS_PER_BAND, integer) }),
  ),
};

/** A missing price or description is removed. Missing photos, positions and limits are kept. */
function readRoomType(venue: Venue, body: unknown) {
  const none = { dailyPriceCents: null, hourlyPriceCents: null, description: null };
  // The nulls come first, so that a price or description that was sent replaces them.
  const sent = { ...none, ...read(body, optional), ...readAll(body, required) };
  if (sent.photos && sent.photos.length > MAX_ROOM_PHOTOS)
    refuse(400, `Una tipologia può avere al massimo ${MAX_ROOM_PHOTOS} foto.`);
  const bandIds = guestAgeBands(venue)
    .all()
    .map(({ id }) => id);
  // Stops a limit from pointing to a band that was deleted while the form was open.
  if (sent.guestLimits?.some(({ bandId }) => !bandIds.includes(bandId)))
    refuse(400, "Una delle fasce d'età non esiste più.");
  return { ...sent, beds: normalizeBeds(sent.beds) };
}

/** A room type appears on the website once it has a room and a price. */
function describeRoomType(venue: Venue, type: StoredRoomType): RoomType {
  // One room is enough, whatever its status: a type whose only room is out of order still counts.
  const hasRoom = hotelRooms(venue).find(({ roomTypeId }) => roomTypeId === type.id) !== undefined;
  // The image and the published flag are worked out at each reading, so they follow changes to
  // photos, rooms and prices without a save.
  return {
    ...type,
    imageUrl: type.photos[0] ?? null,
    published: hasRoom && basePriceCents(type, mainUnit(type)) > 0,
  };
}

export const roomTypesOf = (venue: Venue) =>
  sortRoomTypes(roomTypes(venue).all()).map((type) => describeRoomType(venue, type));

/** Returns the room types that guests can book. The hotel's settings explain why there may be none. */
export const roomTypesOnSale = (venue: Venue) =>
  hotelBookingEngineState(restaurants(venue).get(venue.id)).stato === 'attivo'
    ? roomTypesOf(venue).filter(({ published }) => published)
    : [];

export function roomTypeRoutes(server: Server): void {
  server.get('/api/hotel/room-types', mayReadHouse, ({ venue }) => roomTypesOf(venue));

  server.post('/api/hotel/room-types', mayEditSettings, ({ venue, body }) => {
    // A new row needs a value for the fields that readRoomType may leave out. These defaults come
    // first, so anything sent wins. The route for changes has no such defaults, or it would wipe
    // the saved photos and limits.
    const type = roomTypes(venue).add({
      photos: [],
      displayOrder: 0,
      guestLimits: [],
      ...readRoomType(venue, body),
    });
    return describeRoomType(venue, type);
  });

  server.put('/api/hotel/room-types/:id', mayEditSettings, ({ venue, id, body }) =>
    describeRoomType(venue, roomTypes(venue).change(id, readRoomType(venue, body))),
  );

  // Its rooms stay, without a valid type.
  server.delete('/api/hotel/room-types/:id', mayEditSettings, ({ venue, id }) => {
    roomTypes(venue).remove(id);
    // Prices belong to one type and have no use without it, so they go too.
    ratePeriods(venue).removeWhere(({ roomTypeId }) => roomTypeId === id);
  });
}
