import { centsToInputValue, eurosToCents } from '../../core/text/money';
import type { BeachUmbrella, BeachUmbrellaStatus } from '../beachModel';

/** The two forms that create umbrellas, as they are typed. */

export const EMPTY_SHARED = { rowLabel: '', sector: '', lettini: '', price: '' };
export type SharedForm = typeof EMPTY_SHARED;

export const EMPTY_UMBRELLA = { ...EMPTY_SHARED, number: '', status: 'LIBERO' as BeachUmbrellaStatus };
export const EMPTY_BLOCK = { ...EMPTY_SHARED, from: '', to: '' };

export const priceInput = (cents: number | null | undefined) =>
  typeof cents === 'number' ? centsToInputValue(cents) : '';

export const umbrellaToForm = (umbrella: BeachUmbrella): typeof EMPTY_UMBRELLA => ({
  number: String(umbrella.number),
  rowLabel: umbrella.rowLabel,
  sector: umbrella.sector ?? '',
  lettini: String(umbrella.lettiniCount ?? ''),
  price: priceInput(umbrella.priceCents),
  status: umbrella.status,
});

export const sharedBody = ({ rowLabel, sector, lettini, price }: SharedForm) => ({
  rowLabel: rowLabel.trim(),
  sector: sector.trim() || null,
  lettiniCount: lettini.trim() ? Number(lettini) : null,
  priceCents: price.trim() ? eurosToCents(Number(price)) : null,
});

const rowProblem = ({ rowLabel }: SharedForm) => !rowLabel.trim() && 'La fila è obbligatoria';

export const umbrellaProblems = (form: typeof EMPTY_UMBRELLA) => ({
  number:
    !(form.number.trim() && Number.isFinite(Number(form.number))) &&
    'Il numero ombrellone è obbligatorio (numerico)',
  rowLabel: rowProblem(form),
});

export function blockProblems(form: typeof EMPTY_BLOCK) {
  const [from, to] = [Number(form.from), Number(form.to)];
  const isRange = Number.isInteger(from) && Number.isInteger(to) && from >= 1 && from <= to;
  return { from: !isRange && 'Intervallo non valido: «da» ≥ 1 e «da» ≤ «a»', rowLabel: rowProblem(form) };
}

export const UMBRELLA_STATUS_LABELS: Record<BeachUmbrellaStatus, string> = {
  LIBERO: 'Libero',
  OCCUPATO: 'Occupato',
  PRENOTATO: 'Prenotato',
  ABBONATO: 'Abbonato',
};
