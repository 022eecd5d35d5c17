/*
 * Reads the programme of the signed-in side, under one fixed cache key because the request names
 * no venue.
 */
import { queryOptions } from '@tanstack/react-query';
import { readRecord } from '../core/http/apiClient';

/** The venue's points programme. */
export interface LoyaltyProgram {
  enabled: boolean;
}

export const getLoyaltyProgram = () => readRecord<LoyaltyProgram>('/api/loyalty/program');

export const loyaltyProgramQuery = queryOptions({
  queryKey: ['loyalty-program'],
  queryFn: getLoyaltyProgram,
});
