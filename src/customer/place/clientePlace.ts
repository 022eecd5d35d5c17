/*
 * Describes the public details of a venue and loads them by slug. The loader repairs the answer
 * once, turning lists into arrays, so that the components can read them without checks. The query
 * wraps the loader for the page and sets when it runs again.
 */
import { queryOptions } from '@tanstack/react-query';
import { readRecord } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';

/** How a venue takes bookings: on the app's own page, or at an address of its own. */
export interface VenueBookingLink {
  /**
   * The string part accepts kinds that this code doesn't know, while editors still suggest the two
   * known ones. PulsantePrenota treats an unknown kind as a plain address.
   */
  kind: 'PAGE' | 'WHATSAPP' | (string & {});
  /**
   * Not read for the kind 'PAGE', whose address is built from the slug.
   */
  href?: string | null;
}

/** The public details of a venue. */
export interface PlaceDetail {
  name: string;
  description: string | null;
  city: string | null;
  address: string | null;
  postalCode: string | null;
  province: string | null;
  phone: string | null;
  logoUrl: string | null;
  coverImageUrl: string | null;
  photos: string[];
  cuisineTypes: string[];
  businessTypes: string[];
  hotelAmenities: string[];
  menuCategories: string[];
  showcaseDishes: { id: number; name: string; imageUrl: string | null; priceCents: number | null }[];
  openingHours: { dayOfWeek: string; shifts: { start: string; end: string }[] }[];
  ayceEnabled: boolean;
  aycePriceCents: number | null;
  hasRestaurant?: boolean;
  /** Only false means no. */
  tablesBookable?: boolean;
  hasHotel: boolean;
  hasBeach: boolean;
  onlinePaymentEnabled: boolean;
  romanaBillEnabled: boolean;
  takeawayEnabled: boolean;
  deliveryEnabled: boolean;
  fiscalInvoiceEnabled: boolean;
  takeawayOrderingAvailable: boolean;
  customDomain: string | null;
  googleReviewUrl: string | null;
  booking: VenueBookingLink | null;
  hotelCin: string | null;
}

export async function fetchClientePlace(slug: string): Promise<PlaceDetail> {
  const place = await readRecord<PlaceDetail>(`/api/public/${encodeURIComponent(slug)}/place`);
  const days = asArray<PlaceDetail['openingHours'][number]>(place.openingHours);
  // The repaired fields must follow the spread, or the raw values would overwrite them. Shifts are
  // repaired day by day, because a valid list of days can still contain a day without a list.
  return {
    ...place,
    photos: asArray(place.photos),
    cuisineTypes: asArray(place.cuisineTypes),
    businessTypes: asArray(place.businessTypes),
    hotelAmenities: asArray(place.hotelAmenities),
    menuCategories: asArray(place.menuCategories),
    showcaseDishes: asArray(place.showcaseDishes),
    openingHours: days.map((day) => ({ ...day, shifts: asArray(day.shifts) })),
    booking: place.booking ?? null,
    hotelCin: place.hotelCin || null,
  };
}

/**
 * With a stale time of 0, opening the page again shows the cached details and fetches new ones
 * behind them. Without automatic retries, a failure reaches the page at once, where the customer
 * can retry.
 */
export const clientePlaceQuery = (slug: string) =>
  queryOptions({
    queryKey: ['place', slug],
    queryFn: () => fetchClientePlace(slug),
    staleTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
  });
