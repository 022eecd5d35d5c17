/**
 * Some texts only apply to some readers: the platform opens online payments (with electronic receipts), delivery and
 * the ranking venue by venue, and the phone app has other screens than the web page. Such texts are marked:
 * `beforePayments('⚠ Oggi il pulsante non si vede.')` becomes "{{no payments}}⚠ …{{/no payments}}", and `textFor`
 * resolves it when somebody opens the article.
 * Marks work in texts, in subtitles and around blocks. They can contain other marks, but not the same one again.
 */
export interface GuideReader {
  payments: boolean;
  delivery: boolean;
  ranking: boolean;
  phone: boolean;
}

const when = (condition: string) => (text: string) => `{{${condition}}}${text}{{/${condition}}}`;

export const withPayments = when('payments');
export const beforePayments = when('no payments');
export const withDelivery = when('delivery');
export const beforeDelivery = when('no delivery');
export const withRanking = when('ranking');
export const beforeRanking = when('no ranking');
export const onPhone = when('phone');
export const atDesk = when('no phone');

/** Removes the texts that don't apply to this reader, and the marks around the others. */
export function textFor(reader: GuideReader, text: string): string {
  let shown = text;
  for (const [fact, isSo] of Object.entries(reader)) {
    const [holds, fails] = isSo ? [fact, `no ${fact}`] : [`no ${fact}`, fact];
    shown = shown
      .replace(new RegExp(`{{${fails}}}.*?{{/${fails}}}`, 'gs'), '')
      .replace(new RegExp(`{{/?${holds}}}`, 'g'), '');
  }
  // Remove list items that are now empty.
  return shown.replaceAll('<li></li>', '');
}
