import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList, readRecord } from '../../core/http/apiClient';
import { dropNulls } from '../../core/http/dropNulls';
import { umbrellasQuery } from '../beachApi';
import type { BeachRental } from '../beachModel';
import { rentalBody, type BeachCustomerCard, type RentalForm } from './rentalsModel';

const PATH = '/api/beach/rentals';

export const rentalsQuery = (umbrellaId?: number) =>
  queryOptions({
    queryKey: umbrellaId === undefined ? ['beach', 'rentals'] : ['beach', 'rentals', umbrellaId],
    queryFn: () => readList<BeachRental>(PATH, { params: { umbrellaId } }),
    staleTime: 0,
  });

export const beachCustomerQuery = (customerId: number) =>
  queryOptions({
    queryKey: ['beach', 'customer', customerId],
    queryFn: async () => dropNulls(await readRecord<BeachCustomerCard>(`/api/beach/customers/${customerId}`)),
    staleTime: 0,
  });

/** All that shows a rental. */
export const RENTAL_READS = [umbrellasQuery.queryKey, rentalsQuery().queryKey];

export const createRental = (umbrellaId: number, form: RentalForm) =>
  apiClient.post(PATH, rentalBody(umbrellaId, form));

export const cancelRental = (id: number) => apiClient.delete(`${PATH}/${id}`);
