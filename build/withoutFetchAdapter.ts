import type { Plugin } from 'vite';

/**
 * Axios brings two ways to send a request, and in a browser it always takes XMLHttpRequest. The other one
 * would add 5 KB to every page.
 */
export const withoutFetchAdapter: Plugin = {
  name: 'without-fetch-adapter',
  apply: 'build',
  load: {
    filter: { id: /\/axios\/lib\/adapters\/fetch\.js$/ },
    handler: () => 'export const getFetch = () => false, isFetchAdapter = () => false;',
  },
};
