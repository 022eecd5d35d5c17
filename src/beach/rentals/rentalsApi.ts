/*
 * Reads and changes beach rentals over HTTP and keeps the query cache in step. Each write waits
 * for the server before it patches the cached umbrella, so a request that throws leaves the cache
 * as it was.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList, readRecord } from '../../core/http/apiClient';
import { dropNulls } from '../../core/http/dropNulls';
import { withDefaults } from '../../core/http/withDefaults';
import { queryClient } from '../../core/http/queryClient';
import { todayInRome } from '../../core/text/dates';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { changeUmbrella, umbrellasQuery } from '../beachApi';
import { isKeptRental, type BeachRental, type BeachUmbrella } from '../beachModel';
import {
  afterCancelling,
  afterRenting,
  rentalBody,
  type BeachCustomerCard,
  type RentalForm,
} from './rentalsModel';

const PATH = '/api/beach/rentals';

/** A rental may have no name left, because the guest has deleted their account. */
const tidyRental = withDefaults<BeachRental>({
  renterName: 'Senza nome',
  renterEmail: '',
  renterPhone: '',
  notes: '',
});

/**
 * Without an id, the key leaves the third part out instead of holding undefined. That makes it a
 * prefix of, say, ['beach', 'rentals', 7], so one partial match reaches all cached rental lists.
 */
export const rentalsQuery = (umbrellaId?: number) =>
  queryOptions({
    queryKey: umbrellaId === undefined ? ['beach', 'rentals'] : ['beach', 'rentals', umbrellaId],
    queryFn: async () => (await readList<BeachRental>(PATH, { params: { umbrellaId } })).map(tidyRental),
    staleTime: 0,
  });

export const beachCustomerQuery = (customerId: number) =>
  queryOptions({
    queryKey: ['beach', 'customer', customerId],
    // The card's fields are optional but not nullable, so nulls are dropped before the result is
    // cached.
    queryFn: async () => dropNulls(await readRecord<BeachCustomerCard>(`/api/beach/customers/${customerId}`)),
    staleTime: 0,
  });

/** Checks after a lost answer whether the rental was cancelled anyway. */
export const isCancelled = ({ id, umbrellaId }: BeachRental) =>
  confirmedBy(
    rentalsQuery(umbrellaId),
    (all) => !all.some((rental) => rental.id === id && isKeptRental(rental)),
  );

/** The queries to refresh after a rental has changed. */
export const RENTAL_READS = [umbrellasQuery.queryKey, rentalsQuery().queryKey];

/**
 * The posted body also feeds the cache patch. A rental from 10 to 12 July that is created on 9
 * July leaves the umbrella unchanged.
 */
export async function createRental(umbrella: BeachUmbrella, form: RentalForm): Promise<void> {
  const rental = rentalBody(umbrella, form);
  await apiClient.post(PATH, rental);
  changeUmbrella(umbrella.id, (stored) => afterRenting(rental, stored, todayInRome()));
}

/**
 * The rental stays in each cached list, marked as cancelled, so its row remains visible. A list
 * without data stays undefined.
 */
export async function cancelRental(rental: BeachRental): Promise<void> {
  await apiClient.delete(`${PATH}/${rental.id}`);
  changeUmbrella(rental.umbrellaId, (umbrella) => afterCancelling(rental, umbrella));
  queryClient.setQueriesData<BeachRental[]>({ queryKey: rentalsQuery().queryKey }, (all) =>
    all?.map((one) =>
      one.id === rental.id ? { ...one, status: 'CANCELLED', active: false, daysRemaining: null } : one,
    ),
  );
}
