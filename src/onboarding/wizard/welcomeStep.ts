/*
 * Turns the stored venue records into an editable form, checks that form, and builds the body that
 * saves it. The form's type is derived from what readWelcomeForm returns, so a field added there
 * reaches the checks and the body as well. The saving side gets the stored values in the form's
 * shape and compares the two to see what was changed or cleared. The body is built without any
 * checks, so the problem check has to pass first.
 */
import { isEmailAddress } from '../../core/text/values';
import { CONTACTS_PAGE } from '../../site/contacts/contactsContent';
import { readStoredContent } from '../../site/editor/contentModel';
import { hasRestaurantVertical } from '../../venue/businessVerticals';
import { normalizeBusinessCategories } from '../../venue/restaurant';
import { findScheduleProblem, withoutSeconds, type WeekSchedule } from '../../venue/weekSchedule';
import type { StoredRecords } from './storedRecords';
import { defineStep, trimmedOrNull, type StepSurroundings } from './wizardStep';

/** Who the venue is, and when it is open. */
export const welcomeStep = defineStep({
  reads: ['venue', 'schedule', 'sitePages', 'progress'],
  toForm: readWelcomeForm,
  path: 'complete-welcome',
  // Optional parts are spread in only when they apply, so a venue without HOTEL sends no
  // hotelAmenities key at all. An emptied name falls back to the stored one, whereas other emptied
  // texts are sent as null. A null municipality is ambiguous, so clearGeoMunicipality is true only
  // if one was stored and is now gone. A closed day is sent without its shifts, and the notes are
  // left out unless they were edited.
  toBody: (form: WelcomeForm, stored) => ({
    businessType: form.welcomeBusinessType.trim(),
    businessCategories: form.welcomeBusinessCategories,
    ...(hasRestaurantVertical(form.welcomeBusinessCategories) && { cuisineTypes: form.welcomeCuisineTypes }),
    ...(form.welcomeBusinessCategories.includes('HOTEL') && { hotelAmenities: form.welcomeHotelAmenities }),
    name: trimmedOrNull(form.welcomeNameEdit) ?? trimmedOrNull(stored.welcomeNameEdit),
    ragioneSociale: trimmedOrNull(form.welcomeRagioneSociale),
    ...(form.welcomeActingAsProfessional && {
      actingAsProfessional: form.welcomeActingAsProfessional === 'yes',
    }),
    address: trimmedOrNull(form.welcomeAddress),
    geoMunicipalityId: form.welcomeGeoMunicipalityId,
    clearGeoMunicipality: stored.welcomeGeoMunicipalityId !== null && form.welcomeGeoMunicipalityId === null,
    phone: trimmedOrNull(form.welcomePhone),
    businessEmail: trimmedOrNull(form.welcomeBusinessEmail),
    cap: trimmedOrNull(form.welcomeCap),
    description: trimmedOrNull(form.welcomeDescription),
    logoUrl: trimmedOrNull(form.welcomeLogoUrl),
    schedule: form.welcomeSchedule.map(({ dayOfWeek, enabled, shifts }) => ({
      dayOfWeek,
      enabled: enabled && shifts.length > 0,
      shifts: enabled ? shifts.map(({ startTime, endTime }) => ({ startTime, endTime })) : [],
    })),
    ...(form.welcomeOpeningHoursNotes !== stored.welcomeOpeningHoursNotes && {
      openingHoursNotes: form.welcomeOpeningHoursNotes.trim(),
    }),
  }),
  // Has three outcomes: undefined lets the owner continue, a text blocks and is shown as the hint,
  // and '' blocks without a hint. Callers must therefore compare with undefined, because '' is
  // falsy too.
  problem(form, surroundings) {
    // Opening hours are looked at first, so with no open day and a wrong postal code the owner
    // still gets the text about the hours.
    const errors = findWelcomeErrors(form, surroundings);
    // What is wrong with a shift stands at its field.
    if (errors.openingHours) return findScheduleProblem(form.welcomeSchedule) ? '' : NO_OPENING_HOURS;
    // The comparison is strict, so a check in findWelcomeErrors has to yield a real boolean; a
    // truthy text would not block.
    return Object.values(errors).includes(true) ? '' : undefined;
  },
  // Asks only when HOTEL is newly added. A venue stored with HOTEL can save again without being
  // asked.
  question: (form, stored) =>
    form.welcomeBusinessCategories.includes('HOTEL') && !stored.welcomeBusinessCategories.includes('HOTEL')
      ? HOTEL_QUESTION
      : undefined,
  failed: 'Non è stato possibile salvare il primo passaggio. Controlla i dati e riprova.',
});

/** From then on the server keeps the panel closed until it has the data, and a wrong choice can't be taken back. */
const HOTEL_QUESTION = {
  title: 'Gestisci un hotel?',
  text: 'Subito dopo il salvataggio ti chiediamo i dati fiscali della struttura: partita IVA e numero di registrazione impresa (REA) o, per un privato, il codice fiscale. Senza, il pannello non si apre. Se non hai un hotel, torna alla scelta e togli la spunta.',
  confirm: 'Sì, ho un hotel',
  back: 'Torna alla scelta',
};

export type WelcomeForm = ReturnType<typeof readWelcomeForm>;

/**
 * Must stay a function declaration: defineStep receives it above, while the module is still
 * loading, and a const at this place couldn't be read yet.
 */
function readWelcomeForm(stored: Pick<StoredRecords, 'venue' | 'schedule' | 'sitePages' | 'progress'>) {
  const { venue, schedule, sitePages, progress } = stored;
  const contacts = sitePages.find(({ pageType }) => pageType === 'contacts');
  // An empty list here makes the form take the categories from the progress instead, so a choice
  // recorded only there is still preselected.
  const categories = normalizeBusinessCategories(venue.businessCategories);
  // Tested by type below, so that false becomes 'no' while a missing answer becomes '', which
  // toBody leaves out.
  const professional = venue.actingAsProfessional;
  return {
    welcomeBusinessType: venue.businessType ?? '',
    welcomeBusinessCategories:
      categories.length > 0 ? categories : normalizeBusinessCategories(progress.businessCategories),
    welcomeCuisineTypes: venue.cuisineTypes ?? [],
    welcomeHotelAmenities: venue.hotelAmenities ?? [],
    welcomeNameEdit: venue.name ?? '',
    welcomeRagioneSociale: venue.ragioneSociale ?? '',
    /** Empty while the owner hasn't said. */
    welcomeActingAsProfessional: typeof professional === 'boolean' ? yesOrNo(professional) : ('' as const),
    welcomeAddress: venue.address ?? '',
    welcomeGeoMunicipalityId: venue.geoMunicipalityId ?? null,
    welcomePhone: venue.phone ?? '',
    welcomeBusinessEmail: venue.businessEmail ?? '',
    welcomeCap: venue.postalCode ?? '',
    welcomeLogoUrl: venue.logoUrl ?? '',
    welcomeDescription: venue.description ?? '',
    welcomeOpeningHoursNotes: readStoredContent(CONTACTS_PAGE, contacts?.content).hoursNote,
    welcomeSchedule: withShortTimes(schedule),
  };
}

/**
 * toBody reverses this by comparing with 'yes', so the two words must stay in step with it.
 */
export const yesOrNo = (answer: boolean) => (answer ? 'yes' : 'no');

/**
 * A day that is enabled but has no shifts is opened as closed. A closed day keeps its shifts in
 * the form, so they are still there if the day is enabled again before saving.
 */
const withShortTimes = (schedule: WeekSchedule): WeekSchedule =>
  schedule.map((day) => ({
    ...day,
    enabled: day.enabled && day.shifts.length > 0,
    shifts: day.shifts.map(({ startTime, endTime }) => ({
      startTime: withoutSeconds(startTime),
      endTime: withoutSeconds(endTime),
    })),
  }));

// ── What keeps it from being saved ──────────────────────────────────────────────────────────────────

const NO_OPENING_HOURS = 'Indica gli orari: seleziona almeno un giorno di apertura e compila un turno.';

export type WelcomeFieldErrors = ReturnType<typeof findWelcomeErrors>;

/**
 * True marks a field as wrong. The postal code needs exactly five digits once trimmed: ' 48015 '
 * passes and '4801' doesn't. A municipality is demanded only if there are some to choose from.
 */
export const findWelcomeErrors = (
  form: WelcomeForm,
  { hasMunicipalities }: Pick<StepSurroundings, 'hasMunicipalities'>,
) => ({
  openingHours:
    !form.welcomeSchedule.some(({ enabled, shifts }) => enabled && shifts.length > 0) ||
    findScheduleProblem(form.welcomeSchedule) !== undefined,
  businessEmail: !isEmailAddress(form.welcomeBusinessEmail),
  cap: !/^\d{5}$/.test(form.welcomeCap.trim()),
  municipality: hasMunicipalities && form.welcomeGeoMunicipalityId === null,
  categories: form.welcomeBusinessCategories.length === 0,
});

/**
 * The type forces an entry here for each new flag of findWelcomeErrors.
 */
export const NO_WELCOME_ERRORS: WelcomeFieldErrors = {
  openingHours: false,
  businessEmail: false,
  cap: false,
  municipality: false,
  categories: false,
};
