import type { SocialPosition } from './socialPositions';

/** The venue, as all staff screens read it. */

export type BusinessCategory = 'RISTORAZIONE' | 'HOTEL' | 'BALNEAZIONE';

interface TableOrderingSettings {
  /** When the guests' PIN was last changed. Null if there is none. The PIN itself can't be read. */
  orderPinUpdatedAt: string | null;
  /** The cover charge per person. */
  copertoCents: number;
  anonymousNotesEnabled: boolean;

  /** All you can eat, for a fixed price per person in euros. */
  ayceEnabled: boolean;
  aycePrice: number | null;
  /** How often each guest can order the same dish, unless the dish has its own limit. */
  ayceDefaultMaxPerTable: number | null;
  /** True if guests can't order again while `ayceMaxPendingOrders` orders are pending. */
  ayceBlockReorder: boolean;
  ayceMaxPendingOrders: number | null;
  /** Staff are warned when an all-you-can-eat table orders more dishes than this. */
  ayceAlertThreshold: number | null;
}

/** How guests at a table ask for the bill. */
export type TablePaymentMode = 'DISABLED' | 'TABLE_ONLY' | 'CASHIER_ONLY' | 'CUSTOMER_CHOICE';

interface PaymentSettings {
  tablePaymentMode: TablePaymentMode;
  /** True if the bill can be split into equal shares. */
  romanaBillEnabled: boolean;
  tipsEnabled: boolean;
  /** Smaller amounts are paid at the cash desk. 0 means no minimum. */
  minOnlinePaymentCents: number;
  /** True once the venue's account with the payment service is set up, and once it may take payments. */
  stripeConnectOnboarded: boolean;
  stripeConnectPaymentsEnabled: boolean;
  /** True if the venue issues electronic receipts. */
  fiscalEnabled: boolean;
}

export interface DeliveryFeeBand {
  maxKm: number;
  feeCents: number;
}

/** Settings for takeaway and delivery. */
export interface PickupSettings {
  takeawayEnabled: boolean;
  /** Minutes between two pickup times. Null means 15. */
  slotIntervalMinutes: number | null;
  /** How many orders fit into one pickup time. Null means no limit. */
  maxOrdersPerSlot: number | null;
  /** True if the platform has enabled delivery for the venue. Otherwise, `deliveryEnabled` has no effect. */
  deliveryFeatureEnabled?: boolean;
  deliveryEnabled: boolean;
  deliveryMinOrderCents?: number;
  deliveryRadiusKm?: number | null;
  deliveryFeeCents: number;
  deliveryEstimatedMinutes: number | null;
  /** If there are any bands, the delivery fee depends on the distance. */
  deliveryFeeBands: DeliveryFeeBand[];
}

/** A place near a hotel. */
export interface Landmark {
  /** The code of a landmark kind. Empty until one is chosen. */
  kind: string;
  label: string;
  meters: number;
}

/** Details of the hotel as a whole, not of its rooms. */
interface HotelProfile {
  hotelAmenities?: string[];
  /** The code for who manages the hotel. Empty if not specified. */
  managementType?: string;
  landmarks?: Landmark[];
}

/** How search engines and shared links show the venue's site. Empty fields have a fallback. */
export interface SearchSettings {
  seoTitle?: string | null;
  seoDescription?: string | null;
  /** Separated by commas. */
  seoKeywords?: string | null;
  /** True if search engines are asked not to index the site. */
  searchEngineNoindex?: boolean;
  /** The image, title and description that are shown when the site's link is shared. */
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
  /** The municipality's name. Set by the server, and never sent. */
  city?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  phone: string;
  businessEmail: string;
  vatNumber: string;
  ragioneSociale: string;
  taxCode: string;
  taxSubjectType?: '' | 'IMPRESA' | 'PRIVATO';
  /** Whether the owner trades as a professional. Null until they have answered. */
  actingAsProfessional?: boolean | null;

  logoUrl: string;
  photos: string[];
  cuisineTypes: string[];
  /** True if the venue is listed in the platform's public search and in its sitemap. */
  searchable?: boolean;

  socialFacebookUrl?: string;
  socialInstagramUrl?: string;
  socialTiktokUrl?: string;
  socialShowInHeader?: boolean;
  socialPosition?: SocialPosition;
  /** The theme of the venue's site, as JSON. */
  themeColors?: string | null;
  /** The content of the site's home page, as JSON. */
  homeContent?: string | null;
  googleBusinessUrl?: string;

  customDomain?: string | null;
  /** True if the venue's website doesn't name the platform. */
  hidePoweredByBranding?: boolean;
  /** True if the platform has enabled WhatsApp for the venue. */
  whatsappFeatureEnabled?: boolean;
  ownerWhatsappPhone?: string;

  menuDefaultLocale: string;
  menuLocales: string[];

  /** The modules that the venue has enabled. */
  kioskEnabled: boolean;
  beachFeatureEnabled: boolean;
  hotelModuleEnabled: boolean;
  hotelModule?: { channelManagerEnabled?: boolean };

  /** Whether the platform offers these features at all. */
  platformPaymentsEnabled: boolean;
  platformFiscalEnabled: boolean;
  platformRankEnabled: boolean;
}

/** The fields that a save can change. To remove the municipality or the position, set its flag: null has no effect. */
export type VenueChanges = Partial<
  Omit<Restaurant, 'id'> & { clearGeoMunicipality: boolean; clearCoordinates: boolean }
>;

/** Returns the known categories in the server's data, without duplicates. */
export function normalizeBusinessCategories(codes: unknown): BusinessCategory[] {
  const known: BusinessCategory[] = ['RISTORAZIONE', 'HOTEL', 'BALNEAZIONE'];
  const given = (Array.isArray(codes) ? codes : []).map((code) => String(code).trim().toUpperCase());
  return [...new Set(given)].filter((code): code is BusinessCategory =>
    known.includes(code as BusinessCategory),
  );
}
