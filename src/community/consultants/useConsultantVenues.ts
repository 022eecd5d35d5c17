import { useQueries } from '@tanstack/react-query';
import { consultantMeQuery, consultantRestaurantsQuery } from './consultantApi';

/** The consultant's account and venues, for `AsyncView`: what he may do with a venue stands in the account. */
export const useConsultantVenues = () =>
  useQueries({
    queries: [consultantMeQuery, consultantRestaurantsQuery],
    combine: ([account, venues]) => ({
      data: account.data && venues.data && { account: account.data, venues: venues.data },
      error: account.error ?? venues.error,
      refetch: () => Promise.all([account.refetch(), venues.refetch()]),
    }),
  });
