import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { staff } from '../venue/staff';

interface BeachUmbrella {
  id: number;
  number: number;
  /** Who has it today; null while it is free. */
  rentedToName: string | null;
}

export const beachUmbrellas = venueTable<BeachUmbrella>('beachUmbrellas');
export const beachReservations = venueTable<{ id: number; status: 'PENDING' | 'CONFIRMED' | 'CANCELLED' }>(
  'beachReservations',
);

export function beachRoutes(server: Server): void {
  server.get('/api/beach/umbrellas', staff('BEACH'), ({ venue }) => beachUmbrellas(venue).all());

  server.get('/api/beach/reservations/pending-count', staff('BEACH'), ({ venue }) => ({
    count: beachReservations(venue).where(({ status }) => status === 'PENDING').length,
  }));
}
