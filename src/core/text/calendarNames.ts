/** The names of months and weekdays. They are separate from the date formats, because guests' pages load only those. */

export const ITALIAN_MONTH_NAMES =
  'Gennaio Febbraio Marzo Aprile Maggio Giugno Luglio Agosto Settembre Ottobre Novembre Dicembre'.split(' ');

/** In the order of `Date.getDay`. */
export const ITALIAN_WEEKDAYS = 'domenica lunedì martedì mercoledì giovedì venerdì sabato'.split(' ');

/** 26 Settembre 2026. Texts that don't start with a date are returned unchanged. */
export function formatItalianLongDate(text: string): string {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})/.exec(text) ?? [];
  const name = ITALIAN_MONTH_NAMES[Number(month) - 1];
  return name ? `${Number(day)} ${name} ${year}` : text;
}

/** 26 settembre 2026 */
export function formatItalianLongDateLower(text: string): string {
  const long = formatItalianLongDate(text);
  return long === text ? text : long.toLowerCase();
}
