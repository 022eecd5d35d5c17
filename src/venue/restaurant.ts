import type { SocialPosition } from './socialPositions';

/** The venue, as every staff screen reads it. */

export type BusinessCategory = 'RISTORAZIONE' | 'HOTEL' | 'BALNEAZIONE';

/** How guests order at the table. */
interface TableOrderingSettings {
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

/** How guests at a table ask for the bill. */
export type TablePaymentMode = 'DISABLED' | 'TABLE_ONLY' | 'CASHIER_ONLY' | 'CUSTOMER_CHOICE';

/** How guests pay. */
interface PaymentSettings {
  tablePaymentMode: TablePaymentMode;
  /** The bill may be divided into equal shares. */
  romanaBillEnabled: boolean;
  tipsEnabled: boolean;
  /** What costs less is paid at the desk; 0 for no such limit. */
  minOnlinePaymentCents: number;
  /** The venue's account at the payment service is set up, and may collect. */
  stripeConnectOnboarded: boolean;
  stripeConnectPaymentsEnabled: boolean;
  /** The venue issues electronic receipts. */
  fiscalEnabled: boolean;
}

export interface DeliveryFeeBand {
  maxKm: number;
  feeCents: number;
}

/** What guests take away or have brought home. */
export interface PickupSettings {
  takeawayEnabled: boolean;
  /** Minutes between two pickup times; null for 15. */
  slotIntervalMinutes: number | null;
  /** How many orders fit into a pickup time; null for any number. */
  maxOrdersPerSlot: number | null;
  /** The platform has opened delivery for the venue. Without it `deliveryEnabled` has no effect. */
  deliveryFeatureEnabled?: boolean;
  deliveryEnabled: boolean;
  deliveryMinOrderCents?: number;
  deliveryRadiusKm?: number | null;
  deliveryFeeCents: number;
  deliveryEstimatedMinutes: number | null;
  /** Where there are any, the distance decides what the delivery costs. */
  deliveryFeeBands: DeliveryFeeBand[];
}

/** A place near a hotel. */
export interface Landmark {
  /** A code of the landmark kinds; empty while none is chosen. */
  kind: string;
  label: string;
  meters: number;
}

/** What a hotel says of the property as a whole. */
interface HotelProfile {
  hotelAmenities?: string[];
  /** Who runs it; empty when it isn't said. */
  managementType?: string;
  landmarks?: Landmark[];
}

/** How search engines and shared links show the venue's site. Whatever is empty has a fallback. */
export interface SearchSettings {
  seoTitle?: string | null;
  seoDescription?: string | null;
  /** Separated by commas. */
  seoKeywords?: string | null;
  /** Every page of the site asks search engines to leave it out. */
  searchEngineNoindex?: boolean;
  /** The picture, title and description of the site's link when it is shared. */
  ogImageUrl?: string | null;
  ogTitle?: string | null;
  ogDescription?: string | null;
}

export interface Restaurant
  extends TableOrderingSettings, PaymentSettings, PickupSettings, HotelProfile, SearchSettings {
  id: number;
  slug: string;
  name: string;
  businessType: string;
  businessCategories: BusinessCategory[];
  description: string;

  address: string;
  postalCode: string;
  geoMunicipalityId?: number | null;
  geoMunicipality?: { denominazione: string } | null;
  /** The municipality's name: the server's, and never sent. */
  city?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  phone: string;
  businessEmail: string;
  vatNumber: string;
  ragioneSociale: string;
  taxCode: string;
  taxSubjectType?: '' | 'IMPRESA' | 'PRIVATO';
  /** The owner has said whether he trades as a professional; none while he was not asked. */
  actingAsProfessional?: boolean | null;

  logoUrl: string;
  photos: string[];
  cuisineTypes: string[];
  /** Listed in the platform's public searches and in its sitemap. */
  searchable?: boolean;

  socialFacebookUrl?: string;
  socialInstagramUrl?: string;
  socialTiktokUrl?: string;
  socialShowInHeader?: boolean;
  socialPosition?: SocialPosition;
  /** The theme of the venue's site, as JSON. */
  themeColors?: string | null;
  /** What the site's home page says, as JSON. */
  homeContent?: string | null;
  googleBusinessUrl?: string;

  customDomain?: string | null;
  /** Its website leaves out the line that names the platform. */
  hidePoweredByBranding?: boolean;
  /** The platform has opened its WhatsApp channel for the venue. */
  whatsappFeatureEnabled?: boolean;
  ownerWhatsappPhone?: string;

  menuDefaultLocale: string;
  menuLocales: string[];

  /** Modules that the venue has switched on. */
  kioskEnabled: boolean;
  beachFeatureEnabled: boolean;
  hotelModuleEnabled: boolean;
  hotelModule?: { channelManagerEnabled?: boolean };

  /** What the platform offers at all. */
  platformPaymentsEnabled: boolean;
  platformFiscalEnabled: boolean;
  platformRankEnabled: boolean;
}

/** What a save may name. A municipality or a position is removed by its flag, not by null. */
export type VenueChanges = Partial<
  Omit<Restaurant, 'id'> & { clearGeoMunicipality: boolean; clearCoordinates: boolean }
>;

/** The areas that a venue declares, whatever the server sends for them. */
export function normalizeBusinessCategories(codes: unknown): BusinessCategory[] {
  const known: BusinessCategory[] = ['RISTORAZIONE', 'HOTEL', 'BALNEAZIONE'];
  const given = (Array.isArray(codes) ? codes : []).map((code) => String(code).trim().toUpperCase());
  return [...new Set(given)].filter((code): code is BusinessCategory =>
    known.includes(code as BusinessCategory),
  );
}
