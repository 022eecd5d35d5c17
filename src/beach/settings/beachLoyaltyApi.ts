/*
 * Reads and writes the discount settings at one address. The answer to a read and the answer to a
 * save both go through the same step, so callers get both fields filled in.
 */
import { queryOptions } from '@tanstack/react-query';
import { putRecord, readRecordOr } from '../../core/http/apiClient';

/** The discount on beach orders for guests who rent an umbrella. */
export interface BeachLoyaltyConfig {
  enabled: boolean;
  discountPercent: number;
}

const PATH = '/api/beach/loyalty/config';

/**
 * `??` replaces only null and undefined, so a stored `false` or 0 survives. An empty record
 * becomes disabled at 0 percent.
 */
const tidy = (config: Partial<BeachLoyaltyConfig>): BeachLoyaltyConfig => ({
  enabled: config.enabled ?? false,
  discountPercent: config.discountPercent ?? 0,
});

export const beachLoyaltyQuery = queryOptions({
  queryKey: ['beach', 'loyalty'],
  queryFn: async () => tidy(await readRecordOr<Partial<BeachLoyaltyConfig>>(PATH, {})),
  staleTime: 0,
});

export const saveBeachLoyalty = async (config: BeachLoyaltyConfig) =>
  tidy(await putRecord<BeachLoyaltyConfig>(PATH, config));
