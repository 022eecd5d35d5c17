import type { Plugin } from 'vite';

const ONE = String.raw`[\p{Extended_Pictographic}\p{Regional_Indicator}]`;
const PICTOGRAM = String.raw`(?![©®™])${ONE}(?:${ONE}|[\ufe0e\ufe0f\u200d])*`;
/** All but those that are a word of their sentence themselves: "il segno ⚠️ indica". */
const BEFORE_WORDS = new RegExp(`(?<![\\p{L}\\p{N}] )${PICTOGRAM} |${PICTOGRAM} (?=\\p{Lu})`, 'gu');
/** ⚠️{' '}, as it stands at the end of a line. */
const BEFORE_A_BREAK = new RegExp(`(${PICTOGRAM})(["'\`])(,\\s*)\\2 \\2`, 'gu');

/** Ties the pictograms in this code to the words after them, with a no-break space. No character moves. */
export const tiePictograms = (code: string) =>
  code
    .replace(BEFORE_WORDS, (tied) => `${tied.slice(0, -1)}\u00a0`)
    .replace(BEFORE_A_BREAK, '$1\u00a0$2$3$2$2');

/**
 * The app's own pictograms stay on one line with their words, and `ownTexts.ts` tells them from those that
 * people type.
 */
export const pictogramsBeforeWords: Plugin = {
  name: 'pictograms-before-words',
  transform: {
    filter: { id: /\/src\/.*(?<!\.test)\.tsx?$/ },
    handler: (code) => ({ code: tiePictograms(code), map: null }),
  },
};
