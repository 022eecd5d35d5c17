import type { Plugin } from 'vite';

const ONE = String.raw`[\p{Extended_Pictographic}\p{Regional_Indicator}]`;
const PICTOGRAM = String.raw`(?![©®™])${ONE}(?:${ONE}|[\ufe0e\ufe0f\u200d])*`;
/** Matches pictograms before words, but not those that are part of a sentence: "il segno ⚠️ indica". */
const BEFORE_WORDS = new RegExp(`(?<![\\p{L}\\p{N}] )${PICTOGRAM} |${PICTOGRAM} (?=\\p{Lu})`, 'gu');
/** Matches a pictogram at the end of a line, where the space is a separate text: ⚠️{' '}. */
const BEFORE_A_BREAK = new RegExp(`(${PICTOGRAM})(["'\`])(,\\s*)\\2 \\2`, 'gu');

/** Makes the space after pictograms non-breaking. No other character moves, so that source maps stay valid. */
export const tiePictograms = (code: string) =>
  code
    .replace(BEFORE_WORDS, (tied) => `${tied.slice(0, -1)}\u00a0`)
    .replace(BEFORE_A_BREAK, '$1\u00a0$2$3$2$2');

/** Keeps pictograms on one line with their words, and lets `ownTexts.ts` tell them from those that users type. */
export const pictogramsBeforeWords: Plugin = {
  name: 'pictograms-before-words',
  transform: {
    filter: { id: /\/src\/.*(?<!\.test)\.tsx?$/ },
    handler: (code) => ({ code: tiePictograms(code), map: null }),
  },
};
