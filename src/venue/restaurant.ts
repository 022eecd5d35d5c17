/** The venue, as every staff screen reads it. */

export type BusinessCategory = 'RISTORAZIONE' | 'HOTEL' | 'BALNEAZIONE';

export interface Restaurant {
  id: number;
  slug: string;
  name: string;
  businessType: string;
  businessCategories: BusinessCategory[];
  description: string;

  address: string;
  postalCode: string;
  latitude?: number | null;
  longitude?: number | null;
  phone: string;
  businessEmail: string;
  vatNumber: string;
  ragioneSociale: string;
  taxCode: string;

  logoUrl: string;
  photos: string[];
  cuisineTypes: string[];

  menuDefaultLocale: string;
  menuLocales: string[];

  /** Modules that the venue has switched on. */
  takeawayEnabled: boolean;
  deliveryEnabled: boolean;
  kioskEnabled: boolean;
  beachFeatureEnabled: boolean;
  hotelModuleEnabled: boolean;
  hotelModule?: { channelManagerEnabled?: boolean };

  stripeConnectOnboarded: boolean;

  /** What the platform offers at all. */
  platformPaymentsEnabled: boolean;
  platformFiscalEnabled: boolean;
  platformRankEnabled: boolean;
}

/** The areas that a venue declares, whatever the server sends for them. */
export function normalizeBusinessCategories(codes: unknown): BusinessCategory[] {
  const known: BusinessCategory[] = ['RISTORAZIONE', 'HOTEL', 'BALNEAZIONE'];
  const given = (Array.isArray(codes) ? codes : []).map((code) => String(code).trim().toUpperCase());
  return [...new Set(given)].filter((code): code is BusinessCategory =>
    known.includes(code as BusinessCategory),
  );
}
