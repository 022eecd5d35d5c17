import { todayInRome } from '../../src/core/text/dates';
import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { staff } from '../venue/staff';

interface HotelStay {
  id: number;
  guestName: string;
  status: 'RESERVED' | 'PENDING_CONFIRMATION' | 'CHECKED_IN' | 'CHECKED_OUT' | 'CANCELLED';
  /** Local time: 2026-03-05T14:00 */
  checkinAt: string;
}

export const hotelStays = venueTable<HotelStay>('hotelStays');

export function stayRoutes(server: Server): void {
  server.get('/api/hotel/stays/board', staff('HOTEL_STAYS'), ({ platform, venue }) => {
    const today = todayInRome(platform.clock.now());
    const stays = (status: HotelStay['status']) => hotelStays(venue).where((stay) => stay.status === status);
    return {
      arrivals: stays('RESERVED').filter(({ checkinAt }) => checkinAt.startsWith(today)),
      inHouse: stays('CHECKED_IN'),
      pendingConfirmation: stays('PENDING_CONFIRMATION'),
    };
  });
}
