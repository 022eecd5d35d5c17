import { existsSync } from 'node:fs';
import type { Rolldown } from 'vite';

/** Queries on the module graph. `chunks.ts` uses them to decide which file a module goes into. */

type Graph = Rolldown.ChunkingContext;

/** Returns a pattern for the components with these names below `src/`. */
export function modules(...names: string[]): RegExp {
  const lost = names.find((name) => !existsSync(`src/${name}.tsx`));
  if (lost) throw new Error(`build/chunks.ts names src/${lost}.tsx, which does not exist`);
  return new RegExp(`/src/(${names.join('|')})\\.tsx$`);
}

/** Yields the module and all modules that statically import it, directly or indirectly. */
function* importersOf(id: string, graph: Graph): Generator<string> {
  const importers = new Set([id]);
  for (const importer of importers) {
    yield importer;
    for (const next of graph.getModuleInfo(importer)?.importers ?? []) importers.add(next);
  }
}

export function isImportedBy(root: RegExp, id: string, graph: Graph): boolean {
  for (const importer of importersOf(id, graph)) if (root.test(importer)) return true;
  return false;
}

/** Counts the screens that use the module, out of those loaded by the `routes` files. */
export function countScreens(routes: RegExp, id: string, graph: Graph): number {
  return [...importersOf(id, graph)].filter((importer) =>
    graph.getModuleInfo(importer)?.dynamicImporters.some((route) => routes.test(route)),
  ).length;
}

/** True if the module is also used, at once or later, by pages that the `routes` files don't load. */
export function isUsedOutside(routes: RegExp, id: string, graph: Graph): boolean {
  const users = new Set([id]);
  for (const user of users) {
    if (routes.test(user)) continue;
    const info = graph.getModuleInfo(user);
    if (info?.isEntry) return true;
    for (const next of [...(info?.importers ?? []), ...(info?.dynamicImporters ?? [])]) users.add(next);
  }
  return false;
}
