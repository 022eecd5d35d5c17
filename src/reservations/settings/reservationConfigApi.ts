/*
 * Reads and saves the booking settings at one address; a missing record is read as `{}`, and
 * `tidyReservationConfig` turns the partial record into a `ReservationConfig`.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, readRecordOr } from '../../core/http/apiClient';
import { tidyReservationConfig, type ReservationConfig } from './reservationConfig';

const PATH = '/api/reservation-config';

export const reservationConfigQuery = queryOptions({
  queryKey: ['reservation-config'],
  queryFn: async () => tidyReservationConfig(await readRecordOr<Partial<ReservationConfig>>(PATH, {})),
  staleTime: 0,
});

export const saveReservationConfig = (config: ReservationConfig) => apiClient.put(PATH, config);
