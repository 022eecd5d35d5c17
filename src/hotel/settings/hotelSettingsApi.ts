/*
 * Reads and saves the hotel's payment settings and its CIN. Reads and saves pass through the same
 * tidying, so callers get one shape from both.
 */
import { queryOptions } from '@tanstack/react-query';
import { putRecord, readRecord, readRecordOr } from '../../core/http/apiClient';
import { tidyPaymentConfig, type HotelPaymentConfig } from './hotelSettingsModel';

const PAYMENT_CONFIG = '/api/hotel/payment-config';

export const hotelPaymentConfigQuery = queryOptions({
  queryKey: ['hotel-payment-config'],
  // If the `{}` fallback is used, the tidied result has no deposit, payment on site allowed and no
  // no-show fee.
  queryFn: async () => tidyPaymentConfig(await readRecordOr<Partial<HotelPaymentConfig>>(PAYMENT_CONFIG, {})),
  staleTime: 0,
});

export const saveHotelPaymentConfig = async (config: HotelPaymentConfig) =>
  tidyPaymentConfig(await putRecord<HotelPaymentConfig>(PAYMENT_CONFIG, config));

const CIN = '/api/hotel/cin';

type CinAnswer = { cin?: unknown } | null;

/**
 * A null answer, or a `cin` that isn't a string, becomes an empty string.
 */
const tidyCin = (answer: CinAnswer) => ({ cin: typeof answer?.cin === 'string' ? answer.cin : '' });

export const hotelCinQuery = queryOptions({
  queryKey: ['hotel-cin'],
  queryFn: async () => tidyCin(await readRecord<CinAnswer>(CIN)),
  staleTime: 0,
});

/** An empty string removes the code. Returns the code as the server stores it. */
export const saveHotelCin = async (cin: string) => tidyCin(await putRecord<CinAnswer>(CIN, { cin }));
