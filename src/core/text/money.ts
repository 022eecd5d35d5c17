/**
 * The ways in which Orvetta writes money. Amounts are integer cents; those who hold decimal euros pass
 * them through `eurosToCents` first. On a screen a no-break space ties the euro sign to its amount. A figure that an
 * answer lacks is a dash.
 */

export const eurosToCents = (euros: number) => Math.round(euros * 100);

const orDash = (value: number, text: string) => (Number.isFinite(value) ? text : '—');

const twoDecimals = (cents: number) => (Math.round(cents) / 100).toFixed(2);

/** "12,50 €" with an ordinary space: files, e-mails and whatever else a program may read. */
export const formatEuroCents = (cents: number) => orDash(cents, `${twoDecimals(cents).replace('.', ',')} €`);

/** The same on the staff's screens and in the guests' orders, where a line must not break before the sign. */
export const displayEuroCents = (cents: number) => formatEuroCents(cents).replace(' ', '\u00a0');

/** "12.50": the value that a number input expects. A fraction of a cent is cut off. */
export const centsToInputValue = (cents: number) => twoDecimals(Math.trunc(cents));

/** "€12,50", and "€12" when there are no cents: the customers' portal. */
export function formatPrice(cents: number): string {
  return orDash(cents, `€${cents % 100 === 0 ? cents / 100 : twoDecimals(cents).replace('.', ',')}`);
}

/** "€12.50": the dish cards and the dashboard's revenue. */
export const formatEuroPoint = (cents: number) => orDash(cents, `€${twoDecimals(cents)}`);

/** "1.234,50 €" of decimal euros: the books, where large sums stand. */
export function formatEuro(euros: number): string {
  const [whole = '', cents] = twoDecimals(eurosToCents(euros)).split('.');
  return orDash(euros, `${whole.replace(/\B(?=(\d{3})+$)/g, '.')},${cents}\u00a0€`);
}

/** "12.345 €": figures that are read at a glance. */
export const formatWholeEuros = (cents: number) =>
  orDash(cents, `${formatThousands(Math.round(cents / 100))}\u00a0€`);

/** "5.000": a count, cut to a whole number. */
export function formatThousands(value: number): string {
  return orDash(value, String(Math.trunc(value)).replace(/\B(?=(\d{3})+$)/g, '.'));
}
