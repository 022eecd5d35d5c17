import { parseRecord } from '../../src/core/text/json';
import { findScheduleProblem, WEEK_DAYS } from '../../src/venue/weekSchedule';
import {
  filledText,
  flag,
  integer,
  listOf,
  matching,
  oneOf,
  orNull,
  read,
  readAll,
  text,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import { openPagesFor, sitePages } from '../site/site';
import { openingHours } from '../venue/openingHours';
import type { StaffRequest } from '../venue/staff';
import { restaurants } from '../venue/venues';
import type { Request } from '../kit/server';

const textOrNone = (value: unknown, name: string) => orNull(text)(value, name) ?? '';

const day = (sent: unknown) =>
  readAll(sent, {
    dayOfWeek: oneOf(...WEEK_DAYS),
    enabled: flag,
    shifts: listOf((shift) => readAll(shift, { startTime: text, endTime: text })),
  });

/** Saves the venue's profile and opening hours. */
export function saveWelcome({ platform, venue, body }: Request & StaffRequest): void {
  const { schedule, clearGeoMunicipality, geoMunicipalityId, cap, name, ...profile } = readAll(body, {
    businessType: text,
    businessCategories: listOf(oneOf('RISTORAZIONE', 'HOTEL', 'BALNEAZIONE')),
    name: orNull(filledText),
    ragioneSociale: textOrNone,
    address: textOrNone,
    geoMunicipalityId: orNull(integer),
    clearGeoMunicipality: flag,
    phone: textOrNone,
    businessEmail: textOrNone,
    cap: orNull(matching(/^\d{5}$/, 'Il CAP ha cinque cifre.')),
    description: textOrNone,
    logoUrl: textOrNone,
    schedule: listOf(day),
  });
  const { openingHoursNotes, ...offered } = read(body, {
    cuisineTypes: listOf(text),
    hotelAmenities: listOf(text),
    actingAsProfessional: flag,
    openingHoursNotes: text,
  });
  if (profile.businessCategories.length === 0) refuse(400, 'Scegli almeno una categoria.');
  const problem = findScheduleProblem(schedule);
  if (problem) refuse(400, problem.message);

  restaurants(platform).change(venue.id, {
    ...profile,
    ...offered,
    ...(name && { name }),
    postalCode: cap ?? '',
    geoMunicipalityId: clearGeoMunicipality ? null : (geoMunicipalityId ?? undefined),
    hotelModuleEnabled: profile.businessCategories.includes('HOTEL'),
    beachFeatureEnabled: profile.businessCategories.includes('BALNEAZIONE'),
  });
  openingHours(venue).change({ days: schedule });
  openPagesFor(venue);
  if (openingHoursNotes === undefined) return;
  for (const page of sitePages(venue).where(({ pageType }) => pageType === 'contacts')) {
    const content = { ...parseRecord(page.content), hoursNote: openingHoursNotes };
    sitePages(venue).change(page.id, { content: JSON.stringify(content) });
  }
}
