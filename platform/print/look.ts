import type { PrintDesignOptions } from '../../src/print/printDesign';

/** What a design looks like, read from the words of whoever asks for it. */
export interface Look {
  colors: string[];
  /** How large the pattern is; 1 as a rule. */
  scale: number;
  /** From faint (0) to strong (1). */
  contrast: number;
  shape: PrintDesignOptions['patternShape'];
}

const COLORS: [words: RegExp, color: string][] = [
  [/salvia/, '#9caf88'],
  [/verd/, '#2f7d4f'],
  [/azzurr|celest|cielo/, '#8ecae6'],
  [/turches/, '#2a9d8f'],
  [/blu|mare|navy/, '#1d4e89'],
  [/ross|pomodor/, '#c1352b'],
  [/bordeaux|vino/, '#722f37'],
  [/ros[ae]|cipria/, '#e8a0a8'],
  [/arancio|arancion|mandarin/, '#e8782a'],
  [/giall|limon|sole/, '#f2c14e'],
  [/or[oi]\b|dorat/, '#b8903c'],
  [/viola|lavand|lilla/, '#8e7cc3'],
  [/marron|legno|caff/, '#7b5136'],
  [/crema|panna|avori|beige|sabbi/, '#efe4cc'],
  [/grigi|argent/, '#9aa0a6'],
  [/ner[oi]/, '#26231f'],
  [/bianc/, '#ffffff'],
];

const colorsIn = (words: string) => COLORS.flatMap(([named, color]) => (named.test(words) ? [color] : []));

const FIRST: Look = { colors: ['#2f7d4f', '#efe4cc', '#b8903c'], scale: 1, contrast: 0.5, shape: 'mixed' };

/** A new look, or the last one changed as it was asked. */
export function lookOf(message: string, design: PrintDesignOptions, last: Look | undefined): Look {
  const words = message.toLowerCase();
  const known = last ?? { ...FIRST, shape: design.patternShape };
  const asked = colorsIn(last ? words : `${words} ${design.colorDescription.toLowerCase()}`);
  const less = /(meno|piccol|sottil|tenue|delicat)/.test(words);
  const more = /(più|grand|fort|intens)/.test(words);
  const isAboutSize = /(grand|piccol|larg|fitt)/.test(words);
  const isAboutContrast = /(contrast|tenue|delicat|intens|fort)/.test(words);
  const step = less ? -1 : more ? 1 : 0;
  return {
    colors: asked.length > 0 ? [...new Set([...asked, ...known.colors])].slice(0, 3) : known.colors,
    scale: isAboutSize ? Math.min(3, Math.max(0.4, known.scale * 1.5 ** step)) : known.scale,
    contrast: isAboutContrast ? Math.min(1, Math.max(0.15, known.contrast + 0.2 * step)) : known.contrast,
    shape: /cerchi|anell/.test(words) ? 'circles' : /quadrat/.test(words) ? 'squares' : known.shape,
  };
}
