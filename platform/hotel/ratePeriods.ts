/*
 * Manages the periods in which a room type has its own prices. The routes are nested under a room
 * type, and a period is compared only with the others of that type, so different types can have
 * seasons on the same dates. Both the first and the last day belong to a period.
 */
import type { RatePeriod } from '../../src/hotel/hotelModel';
import { atLeast, integer, orNull, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { mayEditRooms, mayReadHouse, nameUpTo, ratePeriods, roomTypes } from './house';

/**
 * Zero is refused here, although a room type's base price may be zero.
 */
const price = atLeast(1, integer);

/**
 * The pattern checks the shape and Date.parse the value, so month 13 is refused. The date stays a
 * string, and in this format alphabetical order is also date order.
 */
function day(value: unknown, name: string): string {
  const written = text(value, name);
  const isDay = /^\d{4}-\d\d-\d\d$/.test(written) && !Number.isNaN(Date.parse(written));
  return isDay ? written : refuse(400, `Il campo «${name}» non è una data.`);
}

const fields = {
  name: nameUpTo(120),
  startDate: day,
  endDate: day,
  nightlyPriceCents: price,
  dailyPriceCents: orNull(price),
  hourlyPriceCents: orNull(price),
};

/**
 * Leaves roomTypeId out of the result, because RatePeriod doesn't have it.
 */
function ratePeriodsOf(venue: Venue, typeId: number): RatePeriod[] {
  const { id } = roomTypes(venue).get(typeId);
  return ratePeriods(venue)
    .all()
    .flatMap(({ roomTypeId, ...period }) => (roomTypeId === id ? [period] : []));
}

function readPeriod(body: unknown, others: RatePeriod[]) {
  const period = readAll(body, fields);
  // A period of a single day is allowed.
  if (period.endDate < period.startDate) refuse(400, 'Il periodo finisce prima di cominciare.');
  // Two periods overlap if each starts no later than the other ends. After one that ends on 08-31,
  // the next can start on 09-01 but not on 08-31.
  if (others.some(({ startDate, endDate }) => startDate <= period.endDate && period.startDate <= endDate))
    refuse(409, 'Il periodo si sovrappone a un altro della stessa tipologia.');
  return period;
}

/** Returns the other periods of the room type. Refuses the request if the period belongs to another type. */
function periodsBeside(venue: Venue, typeId: number, periodId: number): RatePeriod[] {
  const periods = ratePeriodsOf(venue, typeId);
  if (!periods.some(({ id }) => id === periodId)) refuse(404, 'Questo periodo non esiste più.');
  return periods.filter(({ id }) => id !== periodId);
}

export function ratePeriodRoutes(server: Server): void {
  const path = '/api/hotel/room-types/:typeId/rate-periods';

  server.get(path, mayReadHouse, ({ venue, params }) => ratePeriodsOf(venue, Number(params.typeId)));

  server.post(path, mayEditRooms, ({ venue, params, body }) => {
    const roomTypeId = Number(params.typeId);
    ratePeriods(venue).add({ ...readPeriod(body, ratePeriodsOf(venue, roomTypeId)), roomTypeId });
  });

  server.put(`${path}/:id`, mayEditRooms, ({ venue, params, id, body }) => {
    ratePeriods(venue).change(id, readPeriod(body, periodsBeside(venue, Number(params.typeId), id)));
  });

  server.delete(`${path}/:id`, mayEditRooms, ({ venue, params, id }) => {
    // Called for its check alone: without it, a period could be deleted through the path of
    // another room type.
    periodsBeside(venue, Number(params.typeId), id);
    ratePeriods(venue).remove(id);
  });
}
