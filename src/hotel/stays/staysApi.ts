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

/** The stays that wait for their guest, the next one first. Among them a new one is found whose answer was lost. */
export const reservedStaysQuery = queryOptions({
  queryKey: ['hotel-stays-reserved'],
  queryFn: async () => {
    const stays = await readStays('RESERVED');
    // One that still waits for its confirmation must never pass for confirmed.
    return stays
      .filter(({ status }) => status === 'RESERVED')
      .toSorted((a, b) => a.checkinAt.localeCompare(b.checkinAt));
  },
  staleTime: 0,
  refetchInterval: 60_000,
  meta: NEVER_SAVED,
});

/**
 * Who has left, the latest first. His bill is closed, and he may ask for the receipt at any desk. A year of guests
 * would leave the saved cache no room for anything else.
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

/** Whatever happens to a stay may change the status of its room. */
export const boardKeys = [staysBoardQuery.queryKey, reservedStaysQuery.queryKey, hotelRoomsQuery.queryKey];

export const createStay = (stay: NewStay) => postRecord<HotelStay>(STAYS, stay);
export const checkInStay = (id: number) => apiClient.post(`${STAYS}/${id}/checkin`);
export const checkOutStay = (id: number) => apiClient.post(`${STAYS}/${id}/checkout`);

/** The server mails the guest. */
export const confirmStay = (id: number) => apiClient.post(`${STAYS}/${id}/confirm`);

/** The server mails the guest and refunds what was paid online, less the deposit. */
export const cancelStay = (id: number) => apiClient.delete(`${STAYS}/${id}`);

/** No mail and no refund. */
export const markStayNoShow = (id: number) => apiClient.post(`${STAYS}/${id}/no-show`);

export const saveStayExemptions = (id: number, exemptions: StayExemption[]) =>
  apiClient.put(`${STAYS}/${id}/esenzioni`, exemptions);

export async function markStaysViewed(): Promise<void> {
  await apiClient.post(`${STAYS}/mark-viewed-all`);
  window.dispatchEvent(new Event(HOTEL_STAYS_UPDATED_EVENT));
}
