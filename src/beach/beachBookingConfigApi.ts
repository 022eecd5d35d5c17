/*
 * Reads and saves the booking settings of the beach. Both answers are tidied alike, so absent
 * fields become booking on, no deposit and on-site payment allowed. Saving doesn't update the
 * cached query.
 */
import { queryOptions } from '@tanstack/react-query';
import { putRecord, readRecordOr } from '../core/http/apiClient';
import { tidyBeachBookingConfig, type BeachBookingConfig } from './beachBookingConfig';

const PATH = '/api/beach/booking/config';

export const beachBookingConfigQuery = queryOptions({
  queryKey: ['beach-booking-config'],
  queryFn: async () => tidyBeachBookingConfig(await readRecordOr<Partial<BeachBookingConfig>>(PATH, {})),
  staleTime: 0,
});

export const saveBeachBookingConfig = async (config: BeachBookingConfig) =>
  tidyBeachBookingConfig(await putRecord<BeachBookingConfig>(PATH, config));
