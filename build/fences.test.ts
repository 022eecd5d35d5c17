/*
 * Guards rules that hold across `src/`: import order, regular expressions and style sheets. The
 * checks run over the real sources and must find nothing. Those from `fences.ts` also run over
 * small samples with a known number of faults, which shows that an empty result doesn't come from
 * a check that sees nothing.
 */
import { describe, expect, it } from 'vitest';
import { classesDefinedTwice, costlyHasArguments, readSources, upwardImports } from './fences';

describe('the import order', () => {
  it('is respected in the whole client', () => {
    expect(upwardImports(readSources(/\.tsx?$/))).toEqual([]);
  });

  it.each([
    ['menu/dishes/a.ts', "import { b } from '../../service/orders/b';", 1],
    ['menu/dishes/a.ts', "const b = () => import('../ai/b');", 1],
    ['menu/dishes/a.ts', "const b = () => import(\n  '../ai/b'\n);", 1],
    ['menu/ai/a.ts', "import { b } from '../../site/b';", 0],
    ['garden/a.ts', '', 1],
  ])('is checked in %s with "%s": %i violations', (path, text, faults) => {
    // The `garden` row has no import at all and still gives one line, since a folder missing from
    // the order is reported before the text is searched.
    expect(upwardImports({ [path]: text })).toHaveLength(faults);
  });
});

it('no regular expression uses lookbehind, because Safari before 16.4 rejects the whole file', () => {
  const sources = Object.entries(readSources(/(?<!\.test)\.tsx?$/));
  const looking = sources.filter(([path, text]) => !path.startsWith('core/jsx/') && /\(\?<[=!]/.test(text));
  expect(looking.map(([path]) => path)).toEqual([]);
});

it('media queries use <= or >=, because the build turns < and > into `not (…)`, which Safari before 16.4 ignores', () => {
  const sheets = Object.entries(readSources(/\.css$/));
  // `(width < 40rem)` is found, `(width <= 40rem)` isn't. The match stops at the first brace, so
  // `>` between selectors inside the query does no harm.
  const strict = sheets.flatMap(([path, css]) =>
    (css.match(/@media[^{]*[<>](?!=)[^{]*/g) ?? []).map((found) => `${path}: ${found.trim()}`),
  );
  expect(strict).toEqual([]);
});

describe('a class', () => {
  it('is defined in only one style sheet', () => {
    expect(classesDefinedTwice(readSources(/\.css$/))).toEqual([]);
  });

  it.each([
    ['@media (width < 40rem) { .list, .card:hover { gap: 0 } }', 1],
    ['.card:not(.open, :is(.a, .b)) { gap: 0 }', 1],
    [':where(.list, :is(.bill .row, .card)) > p { gap: 0 }', 1],
    ['body:has(> .card) { gap: 0 }', 1],
    ['.card + .card { gap: 0 }', 1],
    ['.card:has(.badge) { gap: 0 }', 1],
    ['.menu .card { gap: 0 }', 1],
    ['.bill .card { gap: 0 } .card.bill { gap: 0 }', 0],
    ['.bill :is(.card, .badge), .card:has(.bill) { gap: 0 }', 0],
    ['p:not(.card), a[href$=".card"] { gap: 0 }', 0],
  ])('may be adjusted by another sheet, but not defined again: "%s"', (css, faults) => {
    // `a.css` thereby defines `.card` and `.badge` and adjusts the pair `.card .menu`. `.menu
    // .card` in `b.css` needs the same pair, hence one fault. `.bill .card` gives none, as no
    // other sheet defines `.bill`.
    const house = '.card, .badge, .menu > .card { gap: 1px }';
    expect(classesDefinedTwice({ 'a.css': house, 'b.css': css })).toHaveLength(faults);
  });
});

describe('the argument of :has()', () => {
  it('contains only classes and elements', () => {
    const sheets = Object.entries(readSources(/\.css$/));
    expect(
      sheets.flatMap(([path, css]) => costlyHasArguments(css).map((found) => `${path}: ${found}`)),
    ).toEqual([]);
  });

  it.each([
    ['.card:has(:checked), .card:has([open]) { gap: 0 }', 2],
    ['.card:not(:has(.badge:not(.menu *))) { gap: 0 }', 1],
    ['.card:has(+ .badge), .card:has(> *) { gap: 0 }', 2],
    ['.card:has(> :is(.badge, img) ~ .menu):hover + p:not([open]) { gap: 0 }', 0],
  ])('is checked in "%s": %i costly ones', (css, faults) => {
    // The last sample gives none, as `:hover` and `[open]` stand outside the argument of `:has()`.
    expect(costlyHasArguments(css)).toHaveLength(faults);
  });
});
