/*
 * Converts the takeaway and delivery settings between stored numbers and typed text, and checks
 * the distance bands in between. Amounts are cents in storage and euros in the form.
 * findDeliveryBandProblem should find nothing before toDeliverySettings is used, since the
 * conversion passes on whatever it reads.
 */
import { centsToInputValue, eurosToCents } from '../../core/text/money';
import { readNumber } from '../../ui/fields/NumberField';
import type { DeliveryFeeBand, PickupSettings } from '../restaurant';

/** The takeaway and delivery settings as the owner types them. Numbers stay text until they are sent. */

export type DeliverySettings = Required<Omit<PickupSettings, 'deliveryFeatureEnabled'>>;

export interface BandRow {
  maxKm: string;
  feeEuro: string;
}

export type DeliveryForm = ReturnType<typeof toDeliveryForm>;

/**
 * Missing amounts are shown as 0 cents, but missing counts as empty texts, because for a count
 * "not set" differs from 0.
 */
export const toDeliveryForm = (stored: Partial<DeliverySettings>) => ({
  takeawayEnabled: stored.takeawayEnabled === true,
  deliveryEnabled: stored.deliveryEnabled === true,
  slotIntervalMinutes: String(stored.slotIntervalMinutes ?? ''),
  maxOrdersPerSlot: String(stored.maxOrdersPerSlot ?? ''),
  minOrderEuro: centsToInputValue(stored.deliveryMinOrderCents ?? 0),
  feeEuro: centsToInputValue(stored.deliveryFeeCents ?? 0),
  radiusKm: String(stored.deliveryRadiusKm ?? ''),
  estimatedMinutes: String(stored.deliveryEstimatedMinutes ?? ''),
  bands: (stored.deliveryFeeBands ?? []).map(({ maxKm, feeCents }): BandRow => ({
    maxKm: String(maxKm),
    feeEuro: centsToInputValue(feeCents),
  })),
});

/** Returns 0 for an empty text, and NaN if it isn't a number. */
const readDecimal = (text: string, decimals = 2) =>
  text.trim() === '' ? 0 : (readNumber(text, decimals) ?? Number.NaN);
/**
 * An empty amount means 0 cents, so a band without a fee is a free one.
 */
const readCents = (text: string) => eurosToCents(readDecimal(text));
/**
 * An empty text means "not set" and gives null. Decimals are cut off.
 */
const readCount = (text: string) => (text === '' ? null : Number.parseInt(text, 10));

/** Rows without a distance are left out. */
const toBand = ({ maxKm, feeEuro }: BandRow): DeliveryFeeBand | undefined =>
  maxKm.trim() === '' ? undefined : { maxKm: readDecimal(maxKm, 1), feeCents: readCents(feeEuro) };

/**
 * The row is the place in the form's list, with blank rows counted, so that the message lands
 * beside the right inputs.
 */
export interface BandProblem {
  row: number;
  message: string;
}

export function findDeliveryBandProblem(rows: readonly BandRow[]): BandProblem | undefined {
  // Blank rows stay in the list as undefined. Filtering them out would shift the indexes: for the
  // distances "3", "" and "0", the faulty row must be 2, not 1.
  const bands = rows.map(toBand);
  // Written as a negation so that NaN from an unreadable text also counts as invalid.
  const invalid = bands.findIndex((band) => band && !(band.maxKm > 0 && band.feeCents >= 0));
  if (invalid >= 0) return { row: invalid, message: 'Fasce di consegna non valide: controlla km e costi.' };
  // Compares each band with those before it and reports the later one: 3, 5, 3 gives row 2. The
  // order itself is no problem, because 5 before 3 is sorted on saving.
  const repeated = bands.findIndex(
    (band, row) => band && bands.slice(0, row).some((before) => before?.maxKm === band.maxKm),
  );
  if (repeated < 0) return undefined;
  return { row: repeated, message: 'Le fasce di consegna devono avere km crescenti e distinti.' };
}

/**
 * Empty bands are dropped and the rest sorted by distance, so 5 km and 3 km are sent as 3 and 5.
 * toSorted works on a copy, and the form keeps the order in which the owner typed.
 */
export const toDeliverySettings = (form: DeliveryForm): DeliverySettings => ({
  takeawayEnabled: form.takeawayEnabled,
  deliveryEnabled: form.deliveryEnabled,
  deliveryMinOrderCents: readCents(form.minOrderEuro),
  deliveryFeeCents: readCents(form.feeEuro),
  deliveryRadiusKm: readCount(form.radiusKm),
  deliveryEstimatedMinutes: readCount(form.estimatedMinutes),
  slotIntervalMinutes: readCount(form.slotIntervalMinutes),
  maxOrdersPerSlot: readCount(form.maxOrdersPerSlot),
  deliveryFeeBands: form.bands
    .flatMap((row) => toBand(row) ?? [])
    .toSorted((left, right) => left.maxKm - right.maxKm),
});
