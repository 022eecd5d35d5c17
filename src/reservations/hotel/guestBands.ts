/** Counts guests by age, for hotels that use age bands. */

export interface PublicAgeBand {
  id: number;
  label: string;
  minAge?: number | null;
  maxAge?: number | null;
  adultBand?: boolean;
  displayOrder?: number | null;
}

/** The number of guests by band ID. */
export type BandCounts = Readonly<Record<number, number>>;
export type BandGuests = { bandId: number; count: number }[];
type Bands = readonly PublicAgeBand[];

export const MAX_BOOKING_GUESTS_PER_BAND = 10;

/** Without a band for adults, nobody could book. In this case, the bands are ignored. */
export const normalizePublicAgeBands = (bands: Bands) =>
  (bands.some(({ adultBand }) => adultBand) ? bands : [])
    .map((band) => ({ ...band, id: Number(band.id) }))
    .filter(({ id }) => Number.isFinite(id))
    .toSorted((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0) || a.id - b.id);

/** The minimum number of guests in a band. Searches start with it. */
export const bandMin = ({ adultBand }: PublicAgeBand) => (adultBand ? 1 : 0);

export const initialBandCounts = (bands: Bands): BandCounts =>
  Object.fromEntries(bands.map((band) => [band.id, bandMin(band)]));

export const totalBandGuests = (bands: Bands, counts: BandCounts) =>
  bands.reduce((sum, { id }) => sum + (counts[id] ?? 0), 0);

/** Returns at least 1, because every booking needs an adult. */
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

/** Returns a text like "3:2,5:1". Undefined without guests. */
export const bandGuestsParam = (guests: BandGuests) =>
  guests.map(({ bandId, count }) => `${bandId}:${count}`).join(',') || undefined;

/** Returns a text like "2 × Adulti, 1 × Bambini". */
export const bandGuestsSummary = (bands: Bands, counts: BandCounts) =>
  bands
    .filter(({ id }) => counts[id])
    .map(({ id, label }) => `${counts[id]}\u00a0×\u00a0${label}`)
    .join(', ') || 'Nessun ospite indicato';

export function bandAgeText({ minAge, maxAge }: PublicAgeBand): string {
  const from = Math.max(0, minAge ?? 0);
  return typeof maxAge === 'number' ? `${from}-${maxAge} anni` : `da ${from} anni`;
}
