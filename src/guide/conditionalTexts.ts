/**
 * The platform opens some services venue by venue (online payments with the electronic receipt, delivery, the
 * ranking), and the phone's screens differ from the desk's. What an article says to some readers only is marked:
 * `beforePayments('⚠ Oggi il pulsante non si vede.')`. Marks work in texts, subtitles and around whole blocks, and
 * within each other.
 */
export interface GuideReader {
  payments: boolean;
  delivery: boolean;
  ranking: boolean;
  phone: boolean;
}

const when = (fact: keyof GuideReader, isSo: boolean) => (text: string) =>
  `{{${fact} ${isSo}}}${text}{{end}}`;

export const withPayments = when('payments', true);
export const beforePayments = when('payments', false);
export const withDelivery = when('delivery', true);
export const beforeDelivery = when('delivery', false);
export const withRanking = when('ranking', true);
export const beforeRanking = when('ranking', false);
export const onPhone = when('phone', true);
export const atDesk = when('phone', false);

const MARK = /(\{\{(?:\w+ (?:true|false)|end)\}\})/;
const BEGINNING = /^\{\{(\w+) (true|false)\}\}$/;

/** Leaves what is so. An item of a list that is left without a word goes with it. */
export function textFor(reader: GuideReader, text: string): string {
  const holds: boolean[] = [];
  return text
    .split(MARK)
    .map((part) => {
      const [, fact, isSo] = BEGINNING.exec(part) ?? [];
      if (fact) holds.push(String(reader[fact as keyof GuideReader]) === isSo);
      else if (part === '{{end}}') holds.pop();
      else return holds.every(Boolean) ? part : '';
      return '';
    })
    .join('')
    .replaceAll('<li></li>', '');
}
