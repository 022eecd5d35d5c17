import { capitalised } from '../../src/core/text/capitalised';
import { ITALIAN_NAMES, KITCHEN_WORDS } from './kitchenWords';

/** Translates Italian menus, phrase by phrase. Names stay as they are. It returns nothing if it would have to guess. */

const LANGUAGES = ['en', 'de', 'fr'];

/** "en-GB" gets the same translation as "en". */
export const knowsLanguage = (locale: string) => LANGUAGES.includes(baseOf(locale));
const baseOf = (locale: string) => locale.split('-', 1)[0] ?? '';

interface Phrase {
  texts: string[];
  /** True if English puts it before the word that it describes. */
  isAdjective: boolean;
}

const wordsOf = (text: string) => text.match(/\p{L}+'?/gu) ?? [];
const exactly = (words: string[]) => words.join(' ').toLowerCase();
/** Ignores endings, so that "marinate" matches "marinato". */
const roughly = (words: string[]) =>
  words
    .map((word) => (word.length > 3 ? word.replace(/h?[aeiou]$/i, '') : word))
    .join(' ')
    .toLowerCase();

const phrases = new Map<string, Phrase>();
const LONGEST = 5;

for (const line of KITCHEN_WORDS.trim().split('\n')) {
  const [italian = '', ...texts] = line.split('|');
  const phrase = { texts: texts.map((text) => text.replace('~', '')), isAdjective: line.includes('~') };
  for (const words of italian.split(', ').map(wordsOf)) {
    phrases.set(exactly(words), phrase);
    if (!phrases.has(roughly(words))) phrases.set(roughly(words), phrase);
  }
}

const names = new Set(wordsOf(ITALIAN_NAMES));

const find = (words: string[]) => phrases.get(exactly(words)) ?? phrases.get(roughly(words));
const isCapital = (word = '') => /^\p{Lu}/u.test(word);

/** Returns the translation with its markup, or undefined if the text contains an unknown word. */
export function translateMenuText(text: string, locale: string): string | undefined {
  const language = LANGUAGES.indexOf(baseOf(locale));
  let isKnown = true;

  function translateClause(clause: string): string {
    const words = wordsOf(clause);
    const written: string[] = [];
    for (let at = 0, length = 1; at < words.length; at += length) {
      length = Math.min(LONGEST, words.length - at);
      while (length > 1 && !find(words.slice(at, at + length))) length -= 1;
      const [word = '', next] = words.slice(at);
      const phrase = find(words.slice(at, at + length));
      if (!phrase && !isCapital(word) && !names.has(word)) isKnown = false;

      const found = phrase?.texts[language] ?? word;
      const said = found === 'of' && isCapital(next) ? 'from' : found;
      if (phrase?.isAdjective && LANGUAGES[language] === 'en') written.splice(-1, 0, said);
      else if (said) written.push(said);
    }
    if (written.length === 0) return clause;
    const [before = '', after = ''] = [/^\s*/, /\s*$/].map((space) => space.exec(clause)?.[0]);
    const said = elide(written.join(' '));
    return before + (isCapital(words[0]) ? capitalised(said) : said) + after;
  }

  // Keep markup, character references, numbers and punctuation as they are.
  const translated = text
    .split(/(<[^>]*>|&#?\w+;|[^\p{L}'’\s]+)/u)
    .map((part, index) => (index % 2 ? part : translateClause(part.replaceAll('’', "'"))))
    .join('');
  return isKnown ? translated : undefined;
}

/** "de huile" becomes "d'huile", and "à l' ail" becomes "à l'ail". */
const elide = (text: string) => text.replace(/\bde (?=[aeéhoœu])/gi, "d'").replaceAll("' ", "'");
