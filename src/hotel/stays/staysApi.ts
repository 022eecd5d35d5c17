import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readList, readRecord } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { hotelRoomsQuery } from '../hotelApi';
import {
  tidyBoard,
  type DepartedStay,
  type HotelStay,
  type HotelStaysBoard,
  type NewStay,
  type StayExemption,
} from './staysModel';

const STAYS = '/api/hotel/stays';

export const getStaysBoard = () => readRecord<Partial<HotelStaysBoard>>(`${STAYS}/board`);

export const staysBoardQuery = queryOptions({
  queryKey: ['hotel-stays-board'],
  queryFn: async () => tidyBoard(await getStaysBoard()),
  staleTime: 0,
  refetchInterval: 60_000,
});

export const checkedInStaysQuery = queryOptions({
  queryKey: ['hotel-charges-stays'],
  queryFn: () => readList<HotelStay>(STAYS, { params: { status: 'CHECKED_IN' } }),
  staleTime: 0,
});

/** The stays that wait for their guest. Among them a new one is found whose answer was lost. */
export const reservedStaysQuery = queryOptions({
  queryKey: ['hotel-stays-reserved'],
  queryFn: async () => {
    const stays = await readList<HotelStay>(STAYS, { params: { status: 'RESERVED' } });
    // One that still waits for its confirmation must never pass for confirmed.
    return stays.filter(({ status }) => status === 'RESERVED');
  },
  staleTime: 0,
});

/** Who was checked out on this device. It lasts as long as the saved cache: a day, or until the sign-out. */
export const departedStaysQuery = queryOptions({
  queryKey: ['hotel-departed-stays'],
  queryFn: ({ client, queryKey }) => client.getQueryData<DepartedStay[]>(queryKey) ?? [],
  staleTime: Infinity,
  gcTime: Infinity,
});
queryClient.setQueryDefaults(departedStaysQuery.queryKey, { gcTime: Infinity });

/** Whatever happens to a stay may change the status of its room. */
export const boardKeys = [staysBoardQuery.queryKey, hotelRoomsQuery.queryKey];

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
  window.dispatchEvent(new Event('hotel:stays-updated'));
}
