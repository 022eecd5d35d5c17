/** Who comes, at a hotel that counts its guests by age. */

export interface PublicAgeBand {
  id: number;
  label: string;
  minAge?: number | null;
  maxAge?: number | null;
  adultBand?: boolean;
  displayOrder?: number | null;
}

/** By the id of the band. */
export type BandCounts = Readonly<Record<number, number>>;
export type BandGuests = { bandId: number; count: number }[];
type Bands = readonly PublicAgeBand[];

export const MAX_BOOKING_GUESTS_PER_BAND = 10;

/** Without the adults' band nobody could book: the guests are then counted as where there are no bands. */
export const normalizePublicAgeBands = (bands: Bands) =>
  (bands.some(({ adultBand }) => adultBand) ? bands : [])
    .map((band) => ({ ...band, id: Number(band.id) }))
    .filter(({ id }) => Number.isFinite(id))
    .toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0) || a.id - b.id);

/** With how many guests of a band a search begins, and the least that it can have. */
export const bandMin = ({ adultBand }: PublicAgeBand) => (adultBand ? 1 : 0);

export const initialBandCounts = (bands: Bands): BandCounts =>
  Object.fromEntries(bands.map((band) => [band.id, bandMin(band)]));

export const totalBandGuests = (bands: Bands, counts: BandCounts) =>
  bands.reduce((sum, { id }) => sum + (counts[id] ?? 0), 0);

/** A booking always names an adult. */
export const adultsFromBands = (bands: Bands, counts: BandCounts) =>
  Math.max(
    1,
    totalBandGuests(
      bands.filter(({ adultBand }) => adultBand),
      counts,
    ),
  );

export const childrenFromBands = (bands: Bands, counts: BandCounts) =>
  totalBandGuests(
    bands.filter(({ adultBand }) => !adultBand),
    counts,
  );

export const bandGuestsBody = (bands: Bands, counts: BandCounts): BandGuests =>
  bands.map(({ id }) => ({ bandId: id, count: counts[id] ?? 0 })).filter(({ count }) => count > 0);

/** "3:2,5:1"; none without guests. */
export const bandGuestsParam = (guests: BandGuests) =>
  guests.map(({ bandId, count }) => `${bandId}:${count}`).join(',') || undefined;

/** "2 × Adulti, 1 × Bambini" */
export const bandGuestsSummary = (bands: Bands, counts: BandCounts) =>
  bands
    .filter(({ id }) => counts[id])
    .map(({ id, label }) => `${counts[id]}\u00a0×\u00a0${label}`)
    .join(', ') || 'Nessun ospite indicato';

export function bandAgeText({ minAge, maxAge }: PublicAgeBand): string {
  const from = Math.max(0, minAge ?? 0);
  return typeof maxAge === 'number' ? `${from}-${maxAge} anni` : `da ${from} anni`;
}
