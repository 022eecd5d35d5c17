export interface MapPoint {
  lat: number;
  lng: number;
}

const SEARCH = 'https://nominatim.openstreetmap.org/search';
const PATIENCE_MS = 15_000;

/**
 * Returns the position of an Italian address, or undefined if the service doesn't know it. The device asks the service
 * directly, which therefore never sees the platform's credentials.
 */
export async function geocodeAddress(address: string): Promise<MapPoint | undefined> {
  const query = new URLSearchParams({ format: 'json', limit: '1', countrycodes: 'it', q: address });
  const answer = await fetch(`${SEARCH}?${query}`, {
    headers: { Accept: 'application/json', 'Accept-Language': 'it' },
    signal: AbortSignal.timeout(PATIENCE_MS),
  });
  if (!answer.ok) return undefined;
  const [place] = (await answer.json()) as { lat?: string; lon?: string }[];
  const point = { lat: Number.parseFloat(place?.lat ?? ''), lng: Number.parseFloat(place?.lon ?? '') };
  return Number.isFinite(point.lat) && Number.isFinite(point.lng) ? point : undefined;
}

export const formatPinCoords = ({ lat, lng }: MapPoint) => `${lat.toFixed(6)}, ${lng.toFixed(6)}`;
