/*
 * Follows the relative imports from the three route tables through the sources and reports files
 * that ask for a dialog without a host above them.
 */
import { posix } from 'node:path';
import { expect, test } from 'vitest';
import { readSources } from './fences';

/**
 * Covers static and dynamic imports, but skips type-only ones, which render nothing.
 */
const IMPORT = /(?:^import (?!type )[^;]*?from |import\(\s*)'(\.[^']+)'/gm;
const ASKS = /= use(Confirm|OpenDialog)\(/;
const ROUTE_TABLE = /^(app\/(routes|adminPages)|mobile\/mobileRoutes)\./;

/** Without a host the button that asks does nothing, and no type or lint rule says so. */
test('whatever opens a dialog has a DialogHost between it and its route', () => {
  const sources = readSources(/(?<!\.test)\.tsx?$/);

  function askersWithoutHost(path: string, seen: Set<string>): string[] {
    const text = sources[path];
    // A file with a host covers everything below it, so the search ends there. The seen set stops
    // circular imports.
    if (text === undefined || seen.has(path) || text.includes('<DialogHost>')) return [];
    seen.add(path);
    // Tries both extensions. The path that doesn't exist has no text and returns at once.
    const imported = [...text.matchAll(IMPORT)]
      .map(([, written = '']) => posix.join(posix.dirname(path), written))
      .flatMap((target) => [`${target}.ts`, `${target}.tsx`]);
    return [...(ASKS.test(text) ? [path] : []), ...imported.flatMap((next) => askersWithoutHost(next, seen))];
  }

  const tables = Object.keys(sources).filter((path) => ROUTE_TABLE.test(path));
  expect(tables).toHaveLength(3);
  expect(tables.flatMap((table) => askersWithoutHost(table, new Set()))).toEqual([]);
});
