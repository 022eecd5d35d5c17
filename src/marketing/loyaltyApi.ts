import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../core/http/apiClient';

/** The venue's points programme. */
export interface LoyaltyProgram {
  enabled: boolean;
}

export const getLoyaltyProgram = async () =>
  (await apiClient.get<LoyaltyProgram>('/api/loyalty/program')).data;

export const loyaltyProgramQuery = queryOptions({
  queryKey: ['loyalty-program'],
  queryFn: getLoyaltyProgram,
});
