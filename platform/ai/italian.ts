import { capitalised } from '../../src/core/text/capitalised';
import { formatEuroCents, eurosToCents } from '../../src/core/text/money';

/** The Italian that the assistant needs, to find names in a sentence and to write one. */

/** Unifies quotes, apostrophes and spaces, writes "€ 3" as "3 €", and removes punctuation at the end. */
export const tidy = (text: string) =>
  text
    .replace(/[’`´]/g, "'")
    .replace(/[«»“”]/g, '"')
    .replace(/\s+/g, ' ')
    .replace(/(?<!\d ?)€ ?(\d+(?:[.,]\d{1,2})?)/g, '$1 €')
    .replace(/[\s.!?]+$/, '')
    .trim();

const LITTLE_WORDS = new Set(
  'il lo la i gli le l un uno una di del dello della dell dei degli delle d a al allo alla all ai agli alle in nel nello nella nell nei negli nelle e con per'.split(
    ' ',
  ),
);

/** Returns the meaningful words without the endings for number and gender: "pizze" becomes "pizz". */
export function stemsOf(text: string): string[] {
  const plain = text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
  const words = plain.match(/[a-z0-9]+/g) ?? [];
  return words
    .filter((word) => !LITTLE_WORDS.has(word))
    .map((word) => (word.length > 3 ? word.replace(/h?[aeiou]+$/, '') : word));
}

export const isSameName = (left: string, right: string) =>
  stemsOf(left).join(' ') === stemsOf(right).join(' ');

/** Returns the records that the words may mean: the one with this very name, or all whose name contains the words. */
export function namedBy<Row extends { name: string }>(words: string, rows: readonly Row[]): Row[] {
  const exact = rows.filter(({ name }) => isSameName(name, words));
  if (exact.length > 0) return exact.slice(0, 1);
  const wanted = stemsOf(words);
  return rows.filter(({ name }) => wanted.length > 0 && wanted.every((stem) => stemsOf(name).includes(stem)));
}

/** Writes a name as on a menu: "il carpaccio" becomes "Carpaccio". A capitalised article belongs to the name. */
export const asTitle = (words: string) =>
  capitalised(
    words.replace(/^(?:(?:il|lo|la|i|gli|le|un|uno|una|dei|degli|delle) |l'|un')/, '').replaceAll('"', ''),
  );

/** "Antipasti, Primi e Dolci" are three names. Text in quotes is always one. */
export function splitNames(list: string): string[] {
  const parts = list.match(/"[^"]+"|[^",]+/g) ?? [];
  return parts
    .flatMap((part) => (part.startsWith('"') ? [part] : part.split(/(?:^|\s)ed?\s/i)))
    .map((name) => asTitle(name.trim()))
    .filter(Boolean);
}

const NUMBERS = 'zero uno due tre quattro cinque sei sette otto nove dieci undici dodici'.split(' ');

/** Matches the number of things that a request asks for. */
export const COUNT = `(?:\\d+|${NUMBERS.slice(2).join('|')}|qualche|alcun[ie])`;

/** Reads "5", "cinque" or "un". Returns undefined if the word isn't a number. */
export function readCount(word = ''): number | undefined {
  if (/^(?:qualche|alcun)/i.test(word)) return 3;
  if (/^\d+$/.test(word)) return Number(word);
  const known = NUMBERS.indexOf(word.toLowerCase().replace(/^una?$/, 'uno'));
  return known > 0 ? known : undefined;
}

export const PRICE = '(?:€ ?)?\\d+(?:[.,]\\d{1,2})?(?: ?(?:€|euro))?';

/** Reads "12", "12,50 €" or "€ 12.5" as euros. A comma groups thousands only in "1,250.00". */
export function readPrice(text: string): number | undefined {
  const withoutThousands = text.replaceAll(/(?<=\d)(?:\.(?=\d{3}(?!\d))|,(?=\d{3}\.))/g, '');
  const [number] = /\d+(?:[.,]\d+)?/.exec(withoutThousands) ?? [];
  return number === undefined ? undefined : Math.round(Number(number.replace(',', '.')) * 100) / 100;
}

export const price = (euros: number) => formatEuroCents(eurosToCents(euros));

const list = new Intl.ListFormat('it', { type: 'conjunction' });
/** Writes a list of names: «Antipasti», «Primi» e «Dolci». */
export const quoted = (names: readonly string[]) => list.format(names.map((name) => `«${name}»`));
