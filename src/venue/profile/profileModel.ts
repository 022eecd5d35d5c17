/*
 * Converts a stored venue into form values, checks them, and converts them back into the body of a
 * save. On the way in, absent values become empty strings, lists or false, so that inputs always
 * have a value to show. On the way out, some fields are sent only under a condition, and removing
 * a municipality or a position is expressed by flags. The short profile is a subset with its own
 * conversion functions, and the full profile builds on them in both directions.
 */
import { errorStatus, serverMessage } from '../../core/http/errors';
import { asArray } from '../../core/text/values';
import { completeWebAddress, isWebAddress } from '../../core/text/webAddress';
import type { MapPoint } from '../../ui/map/geocode';
import { showsCuisineTypes } from '../businessVerticals';
import { normalizeBusinessCategories, type Restaurant, type VenueChanges } from '../restaurant';
import { DEFAULT_SOCIAL_POSITION } from '../socialPositions';

/** The venue's profile as it is edited, and the changes that a save sends. */

export const MAX_PROFILE_PHOTOS = 15;

/** The fields that can also be edited on the phone. */
export const toShortProfile = (venue: Restaurant) => ({
  name: venue.name ?? '',
  businessCategories: normalizeBusinessCategories(venue.businessCategories),
  searchable: venue.searchable === true,
  description: venue.description ?? '',
  address: venue.address ?? '',
  postalCode: venue.postalCode ?? '',
  phone: venue.phone ?? '',
  businessEmail: venue.businessEmail ?? '',
  vatNumber: venue.vatNumber ?? '',
  ragioneSociale: venue.ragioneSociale ?? '',
  socialFacebookUrl: venue.socialFacebookUrl ?? '',
  socialInstagramUrl: venue.socialInstagramUrl ?? '',
  socialTiktokUrl: venue.socialTiktokUrl ?? '',
  socialShowInHeader: venue.socialShowInHeader === true,
  socialPosition: venue.socialPosition || DEFAULT_SOCIAL_POSITION,
});

export type ShortProfile = ReturnType<typeof toShortProfile>;

/**
 * Both numbers are required, so a latitude alone gives no position. The type test is used because
 * 0 is a valid coordinate that a truthiness test would reject.
 */
const positionOf = ({ latitude: lat, longitude: lng }: Restaurant): MapPoint | null =>
  typeof lat === 'number' && typeof lng === 'number' ? { lat, lng } : null;

export const toProfile = (venue: Restaurant) => ({
  ...toShortProfile(venue),
  businessType: venue.businessType ?? '',
  cuisineTypes: asArray<string>(venue.cuisineTypes),
  hotelAmenities: asArray<string>(venue.hotelAmenities),
  managementType: venue.managementType ?? '',
  geoMunicipalityId: venue.geoMunicipalityId ?? null,
  position: positionOf(venue),
  taxCode: venue.taxCode ?? '',
  taxSubjectType: venue.taxSubjectType ?? '',
  logoUrl: venue.logoUrl ?? '',
  photos: asArray<string>(venue.photos),
  googleBusinessUrl: venue.googleBusinessUrl ?? '',
});

export type Profile = ReturnType<typeof toProfile>;

/** The props for a group of form fields. */
export interface ProfileFields<Form = Profile> {
  form: Form;
  /**
   * Takes only the fields that changed, so a section can edit its own values without knowing the
   * rest of the form.
   */
  change: (fields: Partial<Form>) => void;
  errors?: LinkErrors;
}

type LinkName = 'socialFacebookUrl' | 'socialInstagramUrl' | 'socialTiktokUrl' | 'googleBusinessUrl';

/**
 * The type checks that each entry is a LinkName, but not that the list is complete. A link added
 * to the type and forgotten here would never be checked.
 */
const LINKS: LinkName[] = ['socialFacebookUrl', 'socialInstagramUrl', 'socialTiktokUrl', 'googleBusinessUrl'];

/**
 * False means no problem. It comes from the && chain in linkProblems, where a blank or absent
 * address stops at the first test and a valid one at the second.
 */
type LinkErrors = Partial<Record<LinkName, string | false>>;

/** Returns error messages for invalid links. Skips links that the form doesn't have. */
const linkProblems = (profile: Partial<Profile>): LinkErrors =>
  Object.fromEntries(
    LINKS.map((name) => [
      name,
      Boolean(profile[name]?.trim()) &&
        !isWebAddress(profile[name] ?? '') &&
        "Copia qui l'indirizzo della pagina, che comincia con https://.",
    ]),
  );

/** Returns the error messages by field. */
export const profileProblems = (profile: Partial<Profile>) => ({
  ...linkProblems(profile),
  name: !profile.name?.trim() && 'Scrivi il nome del locale.',
});

/**
 * The spread also carries fields that the parameter type doesn't mention. profileChanges relies on
 * this: it passes a larger object, and its photos, logo, tax fields and business types reach the
 * body through here. Empty strings are sent, so clearing a text clears the stored one. An empty
 * category list is the exception and is omitted. The completed addresses must come after the
 * spread in order to replace the typed ones.
 */
export const shortProfileChanges = ({ businessCategories, ...fields }: ShortProfile): VenueChanges => ({
  ...fields,
  socialFacebookUrl: completeWebAddress(fields.socialFacebookUrl),
  socialInstagramUrl: completeWebAddress(fields.socialInstagramUrl),
  socialTiktokUrl: completeWebAddress(fields.socialTiktokUrl),
  ...(businessCategories.length > 0 && { businessCategories }),
});

/** Leaves out fields that the form doesn't show, so that their stored values don't change. */
export function profileChanges(profile: Profile, stored: Restaurant): VenueChanges {
  // These five are taken out because each is sent only under a condition. Left in plain, they
  // would reach the body through the spread in shortProfileChanges. A new field needs the same
  // treatment if the form can hide it.
  const { cuisineTypes, hotelAmenities, managementType, geoMunicipalityId, position, ...plain } = profile;
  // Removal needs a flag because a null municipality or position is left out of the body. With a
  // stored municipality 4 and null in the form, no id is sent and clearGeoMunicipality is true;
  // with 4 in both, the id is sent and the flag is false. The position follows the same pattern.
  return {
    ...shortProfileChanges(plain),
    googleBusinessUrl: completeWebAddress(plain.googleBusinessUrl),
    ...(showsCuisineTypes(plain.businessCategories) && { cuisineTypes }),
    ...(plain.businessCategories.includes('HOTEL') && { hotelAmenities, managementType }),
    ...(geoMunicipalityId !== null && { geoMunicipalityId }),
    ...(position && { latitude: position.lat, longitude: position.lng }),
    clearGeoMunicipality: geoMunicipalityId === null && typeof stored.geoMunicipalityId === 'number',
    clearCoordinates: position === null && positionOf(stored) !== null,
  };
}

export function profileSaveError(error: unknown): string {
  const status = errorStatus(error);
  // Without a status there was no answer to quote, so the message speaks of the missing response.
  if (!status)
    return 'Salvataggio non riuscito: il server non ha risposto. Le modifiche NON sono state salvate.';
  // The empty fallback makes it possible to tell whether the server gave a reason. A reason "Nome
  // mancante" with status 400 becomes "Nome mancante (400)"; otherwise the general message carries
  // the status.
  const reason = serverMessage(error, '');
  return reason
    ? `${reason} (${status})`
    : `Salvataggio non riuscito (errore ${status}). Le modifiche NON sono state salvate.`;
}

/**
 * Removes everything but digits, then cuts to five: "47 921-3" becomes "47921". A shorter entry
 * stays short, which allows typing digit by digit, and leading zeros survive because the result is
 * text.
 */
export const toPostalCode = (typed: string) => typed.replace(/\D/g, '').slice(0, 5);
