import { ITALIAN_MONTH_NAMES } from '../../core/text/calendarNames';
import type { TassaPeriodo } from './taxModel';

/** A tax period starts and ends on a day of the year: MM-DD. A part is empty until it is chosen. */

export const NOMI_MESI = ITALIAN_MONTH_NAMES.map((name) => name.toLowerCase());

export function giorniNelMese(mese: number): number {
  if (mese === 2) return 29;
  return [4, 6, 9, 11].includes(mese) ? 30 : 31;
}

/** Returns 0 for a part that is missing or out of range. */
export function leggiGiornoMese(text: string) {
  const [, mese = 0, giorno = 0] = (/^\s*(\d{0,2})\s*-\s*(\d{0,2})\s*$/.exec(text) ?? []).map(Number);
  return { mese: mese <= 12 ? mese : 0, giorno: giorno <= 31 ? giorno : 0 };
}

const part = (value: number) => (value > 0 ? String(value).padStart(2, '0') : '');

export const scriviGiornoMese = (mese: number, giorno: number) =>
  mese > 0 || giorno > 0 ? `${part(mese)}-${part(giorno)}` : '';

function isDayOfYear(text: string): boolean {
  const { mese, giorno } = leggiGiornoMese(text);
  return mese > 0 && giorno > 0 && giorno <= giorniNelMese(mese);
}

/** "15 giugno" */
export function etichettaGiornoMese(text: string): string {
  const { mese, giorno } = leggiGiornoMese(text);
  return isDayOfYear(text) ? `${giorno} ${NOMI_MESI[mese - 1]}` : text;
}

/** Returns the number of the first incomplete period, counted from 1. */
export const primoPeriodoIncompleto = (periodi: readonly TassaPeriodo[]) =>
  periodi.findIndex(({ dal, al }) => !isDayOfYear(dal) || !isDayOfYear(al)) + 1 || undefined;

/** Changes the month. Clears the day if the new month doesn't have it. */
export function withMonth(text: string, mese: number): string {
  const { giorno } = leggiGiornoMese(text);
  return scriviGiornoMese(mese, giorno <= giorniNelMese(mese) ? giorno : 0);
}
