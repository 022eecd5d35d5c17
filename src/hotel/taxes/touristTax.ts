import { parseIsoDate } from '../../core/text/dates';
import { leggiGiornoMese } from './tassaSoggiornoPeriodi';

/** The tourist tax of a stay. Periods are strings such as "06-01/09-30". Without any, the tax applies all year. */

export const TOURIST_TAX_NOTE =
  'Imposta comunale, non un ricavo della struttura: la incassa per conto del Comune e la versa per intero.';

type Periods = readonly unknown[] | null | undefined;

/** Returns 606 for the 6th of June. */
function dayOfYear(text: string): number | undefined {
  const { mese, giorno } = leggiGiornoMese(text);
  return mese && giorno ? mese * 100 + giorno : undefined;
}

const readPeriods = (periods: Periods) =>
  (periods ?? []).flatMap((text) => {
    const [, first = '', last = ''] = (typeof text === 'string' && /^([^/]*)\/(.*)$/.exec(text)) || [];
    const [start, end] = [dayOfYear(first), dayOfYear(last)];
    return start && end ? [{ start, end }] : [];
  });

const isPositive = (value: number) => Number.isFinite(value) && value > 0;

/** Returns how many nights of the stay are within a period. */
export function taxedNights(periods: Periods, firstNight: string, nights: number): number {
  if (!isPositive(nights)) return 0;
  const spans = readPeriods(periods);
  const first = parseIsoDate(firstNight);
  if (spans.length === 0 || !first) return Math.floor(nights);
  return Array.from({ length: Math.floor(nights) }, (_, later) => {
    const night = new Date(first.getFullYear(), first.getMonth(), first.getDate() + later, 12);
    return (night.getMonth() + 1) * 100 + night.getDate();
  }).filter((day) =>
    spans.some(({ start, end }) => (start <= end ? start <= day && day <= end : day >= start || day <= end)),
  ).length;
}

/** Limits the tax to the first nights of the stay. The periods are applied to those nights only. */
export const cappedNights = (nights: number, maxNights: number | null | undefined) =>
  maxNights && maxNights >= 1 ? Math.min(nights, Math.floor(maxNights)) : nights;

export function touristTaxCents(
  rateCents: number | null | undefined,
  adults: number,
  nights: number,
  maxNights: number | null | undefined,
  periods: Periods,
  firstNight: string,
): number {
  const rate = Number(rateCents ?? 0);
  if (![rate, adults, nights].every(isPositive)) return 0;
  return (
    Math.round(rate) * Math.floor(adults) * taxedNights(periods, firstNight, cappedNights(nights, maxNights))
  );
}

export const touristTaxDueNow = (taxCents: number, isCollectedNow: boolean) =>
  isCollectedNow ? Math.max(0, Math.round(taxCents)) : 0;
