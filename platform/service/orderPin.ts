import { randomInt } from 'node:crypto';
import { MINUTE } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { newSecret, sameText, signature } from '../kit/secrets';
import type { Server } from '../kit/server';
import { venueRecord, venueTable, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** The six digits that staff tell the guests at the table: only who has them can order. */

/** Six digits are soon guessed by who has the records; they just don't stand there in the clear. */
const orderPin = venueRecord('orderPin', { key: '', signed: '' });

/** The code on a table can be read by anybody: from each table only so many PINs can be tried. */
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
