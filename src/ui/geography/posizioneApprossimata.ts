export interface NearPosition {
  lat: number;
  lng: number;
  radiusKm: number;
}

/** Rounds to two decimals, so that the server only learns the position to about a kilometre. */
const blurred = (degrees: number) => String(Math.round(degrees * 100) / 100);

export function addApproximatePosition(query: URLSearchParams, near?: NearPosition | null): void {
  if (!near) return;
  query.set('lat', blurred(near.lat));
  query.set('lng', blurred(near.lng));
  query.set('radiusKm', String(near.radiusKm));
}
