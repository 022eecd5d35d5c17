/*
 * Holds the limits for age bands and turns a band's ages, surcharge and free places into Italian
 * text. Overlap checks count both ends of a range as included and read a null maximum as
 * MAX_GUEST_AGE, and bands are sorted by their stored display order. Two small helpers read the
 * status and message out of a failed request.
 */
import { errorBody, errorStatus } from '../core/http/errors';
import type { BandPricingMode, GuestAgeBand, GuestAgeBandBody } from './hotelModel';
import { formatRoomPrice } from './roomPricing';

/** The age bands of a hotel's guests: their limits, texts and order. */

export const GUEST_AGE_BANDS_QUERY_KEY = ['hotel-guest-age-bands'];
export const MAX_GUEST_AGE_BANDS = 8;
export const MAX_GUEST_AGE = 120;
export const MAX_GUESTS_PER_BAND = 30;
export const MAX_BAND_LABEL_LENGTH = 60;

export const NO_ADULT_BAND =
  "Manca la fascia degli adulti, quella senza età massima: finché non c'è, sul sito ogni ospite paga il prezzo della camera.";

export const BAND_PRICING_LABELS: Record<BandPricingMode, string> = {
  INCLUDED: 'Compresa nel prezzo',
  PERCENT: 'Percentuale del prezzo camera',
  FIXED: 'Importo fisso a persona',
};

export type AgeRange = Pick<GuestAgeBand, 'minAge' | 'maxAge'>;

export const ageRangeLabel = ({ minAge, maxAge }: AgeRange) =>
  maxAge === null ? `${minAge} anni e oltre` : `${minAge}-${maxAge} anni`;

/** «Bambini» (3-11 anni) */
export const bandName = (band: GuestAgeBand) => `«${band.label}» (${ageRangeLabel(band)})`;

export function bandPricingText({ pricingMode, priceValue }: GuestAgeBandBody): string {
  if (pricingMode === 'PERCENT') return `+${priceValue}% del prezzo della camera, a persona per notte`;
  if (pricingMode === 'FIXED') return `+${formatRoomPrice(priceValue)} a persona per notte`;
  return 'Nessun supplemento: è compresa nel prezzo della camera';
}

export function freeGuestsText(count: number): string {
  // NaN and infinity give no text, just as zero does.
  if (!Number.isFinite(count) || count <= 0) return '';
  return count === 1 ? 'il primo non paga' : `i primi ${count} non pagano`;
}

/**
 * Equal display orders fall back to the lower minimum age. The result is a new array, so a cached
 * list passed in keeps its order.
 */
export const sortGuestAgeBands = (bands: readonly GuestAgeBand[]) =>
  bands.toSorted((a, b) => a.displayOrder - b.displayOrder || a.minAge - b.minAge);

/**
 * Pass the id of the band being edited as excludedId, or it would overlap with its own stored
 * ages. If several bands overlap, the first in display order is returned.
 */
export function findOverlappingBand(ages: AgeRange, bands: readonly GuestAgeBand[], excludedId?: number) {
  const oldest = ({ maxAge }: AgeRange) => maxAge ?? MAX_GUEST_AGE;
  // Ages 3-11 overlap with a band 11-17, because 11 <= 11 and 3 <= 17. With a band 12-17 they
  // don't, because 12 <= 11 fails.
  const overlaps = (band: GuestAgeBand) => band.minAge <= oldest(ages) && ages.minAge <= oldest(band);
  return sortGuestAgeBands(bands).find((band) => band.id !== excludedId && overlaps(band)) ?? null;
}

export const isOverlapConflict = (error: unknown) => errorStatus(error) === 409;

export const bandErrorMessage = (error: unknown) => errorBody(error).message;
