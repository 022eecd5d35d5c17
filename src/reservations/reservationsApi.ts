import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, readList } from '../core/http/apiClient';
import { payloadNuovaPrenotazione, type NuovaPrenotazioneForm } from './list/nuovaPrenotazione';
import { tidyReservation, type Reservation, type ReservationStatus } from './reservationsModel';

export const RESERVATIONS_PATH = '/api/reservations';
export const reservationStatusPath = (id: number) => `${RESERVATIONS_PATH}/${id}/status`;

/** The badges read their counts again on it. */
const notifyReservationsChanged = () => window.dispatchEvent(new Event('brisko:reservations-changed'));

export const reservationsQuery = queryOptions({
  queryKey: ['reservations'],
  async queryFn() {
    const reservations = await readList<Reservation>(RESERVATIONS_PATH);
    notifyReservationsChanged();
    return reservations.map(tidyReservation);
  },
  staleTime: 0,
  refetchInterval: 60_000,
});

/** Shows a change that the server has accepted, also when the list can't be read again. Null removes the row. */
export const applyToReservations = (client: QueryClient, id: number, change: Partial<Reservation> | null) =>
  client.setQueryData(reservationsQuery.queryKey, (reservations) =>
    change
      ? reservations?.map((row) => (row.id === id ? { ...row, ...change } : row))
      : reservations?.filter((row) => row.id !== id),
  );

export const createReservation = (form: NuovaPrenotazioneForm) =>
  apiClient.post(RESERVATIONS_PATH, payloadNuovaPrenotazione(form));

export const setReservationStatus = (id: number, status: ReservationStatus) =>
  apiClient.put(reservationStatusPath(id), { status });

export const deleteReservation = (id: number) => apiClient.delete(`${RESERVATIONS_PATH}/${id}`);
