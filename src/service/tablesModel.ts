import type { OrderStatus } from './ordersModel';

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

export interface DiningRoom {
  id: number;
  name: string;
  displayOrder: number;
  active: boolean;
}
