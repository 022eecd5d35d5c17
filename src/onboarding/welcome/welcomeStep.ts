/*
 * Turns the venue's stored records into editable text and choices, checks them, and builds the
 * request body from the result. On the way in, missing text becomes an empty string; on the way
 * out, text is trimmed and most blanks are passed through trimmedOrNull. The checks give one
 * boolean for each checked field, and the step's problem reduces those to a single answer. The
 * consts further down are read only when a step function is called, so they may stand below the
 * defineStep call.
 */
import { isEmailAddress } from '../../core/text/values';
import { hasRestaurantVertical } from '../../venue/businessVerticals';
import { normalizeBusinessCategories } from '../../venue/restaurant';
import { findScheduleProblem, withoutSeconds, type WeekSchedule } from '../../venue/weekSchedule';
import type { StoredRecords } from '../steps/storedRecords';
import { defineStep, trimmedOrNull, type StepSurroundings } from '../steps/wizardStep';

/** The step for the venue's profile and its opening hours. */
export const welcomeStep = defineStep({
  reads: ['venue', 'schedule', 'hoursNote', 'progress'],
  toForm: readWelcomeForm,
  path: 'complete-welcome',
  // Keys inside a conditional spread are absent from the body, not null, when their condition
  // fails: cuisineTypes is left out without a restaurant category. A day is sent as open only with
  // a shift, and a closed day sends an empty list even if the form still holds its shifts.
  // clearGeoMunicipality is true only if a municipality was stored and the form now has none; if
  // both are null it is false.
  toBody: (form: WelcomeForm, stored) => ({
    businessType: form.businessType.trim(),
    businessCategories: form.businessCategories,
    ...(hasRestaurantVertical(form.businessCategories) && { cuisineTypes: form.cuisineTypes }),
    ...(form.businessCategories.includes('HOTEL') && { hotelAmenities: form.hotelAmenities }),
    name: trimmedOrNull(form.name) ?? trimmedOrNull(stored.name),
    ragioneSociale: trimmedOrNull(form.ragioneSociale),
    ...(form.actingAsProfessional && {
      actingAsProfessional: form.actingAsProfessional === 'yes',
    }),
    address: trimmedOrNull(form.address),
    geoMunicipalityId: form.geoMunicipalityId,
    clearGeoMunicipality: stored.geoMunicipalityId !== null && form.geoMunicipalityId === null,
    phone: trimmedOrNull(form.phone),
    businessEmail: trimmedOrNull(form.businessEmail),
    cap: trimmedOrNull(form.cap),
    description: trimmedOrNull(form.description),
    logoUrl: trimmedOrNull(form.logoUrl),
    schedule: form.schedule.map(({ dayOfWeek, enabled, shifts }) => ({
      dayOfWeek,
      enabled: enabled && shifts.length > 0,
      shifts: enabled ? shifts.map(({ startTime, endTime }) => ({ startTime, endTime })) : [],
    })),
    ...(form.openingHoursNotes !== stored.openingHoursNotes && {
      openingHoursNotes: form.openingHoursNotes.trim(),
    }),
  }),
  // Opening hours are looked at first. NO_OPENING_HOURS is returned only if findScheduleProblem
  // finds nothing, which means that no day is open with a shift.
  problem(form, surroundings) {
    const errors = findWelcomeErrors(form, surroundings);
    // Errors in a shift are shown at its field.
    if (errors.openingHours) return findScheduleProblem(form.schedule) ? '' : NO_OPENING_HOURS;
    // Reads the flags without naming them, so a check added to findWelcomeErrors blocks the step
    // without a change here.
    return Object.values(errors).includes(true) ? '' : undefined;
  },
  // Compares with the stored categories, so only a newly ticked HOTEL asks. A venue already stored
  // as a hotel can save again without the question.
  question: (form, stored) =>
    form.businessCategories.includes('HOTEL') && !stored.businessCategories.includes('HOTEL')
      ? HOTEL_QUESTION
      : undefined,
  failed: 'Non è stato possibile salvare il primo passaggio. Controlla i dati e riprova.',
});

/** Once this is saved, the server locks the admin pages until it has the hotel's tax data. This can't be undone. */
const HOTEL_QUESTION = {
  title: 'Gestisci un hotel?',
  text: 'Subito dopo il salvataggio ti chiediamo i dati fiscali della struttura: partita IVA e numero di registrazione impresa (REA) o, per un privato, il codice fiscale. Senza, il pannello non si apre. Se non hai un hotel, torna alla scelta e togli la spunta.',
  confirm: 'Sì, ho un hotel',
  back: 'Torna alla scelta',
};

/**
 * Follows the reader's return value: a field added there joins the form, but is sent only once
 * toBody lists it too.
 */
export type WelcomeForm = ReturnType<typeof readWelcomeForm>;

/**
 * Must stay a function declaration: defineStep receives it while the module loads, before a const
 * at this place would have a value. The categories in the progress record are used only if the
 * venue's own list is empty after normalizing.
 */
function readWelcomeForm(stored: Pick<StoredRecords, 'venue' | 'schedule' | 'hoursNote' | 'progress'>) {
  const { venue, schedule, hoursNote, progress } = stored;
  const categories = normalizeBusinessCategories(venue.businessCategories);
  const professional = venue.actingAsProfessional;
  return {
    businessType: venue.businessType ?? '',
    businessCategories:
      categories.length > 0 ? categories : normalizeBusinessCategories(progress.businessCategories),
    cuisineTypes: venue.cuisineTypes ?? [],
    hotelAmenities: venue.hotelAmenities ?? [],
    name: venue.name ?? '',
    ragioneSociale: venue.ragioneSociale ?? '',
    /** Empty until the owner has answered. */
    actingAsProfessional: typeof professional === 'boolean' ? yesOrNo(professional) : ('' as const),
    address: venue.address ?? '',
    geoMunicipalityId: venue.geoMunicipalityId ?? null,
    phone: venue.phone ?? '',
    businessEmail: venue.businessEmail ?? '',
    cap: venue.postalCode ?? '',
    logoUrl: venue.logoUrl ?? '',
    description: venue.description ?? '',
    openingHoursNotes: hoursNote,
    schedule: withShortTimes(schedule),
  };
}

/**
 * Inferred as 'yes' | 'no', which toBody turns back into a boolean by comparing with 'yes'.
 */
export const yesOrNo = (answer: boolean) => (answer ? 'yes' : 'no');

/**
 * Applies the same rule as toBody: an enabled day without shifts opens as closed. Shifts are
 * rebuilt with their two times only, while the day keeps its other fields.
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

// ── Validation ──────────────────────────────────────────────────────────────────────────────────────

const NO_OPENING_HOURS = 'Indica gli orari: seleziona almeno un giorno di apertura e compila un turno.';

export type WelcomeFieldErrors = ReturnType<typeof findWelcomeErrors>;

/**
 * True marks a field that fails. One open day with a shift is enough, if findScheduleProblem has
 * no objection. The cap needs exactly five digits after trimming: ' 00184 ' passes, '184' doesn't.
 * A missing municipality counts only when hasMunicipalities is true.
 */
export const findWelcomeErrors = (
  form: WelcomeForm,
  { hasMunicipalities }: Pick<StepSurroundings, 'hasMunicipalities'>,
) => ({
  openingHours:
    !form.schedule.some(({ enabled, shifts }) => enabled && shifts.length > 0) ||
    findScheduleProblem(form.schedule) !== undefined,
  businessEmail: !isEmailAddress(form.businessEmail),
  cap: !/^\d{5}$/.test(form.cap.trim()),
  municipality: hasMunicipalities && form.geoMunicipalityId === null,
  categories: form.businessCategories.length === 0,
});

/**
 * The type makes a new check in findWelcomeErrors a compile error here until its flag is added.
 */
export const NO_WELCOME_ERRORS: WelcomeFieldErrors = {
  openingHours: false,
  businessEmail: false,
  cap: false,
  municipality: false,
  categories: false,
};
