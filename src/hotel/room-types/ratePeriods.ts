/*
 * Converts rate periods between stored cents and typed text, words them for display, and checks a
 * form before it is saved. `ratePeriodToForm` fills the form and `ratePeriodBody` turns it back
 * into a request. `ratePeriodBody` reports no errors, so `validateRatePeriodForm` has to pass
 * first. The overlap search serves both that check and the message for a conflict found by the
 * server.
 */
import type { BillingUnit, RatePeriod, RatePeriodBody } from '../hotelModel';
import { formatRoomPrice, parseRoomPrice, roomPriceInput } from '../roomPricing';
import { BILLING_UNIT_SUFFIXES } from './billingLabels';

/** The rate periods of a room type. Dates are YYYY-MM-DD, so they can be compared as strings. */

export const MAX_PERIOD_NAME_LENGTH = 120;

export interface RatePeriodForm {
  /**
   * Undefined for a period that hasn't been created yet.
   */
  id?: number;
  name: string;
  startDate: string;
  endDate: string;
  nightlyPrice: string;
  dailyPrice: string;
  hourlyPrice: string;
}

export const ratePeriodToForm = (period?: RatePeriod): RatePeriodForm => ({
  id: period?.id,
  name: period?.name ?? '',
  startDate: period?.startDate ?? '',
  endDate: period?.endDate ?? '',
  nightlyPrice: roomPriceInput(period?.nightlyPriceCents),
  dailyPrice: roomPriceInput(period?.dailyPriceCents),
  hourlyPrice: roomPriceInput(period?.hourlyPriceCents),
});

/**
 * The nightly price is sent whatever the unit, while a daily or hourly price is sent only under
 * its own unit and is null otherwise. With unit HOURLY, for example, a typed daily price of "50"
 * is sent as null. An unreadable nightly price would become 0 here, which validation prevents by
 * rejecting it earlier.
 */
export const ratePeriodBody = (form: RatePeriodForm, unit: BillingUnit): RatePeriodBody => ({
  name: form.name.trim(),
  startDate: form.startDate,
  endDate: form.endDate,
  nightlyPriceCents: parseRoomPrice(form.nightlyPrice) ?? 0,
  dailyPriceCents: unit === 'DAILY' ? parseRoomPrice(form.dailyPrice) : null,
  hourlyPriceCents: unit === 'HOURLY' ? parseRoomPrice(form.hourlyPrice) : null,
});

type Days = Pick<RatePeriod, 'startDate' | 'endDate'>;

/**
 * Curried so that the result can serve as a test on a list of periods. Both dates must be equal;
 * name and prices don't count.
 */
export const hasDaysOf =
  ({ startDate, endDate }: Days) =>
  (period: Days) =>
    period.startDate === startDate && period.endDate === endDate;

/**
 * Turns "2025-07-01" into "01/07/2025" and drops what follows the day, such as a time. Null gives
 * an empty text, and a text in another format stays as it is.
 */
const dayText = (day: string | null) => (day ?? '').replace(/^(\d{4})-(\d\d)-(\d\d).*/, '$3/$2/$1');

export const periodRange = ({ startDate, endDate }: Days) => `${dayText(startDate)} – ${dayText(endDate)}`;

export const periodName = (period: RatePeriod) => `«${period.name}» (${periodRange(period)})`;

export const priceInUnit = (cents: number, unit: BillingUnit) =>
  `${formatRoomPrice(cents)} ${BILLING_UNIT_SUFFIXES[unit]}`;

export function periodPrices(period: RatePeriod, unit: BillingUnit): string {
  const nightly = priceInUnit(period.nightlyPriceCents, 'NIGHTLY');
  // The price in the type's own unit, next to the nightly one. It is null for NIGHTLY, so that the
  // nightly price isn't shown twice; a missing or zero price is left out too.
  const own = { NIGHTLY: null, DAILY: period.dailyPriceCents, HOURLY: period.hourlyPriceCents }[unit];
  return own ? `${nightly} · ${priceInUnit(own, unit)}` : nightly;
}

/**
 * Sorts by start, then by end. `toSorted` returns a new array, so the caller's list, which may be
 * cached query data, keeps its order.
 */
export const sortRatePeriods = (periods: readonly RatePeriod[]) =>
  periods.toSorted((a, b) => a.startDate.localeCompare(b.startDate) || a.endDate.localeCompare(b.endDate));

export function findOverlappingPeriod(form: RatePeriodForm, periods: readonly RatePeriod[]) {
  if (!form.startDate || !form.endDate) return undefined;
  // Both ends belong to a period, so sharing a single day is an overlap: one ending on 2025-08-15
  // collides with one starting on 2025-08-15. The period being edited is skipped by its id; a new
  // form has no id, so it is compared with the whole list. Sorting makes the earliest collision
  // the one reported.
  return sortRatePeriods(periods).find(
    ({ id, startDate, endDate }) => id !== form.id && startDate <= form.endDate && endDate >= form.startDate,
  );
}

interface PeriodProblem {
  field: keyof RatePeriodForm;
  message: string;
}

const wrong = (field: PeriodProblem['field'], message: string): PeriodProblem => ({ field, message });

/** Returns the first problem in the form, with its field. */
export function validateRatePeriodForm(
  form: RatePeriodForm,
  unit: BillingUnit,
  periods: readonly RatePeriod[],
): PeriodProblem | undefined {
  // Empty means no separate price and is accepted. `parseRoomPrice` gives null for unreadable text
  // and 0 for "0", and the negation rejects both.
  const isBadOptionalPrice = (text: string) => text.trim() !== '' && !parseRoomPrice(text);
  if (!form.name.trim())
    return wrong('name', 'Dai un nome al periodo (es. «Alta stagione»): è quello che leggerai nell’elenco.');
  // Must come before the order check, because an empty end date would compare as earlier than any
  // start. With both dates missing, the start is marked first.
  if (!form.startDate || !form.endDate)
    return wrong(
      form.startDate ? 'endDate' : 'startDate',
      'Indica sia la data di inizio sia quella di fine del periodo.',
    );
  if (form.endDate < form.startDate)
    return wrong(
      'endDate',
      'La data di fine viene prima di quella di inizio. La fine è compresa nel periodo: per un solo giorno, metti la stessa data.',
    );
  if (!parseRoomPrice(form.nightlyPrice))
    return wrong(
      'nightlyPrice',
      'Scrivi il prezzo per notte in euro, maggiore di zero (es. 80 oppure 80,50).',
    );
  if (unit === 'DAILY' && isBadOptionalPrice(form.dailyPrice))
    return wrong(
      'dailyPrice',
      'Il prezzo day use non è un importo valido: scrivilo in euro, maggiore di zero (es. 50 oppure 49,90).',
    );
  if (unit === 'HOURLY' && isBadOptionalPrice(form.hourlyPrice))
    return wrong(
      'hourlyPrice',
      'Il prezzo orario non è un importo valido: scrivilo in euro, maggiore di zero (es. 15 oppure 12,50).',
    );
  // Last, because the search needs two dates in the right order to give a meaningful result.
  const overlapped = findOverlappingPeriod(form, periods);
  return overlapped && wrong('startDate', overlapMessage(overlapped));
}

/** Without a period, the server has found an overlap with one that isn't in the list yet. */
export const overlapMessage = (period: RatePeriod | undefined) =>
  period
    ? `Questo periodo si sovrappone a ${periodName(period)}. Cambia le date, oppure modifica quel periodo.`
    : 'Questo periodo si sovrappone a un altro già impostato per questa tipologia. Controlla le date qui sotto: l’elenco è appena stato ricaricato.';
