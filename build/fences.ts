import { readdirSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

/**
 * The folders of `src/`, lowest first. A file may import from its own entry and from those before it. A feature has an
 * entry of its own if it combines several areas, or if many others use it.
 */
const IMPORT_ORDER = [
  'core',
  'ui',
  'venue',
  'customer/invitation',
  'menu',
  'reservations/records',
  'service',
  'cassa',
  'ordering',
  'site',
  'hotel',
  'beach',
  'backoffice',
  'print',
  'public-site',
  'marketing/loyalty',
  'customer',
  'reservations',
  'customer/bookings',
  'marketing',
  'community',
  'guide',
  'venue/profile',
  'venue/settings',
  'menu/ai',
  'cassa/setup',
  'public-site/landing',
  'onboarding',
  'admin',
  'mobile',
  'app',
];

/** File contents by their path below `src/`. */
type Sources = Record<string, string>;

export function readSources(pattern: RegExp): Sources {
  const paths = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .map((path) => path.replaceAll('\\', '/'))
    .filter((path) => pattern.test(path));
  return Object.fromEntries(paths.map((path) => [path, readFileSync(`src/${path}`, 'utf8')]));
}

function rankOf(path: string): number {
  const [area = '', feature] = path.split('/');
  const own = IMPORT_ORDER.indexOf(`${area}/${feature}`);
  return own >= 0 ? own : IMPORT_ORDER.indexOf(area);
}

const RELATIVE_IMPORT = /(?:from |import |import\(\s*)'(\.[^']+)'/g;
const OUTSIDE_THE_ORDER = /^(styles\/|testing\/|[^/]+$)|\.test\.tsx?$/;

/** Returns a line for each import that points up the order, and for each folder that is missing from it. */
export function upwardImports(sources: Sources): string[] {
  return Object.entries(sources).flatMap(([path, text]) => {
    if (OUTSIDE_THE_ORDER.test(path)) return [];
    const rank = rankOf(path);
    if (rank < 0) return [`${path}: its folder is not in IMPORT_ORDER`];
    return [...text.matchAll(RELATIVE_IMPORT)]
      .map(([, written = '']) => posix.join(posix.dirname(path), written))
      .filter((target) => rankOf(target) > rank || /^(testing|\.\.)\//.test(target))
      .map((target) => `${path} imports ${target}`);
  });
}

const INNERMOST_FUNCTION = /:([\w-]+)\(([^()]*)\)/;

/** Expands a selector into one for each alternative in `:is()`, `:where()` or `:has()`. `:not()` requires no class. */
function spellOut(selector: string): string[] {
  const [call, name = '', choices = ''] = INNERMOST_FUNCTION.exec(selector) ?? [];
  if (!call) return [selector];
  const fillings = ['is', 'where', 'has'].includes(name) ? choices.split(',') : [''];
  return fillings.flatMap((filling) => spellOut(selector.replace(call, () => ` ${filling} `)));
}

/** Returns the classes that must be on the page for a rule to match: one list for each way in which it can. */
function requiredClasses(css: string): string[][] {
  const bare = css.replace(/\/\*.*?\*\/|\[[^\]]*\]/gs, '');
  return [...bare.matchAll(/([^{};]+)\{/g)]
    .flatMap(([, prelude = '']) => (prelude.includes('@') ? [] : spellOut(`:is(${prelude})`)))
    .map((selector) => [...new Set(selector.match(/\.[a-z][\w-]*/gi))].toSorted())
    .filter((names) => names.length > 0);
}

/**
 * Finds classes that two style sheets define. Sheets are global and stay loaded, so these classes would look different
 * after a visit to another page. A sheet defines a class if a rule needs no other class to match: `.card`,
 * `.card:not(.open)`, `:is(.card, .row) p`. A rule that needs more, like `.bill .button` or `.row:has(.bill)`, only
 * adjusts a class. That is a fault if all its classes belong to other sheets, or if another sheet adjusts the same
 * combination.
 */
export function classesDefinedTwice(sheets: Sources): string[] {
  const rules = Object.entries(sheets).flatMap(([path, css]) =>
    requiredClasses(css).map((names) => ({ path, names })),
  );
  const homes = new Map<string, Set<string>>();
  for (const { path, names } of rules) {
    const needed = names.join(' ');
    homes.set(needed, new Set(homes.get(needed)).add(path));
  }

  const twice = [...homes]
    .filter(([, paths]) => paths.size > 1)
    .map(([needed, paths]) => `${needed}: ${[...paths].join(', ')}`);
  const borrowed = rules
    .filter(({ path, names }) => names.every((name) => homes.get(name)?.has(path) === false))
    .map(({ path, names }) => `${names.join(' ')}: ${path} has none of these classes`);
  return [...twice, ...new Set(borrowed)];
}

/**
 * Returns the arguments of `:has()` that contain an attribute, a pseudo-class, `*` or `+`. A single one makes browsers
 * check all rules with `:has()` whenever any element is added or removed, which takes 1 to 5 ms. If the arguments
 * contain only classes and elements, browsers only check the rules for those.
 */
export function costlyHasArguments(css: string): string[] {
  const bare = css.replace(/\/\*.*?\*\//gs, '');
  return [...bare.matchAll(/:has\(((?:[^()]|\((?:[^()]|\([^()]*\))*\))*)\)/g)]
    .map(([, argument = '']) => argument)
    .filter((argument) => /:(?!(is|where)\()|[[*+]/.test(argument));
}
