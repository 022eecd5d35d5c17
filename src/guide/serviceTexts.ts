/**
 * The platform opens some services venue by venue: online payments with the electronic receipt, delivery, the
 * ranking. What an article says of one state only is marked: `beforePayments('⚠ Oggi il pulsante non si vede.')`.
 * It works in texts, subtitles and around whole blocks, but not within each other.
 */
export interface OpenServices {
  payments: boolean;
  delivery: boolean;
  ranking: boolean;
}

const when = (service: keyof OpenServices, isOpen: boolean) => (text: string) =>
  `{{${service} ${isOpen}}}${text}{{end}}`;

export const withPayments = when('payments', true);
export const beforePayments = when('payments', false);
export const withDelivery = when('delivery', true);
export const beforeDelivery = when('delivery', false);
export const withRanking = when('ranking', true);
export const beforeRanking = when('ranking', false);

const MARKED = /\{\{(payments|delivery|ranking) (true|false)\}\}(.*?)\{\{end\}\}/gs;

/** Leaves what is so. An item of a list that is left without a word goes with it. */
export const textFor = (open: OpenServices, text: string) =>
  text
    .replace(MARKED, (_, service: keyof OpenServices, isOpen: string, words: string) =>
      String(open[service]) === isOpen ? words : '',
    )
    .replaceAll('<li></li>', '');
