/*
 * Declares the profile fields of a venue in three groups, each with its defaults and, where staff
 * may edit it, the permissions and a reader for each field. A group's last function sees the
 * fields that were sent together: it refuses bad combinations and returns what to save. Fields
 * that were not sent are undefined there, so its checks must allow for partial saves.
 */
import { BUSINESS_CATEGORIES } from '../../src/venue/businessTypes';
import { DEFAULT_SOCIAL_POSITION, SOCIAL_POSITION_OPTIONS } from '../../src/venue/socialPositions';
import { decimal, filledText, flag, integer, listOf, matching, oneOf, text, textUpTo } from '../kit/fields';
import { refuse } from '../kit/refusal';
import { writable, type VenueFields } from '../kit/venueFields';

const webAddress = matching(
  /^(https?:\/\/\S+)?$/i,
  'I link devono essere indirizzi completi, che cominciano con https://',
);

/**
 * `name` can be written but has no default here. The patterns for email and VAT number accept the
 * empty string as well, which matches their defaults.
 */
const identity: VenueFields = {
  defaults: {
    businessType: '',
    businessCategories: [],
    cuisineTypes: [],
    description: '',
    searchable: false,
    phone: '',
    businessEmail: '',
    vatNumber: '',
    ragioneSociale: '',
    taxCode: '',
    taxSubjectType: '',
    actingAsProfessional: null,
    logoUrl: '',
    photos: [],
    socialFacebookUrl: '',
    socialInstagramUrl: '',
    socialTiktokUrl: '',
    socialShowInHeader: false,
    socialPosition: DEFAULT_SOCIAL_POSITION,
    googleBusinessUrl: '',
  },
  writable: writable(
    ['RESTAURANT_SETTINGS'],
    {
      name: filledText,
      businessType: text,
      businessCategories: listOf(oneOf(...BUSINESS_CATEGORIES.map(({ code }) => code))),
      cuisineTypes: listOf(text),
      description: text,
      searchable: flag,
      phone: text,
      businessEmail: matching(/^([^\s@]+@[^\s@]+)?$/, "L'email attività non è un indirizzo valido."),
      vatNumber: matching(/^(.{11,20})?$/, 'La partita IVA ha da 11 a 20 caratteri.'),
      ragioneSociale: textUpTo(255),
      taxCode: textUpTo(16),
      taxSubjectType: oneOf('', 'IMPRESA', 'PRIVATO'),
      logoUrl: text,
      photos: listOf(filledText),
      socialFacebookUrl: webAddress,
      socialInstagramUrl: webAddress,
      socialTiktokUrl: webAddress,
      socialShowInHeader: flag,
      socialPosition: oneOf(...SOCIAL_POSITION_OPTIONS.map(({ value }) => value)),
      googleBusinessUrl: webAddress,
    },
    (sent) => {
      // Only a list sent empty is refused. If the field is absent, its length is undefined and the
      // save goes on.
      if (sent.businessCategories?.length === 0) refuse(400, 'Almeno una categoria deve restare attiva.');
      // An absent list counts as 0 photos; 15 pass and 16 are refused.
      if ((sent.photos?.length ?? 0) > 15) refuse(400, 'Puoi tenere al massimo 15 foto.');
      // Choosing a hotel or a beach enables its section. It stays enabled afterwards, because it may hold records.
      return {
        ...sent,
        ...(sent.businessCategories?.includes('HOTEL') && { hotelModuleEnabled: true }),
        ...(sent.businessCategories?.includes('BALNEAZIONE') && { beachFeatureEnabled: true }),
      };
    },
  ),
};

/** The location. The website editor can set the municipality, too. */
const whereabouts: VenueFields = {
  defaults: { address: '', postalCode: '', geoMunicipalityId: null, latitude: null, longitude: null },
  writable: writable(
    ['RESTAURANT_SETTINGS', 'SITE_BUILDER'],
    {
      address: text,
      postalCode: matching(/^\d{0,5}$/, 'Il CAP ha cinque cifre.'),
      geoMunicipalityId: integer,
      clearGeoMunicipality: flag,
      latitude: decimal,
      longitude: decimal,
      clearCoordinates: flag,
    },
    ({ clearGeoMunicipality, clearCoordinates, ...sent }) => {
      // Both absent or both present is fine. A latitude alone gives false !== true and is refused,
      // so that a save can't mix a new latitude with an old longitude.
      if ((sent.latitude === undefined) !== (sent.longitude === undefined))
        refuse(400, 'La posizione ha bisogno di latitudine e longitudine.');
      // An absent pair counts as 0 and passes. The limits themselves are allowed: 90 passes and
      // 90.5 doesn't.
      if (Math.abs(sent.latitude ?? 0) > 90 || Math.abs(sent.longitude ?? 0) > 180)
        refuse(400, 'La posizione è fuori dalla mappa.');
      // The two clear flags are commands, so they are taken out of `sent` and not saved. Their
      // nulls come last and win over values sent in the same request.
      return {
        ...sent,
        ...(clearGeoMunicipality && { geoMunicipalityId: null }),
        ...(clearCoordinates && { latitude: null, longitude: null }),
      };
    },
  ),
};

/** Sections and services that the platform has enabled for the venue. */
const modules: VenueFields = {
  defaults: {
    kioskEnabled: false,
    beachFeatureEnabled: false,
    hotelModuleEnabled: false,
    platformPaymentsEnabled: true,
    platformFiscalEnabled: true,
    platformRankEnabled: true,
  },
};

/**
 * `modules` has no writable part, yet its values do change: the function in `identity` enables the
 * hotel and beach sections, and the kiosk settings route saves `kioskEnabled`.
 */
export const profileFields = [identity, whereabouts, modules];
