/**
 * The platform opens some services venue by venue (online payments with the electronic receipt, delivery, the
 * ranking), and the phone's screens differ from the desk's. What an article says to some readers only is marked:
 * `beforePayments('⚠ Oggi il pulsante non si vede.')` stands in it as "{{no payments}}⚠ …{{/no payments}}" until a
 * reader opens it. Marks work in texts, subtitles and around whole blocks, and within others, but not within their like.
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

/** Drops what isn't so for this reader, and the marks around the rest. */
export function textFor(reader: GuideReader, text: string): string {
  let shown = text;
  for (const [fact, isSo] of Object.entries(reader)) {
    const [holds, fails] = isSo ? [fact, `no ${fact}`] : [`no ${fact}`, fact];
    shown = shown
      .replace(new RegExp(`{{${fails}}}.*?{{/${fails}}}`, 'gs'), '')
      .replace(new RegExp(`{{/?${holds}}}`, 'g'), '');
  }
  // An item of a list that is left without a word goes with it.
  return shown.replaceAll('<li></li>', '');
}
