/*
 * Manages a venue's umbrellas: staff add them singly or in blocks, edit, position, deactivate or
 * delete them, and get their QR codes. The stored status and the current rental are merged only on
 * reading, in `describeUmbrella`, and `changeUmbrella` compares with that merged view to tell a
 * new status from one sent back. Numbers stay unique within the venue because each path that sets
 * one looks it up first.
 */
import { byNumber, UMBRELLA_STATUSES, type BeachUmbrella } from '../../src/beach/beachModel';
import {
  atLeast,
  between,
  decimal,
  filledText,
  flag,
  integer,
  json,
  listOf,
  oneOf,
  orNull,
  readAll,
  text,
} from '../kit/fields';
import type { Platform } from '../kit/platform';
import { drawQrCode } from '../kit/png';
import { refuse } from '../kit/refusal';
import { newCodeSecret } from '../kit/secrets';
import { file, type Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { restaurants } from '../venue/venues';
import { rentalDuring } from './availability';
import {
  beachOrders,
  beachRentals,
  beachReservations,
  beachStaff,
  beachUmbrellas,
  type StoredUmbrella,
} from './beach';
import { daysLeft } from './rentals';

const LARGEST_BLOCK = 500;

const number = atLeast(1, integer);
/**
 * Read in the same way when adding one umbrella, adding a block and editing.
 */
const shared = {
  rowLabel: filledText,
  sector: orNull(text),
  lettiniCount: orNull(atLeast(0, integer)),
  priceCents: orNull(atLeast(0, integer)),
};
/**
 * A position is a share from 0 to 1, or null for an umbrella without one, as new umbrellas are.
 */
const fraction = orNull(between(0, 1, decimal));

/** Adds the current rental. The stored status doesn't include it, because it ends with the rental. */
function describeUmbrella(venue: Venue, today: string, stored: Stored<StoredUmbrella>): BeachUmbrella {
  // Takes the token out, since the spread below would otherwise send it with every listed
  // umbrella.
  const { qrToken: _secret, ...umbrella } = stored;
  const rental = rentalDuring(venue, umbrella.id, today);
  // A rental only turns LIBERO into OCCUPATO. Any other stored status is shown as it is, but the
  // renter's name and days are still filled in.
  return {
    ...umbrella,
    status: rental && umbrella.status === 'LIBERO' ? 'OCCUPATO' : umbrella.status,
    rentedToName: rental?.renterName ?? null,
    rentedUntil: rental?.endDate ?? null,
    rentalDaysRemaining: rental ? daysLeft(today, rental.endDate) : null,
  };
}

export const umbrellaNumbered = (venue: Venue, wanted: number) =>
  beachUmbrellas(venue).find((umbrella) => umbrella.number === wanted);

/**
 * `ownId` lets an umbrella keep its number when it is edited. A new umbrella has no ID yet, so any
 * holder of the number is a clash.
 */
function checkNumber(venue: Venue, wanted: number, ownId?: number): void {
  const holder = umbrellaNumbered(venue, wanted);
  if (holder && holder.id !== ownId) refuse(409, `L'ombrellone ${wanted} esiste già.`);
}

/**
 * Doesn't check whether the number is taken: callers must do that first.
 */
const addUmbrella = (venue: Venue, fields: Pick<StoredUmbrella, 'number' | keyof typeof shared>) =>
  beachUmbrellas(venue).add({
    ...fields,
    status: 'LIBERO',
    active: true,
    posX: null,
    posY: null,
    qrToken: newCodeSecret(),
  });

export function addBlock(venue: Venue, body: unknown) {
  const { fromNumber, toNumber, ...fields } = readAll(body, {
    fromNumber: number,
    toNumber: number,
    ...shared,
  });
  // Both ends count, so 11 to 15 is 5 umbrellas. An end before the start gives 0 or less and is
  // refused, and the upper limit is checked before the list of numbers is built.
  const length = toNumber - fromNumber + 1;
  if (length < 1 || length > LARGEST_BLOCK) refuse(400, `Un blocco va da 1 a ${LARGEST_BLOCK} ombrelloni.`);
  // Numbers in use are skipped, and their umbrellas stay unchanged. If 12 and 14 exist, a block
  // from 11 to 15 adds 11, 13 and 15 and returns 3 created, 2 skipped.
  const free = Array.from({ length }, (_, index) => fromNumber + index).filter(
    (one) => !umbrellaNumbered(venue, one),
  );
  for (const one of free) addUmbrella(venue, { ...fields, number: one });
  return { created: free.length, skipped: length - free.length };
}

function changeUmbrella(venue: Venue, today: string, id: number, body: unknown): void {
  const { status, ...fields } = readAll(body, { number, ...shared, status: oneOf(...UMBRELLA_STATUSES) });
  checkNumber(venue, fields.number, id);
  // Don't store a status that the client only sends back: it may come from a rental, and would outlast it.
  const isAsRead = status === describeUmbrella(venue, today, beachUmbrellas(venue).get(id)).status;
  // Suppose a LIBERO umbrella is rented and staff change only its price. The client sends back
  // OCCUPATO, which equals the status shown, so LIBERO stays stored and shows again when the
  // rental ends.
  beachUmbrellas(venue).change(id, isAsRead ? fields : { ...fields, status });
}

/**
 * Past and cancelled uses count too, because nothing is filtered by date or status.
 */
export function isUsed(venue: Venue, id: number): boolean {
  const uses = [...beachReservations(venue).all(), ...beachOrders(venue).all(), ...beachRentals(venue).all()];
  return uses.some(({ umbrellaId }) => umbrellaId === id);
}

function removeUmbrella(venue: Venue, id: number): void {
  // Old records point to the umbrella by ID. The rental list, for one, looks up the number of each
  // rental's umbrella, so a used one has to stay.
  if (isUsed(venue, id))
    refuse(409, 'Questo ombrellone ha avuto prenotazioni, ordini o noleggi: puoi solo disattivarlo.');
  beachUmbrellas(venue).remove(id);
}

function place(venue: Venue, body: unknown): void {
  const changes = listOf(json)(body, 'posizioni').map((change) =>
    readAll(change, { id: integer, posX: fraction, posY: fraction }),
  );
  // Check all umbrellas before moving any, so that an unknown one doesn't leave the change half done.
  for (const { id } of changes) beachUmbrellas(venue).get(id);
  // Only the coordinates change. If an ID comes twice, the later entry wins.
  for (const { id, ...position } of changes) beachUmbrellas(venue).change(id, position);
}

/** Returns the address in the umbrella's QR code. */
export function umbrellaOrderPath(platform: Platform, venue: Venue, id: number): string {
  const umbrella = beachUmbrellas(venue).get(id);
  return `/r/${restaurants(platform).get(venue.id).slug}/ombrellone?u=${id}&n=${umbrella.number}&qr=${umbrella.qrToken}`;
}

export function umbrellaRoutes(server: Server): void {
  const PATH = '/api/beach/umbrellas';
  server.get(PATH, beachStaff, ({ platform, venue }) => {
    const today = platform.clock.today();
    return beachUmbrellas(venue)
      .all()
      .toSorted(byNumber)
      .map((umbrella) => describeUmbrella(venue, today, umbrella));
  });
  server.post(PATH, beachStaff, ({ platform, venue, body }) => {
    const fields = readAll(body, { number, ...shared });
    checkNumber(venue, fields.number);
    return describeUmbrella(venue, platform.clock.today(), addUmbrella(venue, fields));
  });
  server.post(`${PATH}/bulk`, beachStaff, ({ venue, body }) => addBlock(venue, body));
  server.put(`${PATH}/positions`, beachStaff, ({ venue, body }) => place(venue, body));
  server.put(`${PATH}/:id`, beachStaff, ({ platform, venue, id, body }) =>
    changeUmbrella(venue, platform.clock.today(), id, body),
  );
  server.patch(`${PATH}/:id/active`, beachStaff, ({ venue, id, body }) => {
    beachUmbrellas(venue).change(id, readAll(body, { active: flag }));
  });
  server.delete(`${PATH}/:id`, beachStaff, ({ venue, id }) => removeUmbrella(venue, id));

  server.get(`${PATH}/:id/qr`, beachStaff, ({ platform, venue, id }) =>
    file(drawQrCode(platform.link(umbrellaOrderPath(platform, venue, id))), 'image/png'),
  );
  // The token is part of the address in the QR code, so the code has to be printed again: earlier
  // prints carry the old token.
  server.post(`${PATH}/:id/qr-token/regenerate`, beachStaff, ({ venue, id }) => {
    beachUmbrellas(venue).change(id, { qrToken: newCodeSecret() });
  });
}
