import { queryOptions } from '@tanstack/react-query';
import { THIS_VISIT_ONLY } from '../core/http/queryClient';

/** The start of all query keys for data about the signed-in customer. */
export const CUSTOMER_READS = ['customer'];

/** A list that belongs to the customer: refreshed whenever it is shown, and never kept on the device or for others. */
export const customerListQuery = <Row>(key: unknown[], call: () => Promise<Row[]>) =>
  queryOptions({
    queryKey: [...CUSTOMER_READS, ...key],
    queryFn: () => call(),
    ...THIS_VISIT_ONLY,
  });
