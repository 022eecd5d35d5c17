/*
 * Italian wordings for the billing units; the `Record` types make a unit without wording a compile
 * error.
 */
import type { BillingUnit } from '../hotelModel';

export const BILLING_UNIT_LABELS: Record<BillingUnit, string> = {
  NIGHTLY: 'Per notte',
  DAILY: 'Giornaliero',
  HOURLY: 'Orario',
};

/** Shown after a price. */
export const BILLING_UNIT_SUFFIXES: Record<BillingUnit, string> = {
  NIGHTLY: 'a notte',
  DAILY: 'al giorno',
  HOURLY: "all'ora",
};
