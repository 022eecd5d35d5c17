import type { OrderStatus } from './orderStatus';

/** Where guests sit. Orders refer to a table by its number. */
export interface DiningTable {
  id: number;
  tableNumber: number;
  /** Null keeps the table out of the reservations. */
  capacity: number | null;
  active: boolean;
  reservationsEnabled: boolean;
  roomId: number | null;
  roomName: string | null;
  menuEventId: number | null;
  menuEventTitle: string | null;
  /** The state of its open orders; null while it is free. */
  currentServiceStatus: OrderStatus | null;
}

/** Its tables are not offered to new reservations while it is inactive. */
export interface DiningRoom {
  id: number;
  name: string;
  displayOrder: number;
  active: boolean;
}

/** An event that a table can be set aside for. */
export interface EventScopeOption {
  id: number;
  title: string;
}

export const diningRoomLabel = ({ name, active }: Pick<DiningRoom, 'name' | 'active'>) =>
  active ? name : `${name} (disattivata)`;
