import type { GuestAgeBand, HotelRoom, RatePeriod, RoomType } from '../../src/hotel/hotelModel';
import { atLeast, filledText, integer, textUpTo } from '../kit/fields';
import { venueTable } from '../kit/store';
import { staff } from '../venue/staff';

/** The hotel's rooms, room types and prices. Stays, bookings and the channel manager use these tables. */

export type StoredRoomType = Omit<RoomType, 'imageUrl' | 'published'>;
export type StoredRoom = Omit<HotelRoom, 'roomTypeName'>;

export const roomTypes = venueTable<StoredRoomType>('hotelRoomTypes');
export const ratePeriods = venueTable<RatePeriod & { roomTypeId: number }>('hotelRatePeriods');
export const guestAgeBands = venueTable<GuestAgeBand>('hotelGuestAgeBands');
export const hotelRooms = venueTable<StoredRoom>('hotelRooms');

/** Reception needs the rooms too, to assign them to guests. */
export const mayReadHouse = staff('HOTEL_ROOMS', 'HOTEL_BOOKING', 'HOTEL_STAYS');
export const mayEditRooms = staff('HOTEL_ROOMS');
export const mayEditSettings = staff('HOTEL_ROOMS', 'HOTEL_BOOKING');

export const cents = atLeast(0, integer);

export const nameUpTo = (longest: number) => (value: unknown, name: string) =>
  textUpTo(longest)(filledText(value, name), name);
