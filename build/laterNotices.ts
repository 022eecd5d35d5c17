import { resolve } from 'node:path';
import type { Plugin } from 'vite';

const LATER_NOTICES = resolve('src/ui/laterNotices.tsx');

/** Whoever gives a notice gets the stand-in that fetches the library with the first one. */
export const laterNotices: Plugin = {
  name: 'later-notices',
  apply: 'build',
  enforce: 'pre',
  resolveId: {
    filter: { id: /^sonner$/ },
    handler: (_library, importer) => (importer === LATER_NOTICES ? undefined : LATER_NOTICES),
  },
};
