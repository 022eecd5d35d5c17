import type { Landmark } from '../venue/restaurant';
import type { VocabularyOption } from './createCachedVocabulary';
import type { BedRow } from './hotelModel';

/** Turns a hotel's stored codes and numbers into texts for guests. */

// ── Landmarks ───────────────────────────────────────────────────────────────────────────────────────

export const MAX_LANDMARKS = 12;
export const MAX_LANDMARK_LABEL_LENGTH = 80;
export const MAX_LANDMARK_METERS = 200_000;

/** Returns "850 m", "1 km" or "12,3 km", and an empty string if the distance is invalid. */
export function formatDistance(meters: number): string {
  if (!Number.isFinite(meters) || meters <= 0) return '';
  const whole = Math.trunc(meters);
  return whole < 1000 ? `${whole} m` : `${String(Math.round(whole / 100) / 10).replace('.', ',')} km`;
}

/** Returns an empty string if the landmark is incomplete or too far away. */
export function landmarkLine({ kind, label, meters }: Landmark): string {
  const distance = formatDistance(meters);
  const name = label.trim();
  return kind && name && distance && meters <= MAX_LANDMARK_METERS ? `${distance} · ${name}` : '';
}

// ── Beds ────────────────────────────────────────────────────────────────────────────────────────────

export const MAX_BED_TYPES = 6;
export const MAX_BEDS_PER_TYPE = 10;

export interface BedType extends VocabularyOption {
  plural: string;
  /** The short forms are used in a list of several types. */
  shortSingular: string;
  shortPlural: string;
}

/** Merges rows with the same bed type, and drops rows that are incomplete or exceed the limits. */
export function normalizeBeds(rows: readonly (BedRow | null | undefined)[]): BedRow[] {
  const counts = new Map<string, number>();
  for (const row of rows) {
    if (!row?.type || !(row.count >= 1 && row.count <= MAX_BEDS_PER_TYPE)) continue;
    if (!counts.has(row.type) && counts.size === MAX_BED_TYPES) continue;
    counts.set(row.type, Math.min(MAX_BEDS_PER_TYPE, (counts.get(row.type) ?? 0) + row.count));
  }
  return [...counts].map(([type, count]) => ({ type, count }));
}

/** Returns "1 letto matrimoniale" or "3 letti (1 matrimoniale, 2 singoli)", and null without a known bed type. */
export function bedsSummary(rows: readonly BedRow[], bedTypes: readonly BedType[]): string | null {
  const beds = normalizeBeds(rows).flatMap(({ type, count }) => {
    const words = bedTypes.find(({ code }) => code === type);
    return words ? [{ ...words, count }] : [];
  });
  const [first] = beds;
  if (!first) return null;
  if (beds.length === 1) return `${first.count} ${first.count === 1 ? first.label : first.plural}`;
  const total = beds.reduce((sum, { count }) => sum + count, 0);
  const kinds = beds.map((bed) => `${bed.count} ${bed.count === 1 ? bed.shortSingular : bed.shortPlural}`);
  return `${total} letti (${kinds.join(', ')})`;
}

// ── View ────────────────────────────────────────────────────────────────────────────────────────────

const SEA_VIEW = 'MARE';
const SEA_VIEW_AMENITY = /^vista[_ ]mare$/i;

/** True if the amenities still include a sea view, but another view is chosen. The site shows the chosen view. */
export function isSeaViewConflict(view: string, amenities: readonly unknown[] | null | undefined): boolean {
  if (!view || view === SEA_VIEW) return false;
  return (amenities ?? []).some((code) => typeof code === 'string' && SEA_VIEW_AMENITY.test(code.trim()));
}
