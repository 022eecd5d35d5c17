/**
 * Formats money. Amounts are in integer cents, so convert decimal euros with `eurosToCents` first. On screens, a
 * non-breaking space ties the euro sign to its amount. A missing amount is shown as a dash.
 */

export const eurosToCents = (euros: number) => Math.round(euros * 100);

const orDash = (value: number, text: string) => (Number.isFinite(value) ? text : '—');

const twoDecimals = (cents: number) => (Math.round(cents) / 100).toFixed(2);

/** Returns "12,50 €" with an ordinary space, for files, e-mails and anything else that a program may read. */
export const formatEuroCents = (cents: number) => orDash(cents, `${twoDecimals(cents).replace('.', ',')} €`);

/** The same for the staff's screens and the guests' orders, where a line must not break before the euro sign. */
export const displayEuroCents = (cents: number) => formatEuroCents(cents).replace(' ', '\u00a0');

/** Returns "12.50", as a number input expects it. Fractions of a cent are cut off. */
export const centsToInputValue = (cents: number) => twoDecimals(Math.trunc(cents));

/** Returns "€12,50", or "€12" if there are no cents, for the customers' pages. */
export function formatPrice(cents: number): string {
  return orDash(cents, `€${cents % 100 === 0 ? cents / 100 : twoDecimals(cents).replace('.', ',')}`);
}

/** Returns "€12.50", for the dish cards and the revenue on the dashboard. */
export const formatEuroPoint = (cents: number) => orDash(cents, `€${twoDecimals(cents)}`);

/** Returns "1.234,50 €" for decimal euros. Used in the accounts, which have large sums. */
export function formatEuro(euros: number): string {
  const [whole = '', cents] = twoDecimals(eurosToCents(euros)).split('.');
  return orDash(euros, `${whole.replace(/\B(?=(\d{3})+$)/g, '.')},${cents}\u00a0€`);
}

/** Returns "12.345 €", for figures that are read at a glance. */
export const formatWholeEuros = (cents: number) =>
  orDash(cents, `${formatThousands(Math.round(cents / 100))}\u00a0€`);

/** Returns "5.000", for counts. Fractions are cut off. */
export function formatThousands(value: number): string {
  return orDash(value, String(Math.trunc(value)).replace(/\B(?=(\d{3})+$)/g, '.'));
}
