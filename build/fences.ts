import { readdirSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';

/**
 * The folders of `src/`, lowest first. A file imports from its own entry and from those before it.
 * A feature that is put together from several areas, or used by many, has an entry of its own.
 */
export const IMPORT_ORDER = [
  'core',
  'ui',
  'venue',
  'customer/invitation',
  'menu',
  'service',
  'cassa',
  'ordering',
  'site',
  'hotel',
  'beach',
  'backoffice',
  'print',
  'public-site',
  'customer',
  'reservations',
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
export type Sources = Record<string, string>;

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

/** One line for each import that points up the order, and for each folder that has no place in it. */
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

/**
 * A sheet defines the class of every selector that names just one. A selector with more, like
 * `.bill .button`, adjusts another sheet's class in a place of its own.
 */
function definedClasses(css: string): Set<string> {
  const preludes = [...css.replace(/\/\*.*?\*\//gs, '').matchAll(/([^{};]+)\{/g)].map(
    ([, text = '']) => text,
  );
  const selectors = preludes.flatMap((text) => (text.includes('@') ? [] : text.split(/,(?![^(]*\))/)));
  const named = selectors.map((selector) => selector.match(/(?<=\.)[a-z][\w-]*/gi) ?? []);
  return new Set(named.filter((names) => names.length === 1).flat());
}

/** Sheets are global and stay loaded, so a class that two of them define looks different by where one has been. */
export function classesDefinedTwice(sheets: Sources): string[] {
  const homes = new Map<string, string[]>();
  for (const [path, css] of Object.entries(sheets))
    for (const name of definedClasses(css)) homes.set(name, [...(homes.get(name) ?? []), path]);
  return [...homes]
    .filter(([, paths]) => paths.length > 1)
    .map(([name, paths]) => `.${name}: ${paths.join(', ')}`);
}
