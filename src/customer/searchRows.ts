/** The kinds of places that people search for: to eat, to sleep, or to lie in the sun. */
export const SEARCH_VERTICALS = ['mangiare', 'dormire', 'mare'] as const;
export type SearchVertical = (typeof SEARCH_VERTICALS)[number];

/** The rows that the three searches return. Each search has a type of its own. */

export interface PlaceRow {
  slug: string;
  name: string | null;
  city: string | null;
  description: string | null;
  logoUrl: string | null;
  depositRequired: boolean;
}

export interface RestaurantSearchRow extends PlaceRow {
  publicId: string;
  snippetTitle: string | null;
  snippetDescription: string | null;
  cuisineTypes: string[];
  businessTypes: string[];
  ayceEnabled: boolean;
  /** The price per person, in euros. */
  aycePrice: number | null;
  onlinePaymentEnabled: boolean;
  romanaBillEnabled: boolean;
  fiscalReceiptEnabled: boolean;
  fiscalInvoiceEnabled: boolean;
}

export interface HotelSearchRow extends PlaceRow {
  minNightlyPriceCents: number | null;
  maxGuests: number | null;
  rating: number | null;
  bookingOnline: boolean;
  hasRestaurant: boolean;
  hasBeach: boolean;
  hotelAmenities?: string[];
  cin: string | null;
}

export interface BeachSearchRow extends PlaceRow {
  minDailyPriceCents: number | null;
  umbrellaCount: number;
  maxLettini: number | null;
  bookingOnline: boolean;
  hasRestaurant: boolean;
  hasHotel: boolean;
  paymentModes: ('PAY_BEFORE' | 'PAY_AFTER' | 'DEPOSIT')[];
}
