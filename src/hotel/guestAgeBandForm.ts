/*
 * Turns a guest age band into editable text and back, and finds what is wrong with the text in
 * between. `guestAgeBandToForm` or `emptyGuestAgeBandForm` fills the form, `findAgeBandProblem`
 * checks it, and `guestAgeBandFormToPayload` builds the body to send. Check before building: the
 * conversion replaces unreadable numbers with defaults instead of failing. If the server still
 * refuses the band, `bandConflictMessage` explains why.
 */
import { parseWholeNumber } from '../core/text/wholeNumbers';
import {
  bandErrorMessage,
  bandName,
  findOverlappingBand,
  MAX_BAND_LABEL_LENGTH,
  MAX_GUEST_AGE,
  type AgeRange,
} from './guestAgeBands';
import type { BandPricingMode, GuestAgeBand, GuestAgeBandBody } from './hotelModel';
import { parseRoomPrice, roomPriceInput } from './roomPricing';

/** The form for a guest age band, and its validation. */

export interface GuestAgeBandForm {
  /**
   * Missing for a new band. For an existing one, it keeps the band from being compared with
   * itself.
   */
  id?: number;
  label: string;
  minAge: string;
  maxAge: string;
  /**
   * Kept apart from `maxAge`, so that a maximum that was left blank by mistake differs from one
   * that is deliberately absent.
   */
  noMaxAge: boolean;
  pricingMode: BandPricingMode;
  /** A percentage or an amount in euros, depending on `pricingMode`. */
  priceInput: string;
  freeQuantity: string;
  countsTowardCapacity: boolean;
}

export const emptyGuestAgeBandForm = (): GuestAgeBandForm => ({
  label: '',
  minAge: '',
  maxAge: '',
  noMaxAge: false,
  pricingMode: 'INCLUDED',
  priceInput: '',
  freeQuantity: '0',
  countsTowardCapacity: true,
});

/**
 * A `maxAge` of null becomes a blank field with `noMaxAge` ticked. The price is written in the
 * format of its mode, and stays blank for an included band, whatever `priceValue` holds.
 */
export function guestAgeBandToForm(band: GuestAgeBand): GuestAgeBandForm {
  const { id, label, minAge, maxAge, pricingMode, priceValue, freeQuantity, countsTowardCapacity } = band;
  return {
    id,
    label,
    minAge: String(minAge),
    maxAge: String(maxAge ?? ''),
    noMaxAge: maxAge === null,
    pricingMode,
    priceInput: { INCLUDED: '', PERCENT: String(priceValue), FIXED: roomPriceInput(priceValue) }[pricingMode],
    freeQuantity: String(freeQuantity),
    countsTowardCapacity,
  };
}

/**
 * Returns null if the typed price can't be read. An included band is 0 without looking at
 * `priceInput`, so text left over from another mode does no harm.
 */
export function guestAgeBandPriceValue({ pricingMode, priceInput }: GuestAgeBandForm): number | null {
  if (pricingMode === 'INCLUDED') return 0;
  return pricingMode === 'FIXED' ? parseRoomPrice(priceInput) : parseWholeNumber(priceInput);
}

/**
 * An unreadable maximum becomes null, the same value as "no maximum", and an unreadable minimum
 * becomes 0. The result therefore only means something after `ageProblem` has passed the form.
 */
const agesOf = (form: GuestAgeBandForm): AgeRange => ({
  minAge: parseWholeNumber(form.minAge) ?? 0,
  maxAge: form.noMaxAge ? null : parseWholeNumber(form.maxAge),
});

/**
 * An unreadable price or free quantity is sent as 0, which would make the band free of charge, so
 * the form has to be checked first.
 */
export const guestAgeBandFormToPayload = (
  form: GuestAgeBandForm,
  displayOrder: number,
): GuestAgeBandBody => ({
  label: form.label.trim(),
  ...agesOf(form),
  displayOrder,
  pricingMode: form.pricingMode,
  priceValue: guestAgeBandPriceValue(form) ?? 0,
  freeQuantity: parseWholeNumber(form.freeQuantity) ?? 0,
  countsTowardCapacity: form.countsTowardCapacity,
});

/**
 * Completes the merge with a colleague's changes: a typed price keeps its pricing mode, and a typed maximum age keeps
 * its "no maximum" checkbox.
 */
export const withTypedPairs = (merged: GuestAgeBandForm, typed: GuestAgeBandForm): GuestAgeBandForm => ({
  ...merged,
  ...(merged.priceInput === typed.priceInput && { pricingMode: typed.pricingMode }),
  ...(merged.maxAge === typed.maxAge && { noMaxAge: typed.noMaxAge }),
});

export interface BandProblem {
  /**
   * The form field that the message belongs to.
   */
  field: keyof GuestAgeBandForm;
  message: string;
}

const wrong = (field: BandProblem['field'], message: string): BandProblem => ({ field, message });

/** Returns the first problem in the form, with its field. */
export function findAgeBandProblem(form: GuestAgeBandForm, bands: readonly GuestAgeBand[]) {
  // Leaves out the band being edited, which would otherwise clash with its own name and ages.
  const others = bands.filter(({ id }) => id !== form.id);
  // `??` stops at the first problem, so the later checks don't run. The overlap comes last because
  // `agesOf` needs ages that `ageProblem` has accepted.
  return (
    labelProblem(form, others) ??
    ageProblem(form, others) ??
    priceProblem(form) ??
    overlapProblem(form, others)
  );
}

function labelProblem(form: GuestAgeBandForm, others: GuestAgeBand[]): BandProblem | undefined {
  const label = form.label.trim();
  if (!label)
    return wrong(
      'label',
      'Dai un nome alla fascia (es. «Bambini 3-11»): è quello che leggeranno i tuoi ospiti.',
    );
  if (label.length > MAX_BAND_LABEL_LENGTH)
    return wrong('label', `Il nome della fascia non può superare ${MAX_BAND_LABEL_LENGTH} caratteri.`);
  // Ignores capitals and outer spaces, so " adulti " is refused if «Adulti» exists.
  if (others.some((band) => band.label.trim().toLowerCase() === label.toLowerCase()))
    return wrong(
      'label',
      'Esiste già una fascia con questo nome. Scegline un altro, o modifica quella esistente.',
    );
  return undefined;
}

function ageProblem(form: GuestAgeBandForm, others: GuestAgeBand[]): BandProblem | undefined {
  const minAge = parseWholeNumber(form.minAge);
  const maxAge = parseWholeNumber(form.maxAge);
  if (minAge === null || minAge > MAX_GUEST_AGE)
    return wrong('minAge', `Scrivi l’età minima della fascia: un numero intero fra 0 e ${MAX_GUEST_AGE}.`);
  // Returns before the checks of the maximum, so text left in `maxAge` is ignored. The result is
  // undefined if no other band is open-ended.
  if (form.noMaxAge) {
    const adults = others.find((band) => band.maxAge === null);
    return (
      adults &&
      wrong(
        'noMaxAge',
        `Esiste già una fascia senza età massima («${adults.label}»): è quella degli adulti, e può essercene una sola.`,
      )
    );
  }
  if (maxAge === null || maxAge > MAX_GUEST_AGE)
    return wrong(
      'maxAge',
      `Scrivi l'età massima della fascia (un numero fra 0 e ${MAX_GUEST_AGE}), oppure spunta «Nessuna età massima» se è la fascia degli adulti.`,
    );
  // Equal ages are allowed, because the maximum belongs to the band: 2 and 2 covers only guests
  // aged 2.
  if (maxAge < minAge)
    return wrong(
      'maxAge',
      'L’età massima non può essere inferiore a quella minima. L’età massima è compresa nella fascia: per la sola età di 2 anni, scrivi 2 in entrambi i campi.',
    );
  return undefined;
}

function priceProblem(form: GuestAgeBandForm): BandProblem | undefined {
  const value = guestAgeBandPriceValue(form);
  const isPercent = form.pricingMode === 'PERCENT';
  // Compares with null because 0 is a valid price.
  if (value === null)
    return wrong(
      'priceInput',
      isPercent
        ? 'Scrivi la percentuale come numero intero (es. 50 per metà prezzo).'
        : 'Scrivi il supplemento in euro (es. 15 oppure 12,50). Se la fascia è compresa nel prezzo, scegli «Compresa nel prezzo».',
    );
  // Only percentages have an upper limit here; a fixed amount has none.
  if (isPercent && value > 100)
    return wrong(
      'priceInput',
      'La percentuale non può superare 100: il supplemento non può costare più della camera.',
    );
  // Checked for every pricing mode, including bands that are in the room price.
  if (parseWholeNumber(form.freeQuantity) === null)
    return wrong(
      'freeQuantity',
      'Il numero di ospiti che non pagano dev’essere un intero (0 se pagano tutti).',
    );
  return undefined;
}

function overlapProblem(form: GuestAgeBandForm, others: GuestAgeBand[]): BandProblem | undefined {
  // Both ends of a band count: ages 2 to 11 clash with a band for 0 to 2, because they share age
  // 2. The problem is attached to the minimum age even if the maximum causes the clash.
  const band = findOverlappingBand(agesOf(form), others);
  if (!band) return undefined;
  return wrong(
    'minAge',
    `Le età si sovrappongono alla fascia ${bandName(band)}. Modifica quella esistente oppure scegli età diverse.`,
  );
}

/** Explains why the server refused a band that the form had accepted. */
export function bandConflictMessage(error: unknown, form: GuestAgeBandForm, bands: readonly GuestAgeBand[]) {
  // Takes the whole list and passes `form.id` separately, whereas `overlapProblem` gets a list
  // that is already filtered. A clash can turn up now if `bands` has changed since the form was
  // checked.
  const band = findOverlappingBand(agesOf(form), bands, form.id);
  const explanation = band
    ? `Le età si sovrappongono alla fascia ${bandName(band)}.`
    : 'Questa fascia è in conflitto con un’altra già impostata. L’elenco è appena stato ricaricato.';
  // The message taken from the error comes first. `||` also falls back to the explanation when
  // that message is empty.
  return bandErrorMessage(error) || explanation;
}
