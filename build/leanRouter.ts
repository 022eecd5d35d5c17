import type { Plugin } from 'vite';

/**
 * The router comes as one file that also serves whole frameworks. What it makes on being read (contexts, and
 * components with names) the bundler keeps, used or not, with all that hangs on it: a third of the router. Marked
 * as free of side effects, only what is used stays. Its entry is also always the one for development, which warns.
 */
export const leanRouter: Plugin = {
  name: 'lean-router',
  apply: 'build',
  transform: {
    filter: { id: /\/react-router\/dist\/.*\.mjs$/ },
    handler: (code) => ({
      code: code
        .replace('ENABLE_DEV_WARNINGS = true', 'ENABLE_DEV_WARNINGS = false')
        .replace(/^\w+\.displayName = .*;$/gm, '')
        .replace(/ = (React\d*\.(createContext|forwardRef|memo)\()/g, ' = /* @__PURE__ */ $1'),
      map: null,
    }),
  },
};
