import { queryOptions } from '@tanstack/react-query';
import { THIS_VISIT_ONLY } from '../core/http/queryClient';

/** All that is read of the signed-in customer. */
export const CUSTOMER_READS = ['customer'];

/** A list of the customer's own: read whenever it is looked at, and kept neither on the device nor for the next person. */
export const customerListQuery = <Row>(key: unknown[], call: () => Promise<Row[]>) =>
  queryOptions({
    queryKey: [...CUSTOMER_READS, ...key],
    queryFn: () => call(),
    ...THIS_VISIT_ONLY,
  });
