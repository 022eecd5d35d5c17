/*
 * Sends booking changes to the server and, as a separate step, writes accepted changes into the
 * cached list. The request functions leave the cache alone, so a caller has to update or refresh
 * it, as useReservationChange does.
 */
import type { QueryClient } from '@tanstack/react-query';
import { apiClient } from '../core/http/apiClient';
import { payloadNuovaPrenotazione, type NuovaPrenotazioneForm } from './list/nuovaPrenotazione';
import {
  RESERVATIONS_PATH,
  reservationsQuery,
  type Reservation,
  type ReservationStatus,
} from './records/reservationRecords';

export const reservationStatusPath = (id: number) => `${RESERVATIONS_PATH}/${id}/status`;

/** Shows a change that the server has accepted, even if the list can't be refreshed. Null removes the reservation. */
export const applyToReservations = (client: QueryClient, id: number, change: Partial<Reservation> | null) =>
  client.setQueryData(reservationsQuery.queryKey, (reservations) =>
    change
      ? reservations?.map((row) => (row.id === id ? { ...row, ...change } : row))
      : reservations?.filter((row) => row.id !== id),
  );

/**
 * Expects a form that has passed validaNuovaPrenotazione. The new row reaches the list only when
 * that is read again.
 */
export const createReservation = (form: NuovaPrenotazioneForm) =>
  apiClient.post(RESERVATIONS_PATH, payloadNuovaPrenotazione(form));

export const setReservationStatus = (id: number, status: ReservationStatus) =>
  apiClient.put(reservationStatusPath(id), { status });

export const deleteReservation = (id: number) => apiClient.delete(`${RESERVATIONS_PATH}/${id}`);
