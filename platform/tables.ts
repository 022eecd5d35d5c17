import type { DiningRoom, DiningTable } from '../src/service/tablesModel';
import type { Server } from './kit/server';
import { venueTable } from './kit/store';

type StoredTable = Omit<DiningTable, 'roomName' | 'menuEventTitle' | 'currentServiceStatus'> & {
  /** Proves that a guest sits at the table: it is in the address of the printed code. */
  qrToken: string;
};

export const diningTables = venueTable<StoredTable>('diningTables');
export const diningRooms = venueTable<DiningRoom>('diningRooms');

export function tableRoutes(_server: Server): void {}
