import type { Platform } from '../../kit/platform';
import type { Venue } from '../../kit/store';
import { setOrderPin } from '../orderPin';
import { openOrdersAt } from '../orders';
import { venueOf } from '../../venue/staff';
import { addTables, diningRooms, diningTables, orderAddressOf } from '../tables';
import { restaurants } from '../../venue/venues';

export const DEMO_ORDER_PIN = '246810';

/** Adds rooms with their tables, given as the number of seats at each. Table numbers continue from room to room. */
export function furnish(platform: Platform, venue: Venue, rooms: Record<string, number[]>): void {
  for (const [displayOrder, [name, capacities]] of Object.entries(rooms).entries()) {
    const room = diningRooms(venue).add({ name, displayOrder, active: true });
    addTables(venue, capacities, room.id);
  }
  setOrderPin(platform, venue, DEMO_ORDER_PIN);
}

/** Returns the address behind the QR code of a free table. */
export function demoTableAddress(platform: Platform): string {
  for (const { id } of restaurants(platform).all()) {
    const venue = venueOf(platform, id);
    const free = diningTables(venue).find(({ tableNumber }) => openOrdersAt(venue, tableNumber).length === 0);
    if (free) return orderAddressOf(platform, venue, free);
  }
  return 'no table is free';
}
