import type { Platform } from '../kit/platform';
import type { Venue } from '../kit/store';
import { setOrderPin } from '../orderPin';
import { addTables, diningRooms } from '../tables';

/** What guests type to order in the demo's venues. */
export const DEMO_ORDER_PIN = '246810';

/** Rooms with the seats of their tables, numbered on from room to room. */
export function furnish(platform: Platform, venue: Venue, rooms: Record<string, number[]>): void {
  for (const [displayOrder, [name, capacities]] of Object.entries(rooms).entries()) {
    const room = diningRooms(venue).add({ name, displayOrder, active: true });
    addTables(venue, capacities, room.id);
  }
  setOrderPin(platform, venue, DEMO_ORDER_PIN);
}
