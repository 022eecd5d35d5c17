import { useQueries } from '@tanstack/react-query';
import { consultantMeQuery, consultantRestaurantsQuery } from './consultantApi';

/** Reads the consultant's venues, and the account, which says whether the consultant can open their panels. */
export const useConsultantVenues = () =>
  useQueries({
    queries: [consultantMeQuery, consultantRestaurantsQuery],
    combine: ([account, venues]) => ({
      data: account.data && venues.data && { account: account.data, venues: venues.data },
      error: account.error ?? venues.error,
      refetch: () => Promise.all([account.refetch(), venues.refetch()]),
    }),
  });
