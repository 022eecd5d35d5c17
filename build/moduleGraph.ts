import { existsSync } from 'node:fs';
import type { Rolldown } from 'vite';

/** Questions about who imports a module. `chunks.ts` decides by them which file it comes in. */

type Graph = Rolldown.ChunkingContext;

/** Matches the components with these names below `src/`. */
export function modules(...names: string[]): RegExp {
  const lost = names.find((name) => !existsSync(`src/${name}.tsx`));
  if (lost) throw new Error(`build/chunks.ts names src/${lost}.tsx, which does not exist`);
  return new RegExp(`/src/(${names.join('|')})\\.tsx$`);
}

/** The module and all that fetch it whenever they are fetched themselves. */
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

/** How many of the screens that `routes` names import the module. */
export function countScreens(routes: RegExp, id: string, graph: Graph): number {
  return [...importersOf(id, graph)].filter((importer) =>
    graph.getModuleInfo(importer)?.dynamicImporters.some((route) => routes.test(route)),
  ).length;
}

/** Whether a page fetches the module, at once or later, that isn't one of those that `routes` names. */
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
