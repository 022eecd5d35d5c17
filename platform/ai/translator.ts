import { capitalised } from '../../src/core/text/capitalised';
import { ITALIAN_NAMES, KITCHEN_WORDS } from './kitchenWords';

/**
 * Translates what Italian menus say, a phrase at a time. It knows the words of the kitchen, leaves names as
 * they are, and says nothing where it would have to guess.
 */

const LANGUAGES = ['en', 'de', 'fr'];

/** "en-GB" is written as "en". */
export const knowsLanguage = (locale: string) => LANGUAGES.includes(baseOf(locale));
const baseOf = (locale: string) => locale.split('-', 1)[0] ?? '';

interface Phrase {
  texts: string[];
  /** English puts it before the word that it describes. */
  isAdjective: boolean;
}

const wordsOf = (text: string) => text.match(/\p{L}+'?/gu) ?? [];
const exactly = (words: string[]) => words.join(' ').toLowerCase();
/** "marinate" and "marinato" are the same. */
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

/** The text in the other language, with its markup; none when it holds a word that isn't known. */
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

  // Markup, character references, numbers and punctuation stay where they are.
  const translated = text
    .split(/(<[^>]*>|&#?\w+;|[^\p{L}'’\s]+)/u)
    .map((part, index) => (index % 2 ? part : translateClause(part.replaceAll('’', "'"))))
    .join('');
  return isKnown ? translated : undefined;
}

/** "de huile" is "d'huile", "à l' ail" is "à l'ail". */
const elide = (text: string) => text.replace(/\bde (?=[aeéhoœu])/gi, "d'").replaceAll("' ", "'");
