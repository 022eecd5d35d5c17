import type { Rolldown } from 'vite';

/**
 * Left to itself the bundler makes a file of every module that two screens share, and a phone fetches only
 * six files at a time. So what the table page needs travels in four: the app's start, the blocks that
 * nearly every screen uses as well, what all guests order with, and what only a table has.
 */

const START = /\/src\/main\.tsx$/;
const TABLE_PAGE = /\/src\/ordering\/table\/PublicOrderPage\.tsx$/;
const UMBRELLA_PAGE = /\/src\/ordering\/umbrella\/PublicBeachOrderPage\.tsx$/;
const ORDERING = /\/src\/(styles\/ordering|ordering\/[^/]+)\//;

function isImportedBy(root: RegExp, id: string, graph: Rolldown.ChunkingContext): boolean {
  const importers = new Set([id]);
  for (const importer of importers) {
    if (root.test(importer)) return true;
    for (const next of graph.getModuleInfo(importer)?.importers ?? []) importers.add(next);
  }
  return false;
}

function chunkOf(id: string, graph: Rolldown.ChunkingContext): string | null {
  if (!isImportedBy(TABLE_PAGE, id, graph) || isImportedBy(START, id, graph)) return null;
  if (!ORDERING.test(id)) return 'blocks';
  return isImportedBy(UMBRELLA_PAGE, id, graph) ? 'ordering' : 'table';
}

export const codeSplitting: Rolldown.CodeSplittingOptions = {
  groups: [
    { name: 'start', tags: ['$initial'], priority: 2 },
    {
      name: (id, graph) => (chunkOf(id, graph) === 'blocks' ? 'blocks' : null),
      debugName: 'blocks',
      priority: 1,
    },
    { name: chunkOf, debugName: 'ordering' },
  ],
};
