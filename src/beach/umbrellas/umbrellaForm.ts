/*
 * Converts umbrellas between the stored record, the text in the form fields and the body sent to
 * the server. Fields stay text while someone types, and become numbers, cents or null in the body
 * functions. Those don't validate, so the matching problem function has to run first. A problem is
 * a message, or `false` if the field is fine.
 */
import type { BeachUmbrella, BeachUmbrellaStatus } from '../beachModel';
import { priceInput, typedCents } from '../priceText';

/** The forms for a single umbrella and for a block of umbrellas. */

const EMPTY_SHARED = { rowLabel: '', sector: '', lettini: '', price: '' };
export type SharedForm = typeof EMPTY_SHARED;

export const EMPTY_UMBRELLA = { ...EMPTY_SHARED, number: '', status: 'LIBERO' as BeachUmbrellaStatus };
export const EMPTY_BLOCK = { ...EMPTY_SHARED, from: '', to: '' };

export const umbrellaToForm = (umbrella: BeachUmbrella): typeof EMPTY_UMBRELLA => ({
  number: String(umbrella.number),
  rowLabel: umbrella.rowLabel,
  sector: umbrella.sector ?? '',
  lettini: String(umbrella.lettiniCount ?? ''),
  price: priceInput(umbrella.priceCents),
  status: umbrella.status,
});

/**
 * Blank optional fields become null, not 0 or empty text. A typed "0" is kept: lettini "" gives
 * null, "0" gives 0.
 */
export const sharedBody = ({ rowLabel, sector, lettini, price }: SharedForm) => ({
  rowLabel: rowLabel.trim(),
  sector: sector.trim() || null,
  lettiniCount: lettini.trim() ? Number(lettini) : null,
  priceCents: typedCents(price),
});

const sharedProblems = ({ rowLabel }: SharedForm) => ({
  rowLabel: !rowLabel.trim() && 'La fila è obbligatoria',
});

/**
 * The blank check is needed because `Number('')` is 0, which would pass as a finite number.
 */
export const umbrellaProblems = (form: typeof EMPTY_UMBRELLA) => ({
  number:
    !(form.number.trim() && Number.isFinite(Number(form.number))) &&
    'Il numero ombrellone è obbligatorio (numerico)',
  ...sharedProblems(form),
});

export function blockProblems(form: typeof EMPTY_BLOCK) {
  const [from, to] = [Number(form.from), Number(form.to)];
  // A blank field counts as 0, so it fails: from "1" to "" is 1 ≤ 0. A single number, such as 5 to
  // 5, is a valid range.
  const isRange = Number.isInteger(from) && Number.isInteger(to) && from >= 1 && from <= to;
  return { from: !isRange && 'Intervallo non valido: «da» ≥ 1 e «da» ≤ «a»', ...sharedProblems(form) };
}

export const umbrellaBody = (form: typeof EMPTY_UMBRELLA) => ({
  number: Number(form.number),
  ...sharedBody(form),
});
