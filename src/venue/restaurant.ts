/** The venue, as every staff screen reads it. */

export type BusinessCategory = 'RISTORAZIONE' | 'HOTEL' | 'BALNEAZIONE';

/** How guests order at the table. */
export interface TableOrderingSettings {
  /** When the guests' PIN was last changed; null while there is none. The PIN itself is never told again. */
  orderPinUpdatedAt: string | null;
  /** The cover charge for each person. */
  copertoCents: number;
  anonymousNotesEnabled: boolean;

  /** All you can eat: a fixed price for each person, in euros. */
  ayceEnabled: boolean;
  aycePrice: number | null;
  /** How often a guest may order the same dish, where the dish itself doesn't say. */
  ayceDefaultMaxPerTable: number | null;
  /** Guests wait with the next order while this many are still on their way. */
  ayceBlockReorder: boolean;
  ayceMaxPendingOrders: number | null;
  /** Staff are told when a table has ordered more dishes than this. */
  ayceAlertThreshold: number | null;
}

export interface Restaurant extends TableOrderingSettings {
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
