import { randomInt } from 'node:crypto';
import { MINUTE } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { newSecret, sameText, signature } from '../kit/secrets';
import type { Server } from '../kit/server';
import { venueRecord, venueTable, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** The six-digit PIN that guests need to order at a table. Staff tell it to them. */

/** Stored as a signature, not in plain text. Anyone with the records could still guess six digits quickly. */
const orderPin = venueRecord('orderPin', { key: '', signed: '' });

/** Limits the wrong PINs per table, because anyone can scan the code on a table and start guessing. */
const wrongPins = venueTable<{ id: number; tableId: number; at: number }>('wrongPins');
const TRIES = 10;
const REST = 10 * MINUTE;

export function setOrderPin(platform: Platform, venue: Venue, pin: string): string {
  const updatedAt = platform.clock.now().toISOString();
  const key = newSecret();
  orderPin(venue).change({ key, signed: signature(pin, key) });
  restaurants(platform).change(venue.id, { orderPinUpdatedAt: updatedAt });
  return updatedAt;
}

export function checkOrderPin(platform: Platform, venue: Venue, tableId: number, pin: string): void {
  const { key, signed } = orderPin(venue).get();
  if (!key) refuse(409, 'Questo locale non prende ancora ordini dal tavolo: chiama il personale.');

  const now = platform.clock.now().getTime();
  wrongPins(venue).removeWhere(({ at }) => at < now - REST);
  if (wrongPins(venue).where((wrong) => wrong.tableId === tableId).length >= TRIES)
    refuse(429, 'Troppi PIN sbagliati da questo tavolo. Aspetta qualche minuto o chiama il personale.');

  if (sameText(signature(pin, key), signed)) return;
  wrongPins(venue).add({ tableId, at: now });
  refuse(403, 'Il PIN non è giusto: chiedilo al personale e riprova.');
}

export function orderPinRoutes(server: Server): void {
  server.post('/api/restaurant/order-pin/regenerate', staff('RESTAURANT_SETTINGS'), ({ platform, venue }) => {
    const pin = String(randomInt(1_000_000)).padStart(6, '0');
    return { pin, updatedAt: setOrderPin(platform, venue, pin) };
  });
}
