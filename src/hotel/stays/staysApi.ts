import { queryOptions } from '@tanstack/react-query';
import { HOTEL_STAYS_UPDATED_EVENT } from '../../core/badges/badgeEvents';
import { apiClient, postRecord, readList, readRecord } from '../../core/http/apiClient';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { todayInRome } from '../../core/text/dates';
import { hotelRoomsQuery } from '../hotelApi';
import {
  hasLeft,
  tidyBoard,
  tidyStays,
  type HotelStay,
  type HotelStaysBoard,
  type NewStay,
  type StayExemption,
} from './staysModel';

const STAYS = '/api/hotel/stays';

const readStays = async (status?: HotelStay['status']) =>
  tidyStays(await readList(STAYS, { params: { status } }));

export const getStaysBoard = () => readRecord<Partial<HotelStaysBoard>>(`${STAYS}/board`);

export const staysBoardQuery = queryOptions({
  queryKey: ['hotel-stays-board'],
  queryFn: async () => tidyBoard(await getStaysBoard()),
  staleTime: 0,
  refetchInterval: 60_000,
});

export const checkedInStaysQuery = queryOptions({
  queryKey: ['hotel-charges-stays'],
  queryFn: () => readStays('CHECKED_IN'),
  staleTime: 0,
});

/** Confirmed bookings, the next arrival first. After a lost answer, the list shows whether a new stay was created. */
export const reservedStaysQuery = queryOptions({
  queryKey: ['hotel-stays-reserved'],
  queryFn: async () => {
    const stays = await readStays('RESERVED');
    // Filter here, too: a booking that isn't confirmed yet must never look confirmed.
    return stays
      .filter(({ status }) => status === 'RESERVED')
      .toSorted((a, b) => a.checkinAt.localeCompare(b.checkinAt));
  },
  staleTime: 0,
  refetchInterval: 60_000,
  meta: NEVER_SAVED,
});

/**
 * Guests who have left, the latest first. They may still ask reception for their receipt. The list isn't saved,
 * because a year of guests would leave no room for anything else in the saved cache.
 */
export const departedStaysQuery = queryOptions({
  queryKey: ['hotel-stays-departed'],
  queryFn: async () => {
    const today = todayInRome();
    const departed = (await readStays()).filter((stay) => hasLeft(stay, today));
    return departed.toSorted((a, b) => b.checkoutAt.localeCompare(a.checkoutAt));
  },
  staleTime: 0,
  meta: NEVER_SAVED,
});

/** Includes the rooms, because any action on a stay may change its room's status. */
export const boardKeys = [staysBoardQuery.queryKey, reservedStaysQuery.queryKey, hotelRoomsQuery.queryKey];

export const createStay = (stay: NewStay) => postRecord<HotelStay>(STAYS, stay);
export const checkInStay = (id: number) => apiClient.post(`${STAYS}/${id}/checkin`);
export const checkOutStay = (id: number) => apiClient.post(`${STAYS}/${id}/checkout`);

/** The server sends the guest an email. */
export const confirmStay = (id: number) => apiClient.post(`${STAYS}/${id}/confirm`);

/** The server sends the guest an email, and refunds what was paid online, minus the deposit. */
export const cancelStay = (id: number) => apiClient.delete(`${STAYS}/${id}`);

/** The server sends no email, and refunds nothing. */
export const markStayNoShow = (id: number) => apiClient.post(`${STAYS}/${id}/no-show`);

export const saveStayExemptions = (id: number, exemptions: StayExemption[]) =>
  apiClient.put(`${STAYS}/${id}/esenzioni`, exemptions);

export async function markStaysViewed(): Promise<void> {
  await apiClient.post(`${STAYS}/mark-viewed-all`);
  window.dispatchEvent(new Event(HOTEL_STAYS_UPDATED_EVENT));
}
