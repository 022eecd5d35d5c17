/*
 * Defines the form of the public searches, the services offered, and the rules that turn a filled
 * form into a query string. A cuisine is kept as typed text: one function turns it into a code for
 * both the query and the field, and another picks the suggestions. The functions hold no state, so
 * callers pass in the form and the options.
 */
import type { GeoScope } from '../../ui/geography/ItalyMunicipalityPicker';
import { addApproximatePosition, type NearPosition } from '../../ui/geography/posizioneApprossimata';
import type { CuisineType } from '../../venue/cuisineTypes';

interface SearchService {
  /**
   * Names the query parameter, and is also what the form stores when the service is ticked.
   */
  key: string;
  emoji: string;
  text: string;
}

const service = (key: string, emoji: string, text: string): SearchService => ({ key, emoji, text });
const ONLINE_PAYMENT = service('onlinePaymentEnabled', '💳', 'Pagamento online');
const DEPOSIT = service('depositRequired', '🔒', 'Richiede acconto');
const HAS_RESTAURANT = service('hasRestaurant', '🍽️', 'Ha anche il ristorante');

export const RESTAURANT_SERVICES = [
  service('ayceEnabled', '🍽️', 'All you can eat'),
  ONLINE_PAYMENT,
  service('fiscalReceiptEnabled', '🧾', 'Scontrino digitale'),
  service('fiscalInvoiceEnabled', '📄', 'Fattura digitale'),
  service('romanaBillEnabled', '🧮', 'Pagamento alla romana'),
  DEPOSIT,
];

export const HOTEL_SERVICES = [
  HAS_RESTAURANT,
  service('hasBeach', '🏖️', 'Ha anche il lido'),
  service('bookingOnline', '🗓️', 'Prenotazione online'),
  ONLINE_PAYMENT,
  DEPOSIT,
];

export const BEACH_SERVICES = [
  service('bookingOnline', '🗓️', 'Prenotazione ombrellone online'),
  HAS_RESTAURANT,
  service('hasHotel', '🏨', 'Ha anche l’hotel'),
  ONLINE_PAYMENT,
  DEPOSIT,
];

/** The fields of all three searches. Each page leaves those of the others empty. */
export const EMPTY_FORM = {
  text: '',
  area: { regionCodice: '', provinciaId: null } as GeoScope,
  municipalityId: null as number | null,
  cuisineText: '',
  businessType: '',
  maxNightlyPriceCents: '',
  minGuests: '',
  maxDailyPriceCents: '',
  services: [] as string[],
  amenities: [] as string[],
  roomAmenities: [] as string[],
};

export type PublicSearchForm = typeof EMPTY_FORM;

/** The options that a page offers. */
export interface SearchChoices {
  /**
   * Their order sets the order of their parameters in the query.
   */
  services: SearchService[];
  cuisines?: CuisineType[];
}

export function publicSearchQuery(
  form: PublicSearchForm,
  near: NearPosition | null,
  { services, cuisines = [] }: SearchChoices,
): string {
  const query = new URLSearchParams();
  // Leaves out empty text, null and 0, so an unused filter adds no parameter.
  const add = (key: string, value: string | number | null | undefined) =>
    value && query.set(key, String(value));
  add('query', form.text);
  add('regione', form.area.regionCodice);
  add('provinciaId', form.area.provinciaId);
  add('municipalityId', form.municipalityId);
  // Text that matches no cuisine gives undefined, and the filter is dropped without an error.
  add('cuisine', cuisineCodeFromText(form.cuisineText, cuisines));
  for (const key of ['businessType', 'maxNightlyPriceCents', 'minGuests', 'maxDailyPriceCents'] as const)
    add(key, form[key]);
  // A key that this page doesn't offer is ignored, even if the form holds it.
  for (const { key } of services) if (form.services.includes(key)) add(key, 'true');
  // An empty list joins to an empty string, so it is left out too.
  add('amenities', form.amenities.join(','));
  add('roomAmenities', form.roomAmenities.join(','));
  addApproximatePosition(query, near);
  return query.toString();
}

const MOST_SUGGESTIONS = 8;

const comparable = (text: string) => text.trim().toLowerCase();

/** An exact match wins over a label that only starts with the text. */
export function cuisineCodeFromText(text: string, cuisines: CuisineType[]): string | undefined {
  const typed = comparable(text);
  if (!typed) return undefined;
  // The second pass takes the first match in list order: with Pizza al taglio before Pizza, "piz"
  // gives the former, while "pizza" gives the latter in the first pass.
  const named =
    cuisines.find(({ label }) => comparable(label) === typed) ??
    cuisines.find(({ label }) => comparable(label).startsWith(typed));
  return named?.code;
}

export function cuisineSuggestions(text: string, cuisines: CuisineType[]): CuisineType[] {
  // At -1 the label lacks the text, and neither filter below takes it. Blank text is found at 0 in
  // every label, so the first 8 cuisines are offered.
  const position = ({ label }: CuisineType) => comparable(label).indexOf(comparable(text));
  return [
    ...cuisines.filter((cuisine) => position(cuisine) === 0),
    ...cuisines.filter((cuisine) => position(cuisine) > 0),
  ].slice(0, MOST_SUGGESTIONS);
}
