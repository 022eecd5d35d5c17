/*
 * Collects the values that the contacts page borrows from elsewhere and turns each into a short
 * text for the editor. PROFILE_DATUM_SOURCES names the values and says where each is edited. The
 * hook runs three separate queries, for the venue, the WhatsApp number and the opening days, and
 * joins their answers in one object. Its readers rely on the difference between an empty text,
 * which means missing, and undefined, which means not known.
 */
import { queryOptions } from '@tanstack/react-query';
import { readRecord } from '../../core/http/apiClient';
import { trimmedText } from '../../core/text/json';
import { pluralize } from '../../core/text/values';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { readWeekIfAny } from '../../venue/hours/hoursApi';
import type { Restaurant } from '../../venue/restaurant';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import type { WeekSchedule } from '../../venue/weekSchedule';

/** The data that the contacts page takes from other pages, and where the owner can edit it. */

const inProfile = (field: string) => ({ where: `Profilo del locale → ${field}`, href: '/admin/profile' });

export const PROFILE_DATUM_SOURCES = {
  address: { missingLabel: "Manca l'indirizzo del locale", ...inProfile('Indirizzo') },
  phone: { missingLabel: 'Manca il telefono del locale', ...inProfile('Telefono') },
  whatsapp: {
    missingLabel: 'Manca il numero WhatsApp',
    where: 'Sito → Prenotazioni → Numero WhatsApp',
    href: '/admin/site/reservations',
  },
  email: { missingLabel: "Manca l'email attività", ...inProfile('Email attività') },
  social: { missingLabel: 'Nessuna pagina social collegata', ...inProfile('Social') },
  hours: {
    missingLabel: 'Nessun giorno di apertura dichiarato',
    where: 'Impostazioni → Orari di lavoro',
    href: '/admin/settings',
  },
  pin: { missingLabel: 'Manca il pin sulla mappa', ...inProfile('Posizione sulla mappa') },
};

export type ProfileDatumKey = keyof typeof PROFILE_DATUM_SOURCES;

/** Each value as text. Empty if the venue has none, undefined until it is loaded. */
export type SiteContactsProfileData = Partial<Record<ProfileDatumKey, string>>;

/**
 * Both limits are included, so a latitude of 90 passes and 90.1 doesn't. Null and NaN fail, while
 * 0 is a valid coordinate, which a plain truth test would reject.
 */
const isWithin = (degrees: unknown, limit: number): degrees is number =>
  typeof degrees === 'number' && Math.abs(degrees) <= limit;

function describeVenue(venue: Restaurant): SiteContactsProfileData {
  const { latitude, longitude } = venue;
  const socialUrls = [venue.socialFacebookUrl, venue.socialInstagramUrl, venue.socialTiktokUrl].filter(
    trimmedText,
  );
  return {
    address: trimmedText(venue.address),
    phone: trimmedText(venue.phone),
    email: trimmedText(venue.businessEmail),
    social: pluralize(socialUrls.length, 'pagina collegata', 'pagine collegate', ''),
    pin:
      isWithin(latitude, 90) && isWithin(longitude, 180)
        ? `pin a ${latitude.toFixed(5)}, ${longitude.toFixed(5)}`
        : '',
  };
}

/**
 * Counts a day only if it is enabled and has at least one shift. With six enabled days, one of
 * them without shifts, the count is 5.
 */
const describeHours = (week: WeekSchedule) =>
  pluralize(
    week.filter(({ enabled, shifts }) => enabled && shifts.length > 0).length,
    'giorno di apertura',
    'giorni di apertura',
    '',
  );

const whatsappQuery = queryOptions({
  queryKey: ['reservation-whatsapp'],
  queryFn: async () =>
    trimmedText((await readRecord<{ whatsappNumber?: string }>('/api/reservation-config')).whatsappNumber),
});

const openDaysQuery = queryOptions({
  queryKey: ['open-days'],
  queryFn: async () => {
    const week = await readWeekIfAny();
    // When there is no week, the empty answer passes through undescribed. The hook turns null into
    // undefined, so the editor shows no line instead of a warning.
    return week && describeHours(week);
  },
});

export function useSiteContactsProfileData(): SiteContactsProfileData {
  // Wait for a fresh read: the saved cache would warn about data that the owner has added since.
  const venue = useFreshQuery(freshRestaurantQuery).lastAnswer;
  const whatsapp = useFreshQuery(whatsappQuery).lastAnswer;
  const hours = useFreshQuery(openDaysQuery).lastAnswer ?? undefined;
  // The queries finish independently. Until the venue arrives its keys are absent, and so read as
  // undefined, while whatsapp and hours can already be filled in.
  return { ...(venue && describeVenue(venue)), whatsapp, hours };
}

/**
 * Keeps three states, as summarizeContactsSection expects: undefined stays undefined and must not
 * be turned into false.
 */
export const hasPinIn = ({ pin }: SiteContactsProfileData) => (pin === undefined ? undefined : pin !== '');
