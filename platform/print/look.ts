import type { PrintDesignOptions } from '../../src/print/printDesign';

/** The look of a design, based on the words of the request. */
export interface Look {
  colors: string[];
  /** The size of the pattern. The default is 1. */
  scale: number;
  /** From 0 (faint) to 1 (strong). */
  contrast: number;
  shape: PrintDesignOptions['patternShape'];
}

const COLORS: [words: RegExp, color: string][] = [
  [/\b(salvia)/, '#9caf88'],
  [/\b(verd)/, '#2f7d4f'],
  [/\b(azzurr|celest|cielo)/, '#8ecae6'],
  [/\b(turches)/, '#2a9d8f'],
  [/\b(blu|mare|navy)/, '#1d4e89'],
  [/\b(ross|pomodor)/, '#c1352b'],
  [/\b(bordeaux|vino)/, '#722f37'],
  [/\b(ros[ae]|cipria)/, '#e8a0a8'],
  [/\b(arancio|arancion|mandarin)/, '#e8782a'],
  [/\b(giall|limon|sole)/, '#f2c14e'],
  [/\b(or[oi]\b|dorat)/, '#b8903c'],
  [/\b(viola|lavand|lilla)/, '#8e7cc3'],
  [/\b(marron|legno|caff)/, '#7b5136'],
  [/\b(crema|panna|avori|beige|sabbi)/, '#efe4cc'],
  [/\b(grigi|argent)/, '#9aa0a6'],
  [/\b(ner[oi])/, '#26231f'],
  [/\b(bianc)/, '#ffffff'],
];

/** Returns the colours in the order in which they are mentioned. */
const colorsIn = (words: string) =>
  COLORS.map(([named, color]) => ({ at: words.search(named), color }))
    .filter(({ at }) => at >= 0)
    .toSorted((one, other) => one.at - other.at)
    .map(({ color }) => color);

const FIRST: Look = { colors: ['#2f7d4f', '#efe4cc', '#b8903c'], scale: 1, contrast: 0.5, shape: 'mixed' };

/** Applies one wish: "meno contrasto". */
function change(known: Look, wish: string): Look {
  const less = /meno|piccol|sottil|tenue|delicat/.test(wish);
  const more = /più|grand|fort|intens/.test(wish);
  const step = less ? -1 : more ? 1 : 0;
  const isAboutSize = /grand|piccol|larg|fitt/.test(wish);
  const isAboutContrast = /contrast|tenue|delicat|intens|fort/.test(wish);
  const named = colorsIn(wish);
  const others = known.colors.filter((color) => !named.includes(color));
  const withoutNamed = others.length > 0 ? others : known.colors;
  const withNamed = [...new Set([...named, ...known.colors.slice(named.length), ...known.colors])];
  const isUnwanted = /\b(meno|senza|niente|non)\b/.test(wish);
  return {
    colors: isUnwanted ? withoutNamed : withNamed.slice(0, 3),
    scale: isAboutSize ? Math.min(3, Math.max(0.4, known.scale * 1.5 ** step)) : known.scale,
    contrast: isAboutContrast ? Math.min(1, Math.max(0.15, known.contrast + 0.2 * step)) : known.contrast,
    shape: /cerchi|anell/.test(wish) ? 'circles' : /quadrat/.test(wish) ? 'squares' : known.shape,
  };
}

interface Last {
  look: Look;
  /** The options that the look is based on. */
  design: PrintDesignOptions;
}

/** Returns a new look, or changes the last one according to the message and the options. */
export function lookOf(message: string, design: PrintDesignOptions, last?: Last): Look {
  const hasNewColors = design.colorDescription !== last?.design.colorDescription;
  const hasNewShape = design.patternShape !== last?.design.patternShape;
  const begun = last?.look ?? FIRST;
  const wishes = `${hasNewColors ? design.colorDescription : ''}, ${message}`
    .toLowerCase()
    .split(/[,;.]|\bma\b/);
  // Apply the first wish last, so that it has the greatest effect.
  return wishes.toReversed().reduce(change, hasNewShape ? { ...begun, shape: design.patternShape } : begun);
}
