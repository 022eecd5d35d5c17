/*
 * Writes a script into the host page that starts loading by address, before the app runs.
 * `buildStart` bundles the two first drawings and emits them as files. When the HTML is
 * transformed, `filesOf` looks up the listed screens in the finished chunks, and `hostScript`
 * turns the result into the script's text. In the browser, this text picks the entry for the
 * current address and leaves its results on `window`.
 */
import { resolve } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';
import { FIRST_PLACES_PATH, FIRST_PLACES_PATIENCE_MS } from '../src/customer/search/firstPlaces.ts';
import { tiedPictograms } from './tiedPictograms.ts';

/**
 * A page's files are named by the app's start, so a phone would fetch one after the other. For the pages on
 * which people arrive, the host page names them too, and they travel beside the start.
 */

const TABLE_PAGE = 'ordering/table/PublicOrderPage';
const TABLE_START = 'src/ordering/table/hostScript.ts';
const FIRST_DISHES = 'src/ordering/table/firstDishes.tsx';
const FIRST_SEARCH = 'src/customer/search/firstSearch.tsx';
/**
 * Also the mark by which `hostScript` gives a page the search drawing.
 */
const SEARCH_PAGE = 'customer/search/SearchPage';
const PORTAL = ['app/CustomerLayout', 'customer/frame/CorniceCliente'];
const COOKIES = 'venue/privacy/CookiePanel';

/** An address, and the screens that `app/routes.tsx` shows there, from the outermost. */
const FIRST_PAGES: [address: RegExp, screens: string[]][] = [
  [/^\/admin\/login\b/, ['app/StaffLayout', 'admin/entry/LoginPage']],
  [/^\/admin\b/, ['app/StaffLayout']],
  [/^\/(cliente\/cerca)?$/, [...PORTAL, SEARCH_PAGE]],
  [/^\/cliente\/prenota\//, [...PORTAL, 'reservations/booking/BookingRoute']],
  [/\/ordina-asporto$/, ['ordering/takeaway/PublicTakeawayOrderPage']],
  [/\/ombrellone$/, ['ordering/umbrella/PublicBeachOrderPage']],
  [/^\/eventi\/./, [COOKIES, 'marketing/events/EventDetailPage']],
];

/**
 * Names without a leading slash, which `link` in the host script adds. A chunk's imports come
 * before the chunk itself.
 */
interface PageFiles {
  sheets: string[];
  scripts: string[];
}

/**
 * Compared with the end of module ids. The leading slash keeps it from matching in the middle of a
 * longer folder name.
 */
const APP = '/src/main.tsx';
/** Which page every other address opens. */
const ROUTES = '/src/app/routes.tsx';

/** The sheets and scripts of the modules with all that they import, but for what `known` brings anyway. */
function filesOf(modules: string[], chunks: Rolldown.OutputChunk[], known: string[] = []): PageFiles {
  const withImports = (chunk: Rolldown.OutputChunk): Rolldown.OutputChunk[] => [
    ...chunks.filter(({ fileName }) => chunk.imports.includes(fileName)).flatMap(withImports),
    chunk,
  ];
  function chunksOf(module: string): Rolldown.OutputChunk[] {
    // A chunk may stand for a module without containing it, when the code itself lies in a chunk
    // that it imports, so the facade is compared too.
    const own = chunks.filter(({ facadeModuleId, moduleIds }) =>
      [facadeModuleId ?? '', ...moduleIds].some((id) => id.endsWith(module)),
    );
    if (own.length === 0) throw new Error(`build/firstPages.ts names ${module}, which is not in the app`);
    return own.flatMap(withImports);
  }
  // The entry chunks and their imports count as loaded even if `known` is empty. If a screen needs
  // chunks A and B and the app already brings B, only A is listed.
  const started = new Set([
    ...chunks.filter(({ isEntry }) => isEntry).flatMap(withImports),
    ...known.flatMap(chunksOf),
  ]);
  const needed = [...new Set(modules.flatMap(chunksOf))].filter((chunk) => !started.has(chunk));
  return {
    sheets: [...new Set(needed.flatMap((chunk) => [...(chunk.viteMetadata?.importedCss ?? [])]))],
    scripts: needed.map(({ fileName }) => fileName),
  };
}

/** What is drawn before the app is there can't wait for React either. */
const DRAWN_WITHOUT = Object.entries({
  '#jsx/jsx-runtime': 'jsx-runtime',
  react: 'react',
  'react-router': 'react-router',
  '../../ui/Link': 'Link',
  '../../ui/ExternalLink': 'Link',
  './AllergenUndeclaredBadge': 'absent',
  './FilterOutcome': 'absent',
  './FavoriteButton': 'absent',
  './venueShare': 'absent',
}).map(([library, standIn]) => ({
  find: new RegExp(`^${library}$`),
  replacement: resolve(`src/core/drawOnce/${standIn}.ts`),
}));

/** A table's page does more before the app is there. Bundled by itself, so that it waits for no other file. */
async function bundleAlone(entry: string, format: 'iife' | 'es'): Promise<string> {
  // With one format and dynamic imports left external, all the code ends up in the first output of
  // the first bundle. `write: false` hands it back in memory, and `configFile: false` keeps the
  // project's own configuration out of this build.
  const [bundle] = (await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    resolve: { alias: DRAWN_WITHOUT },
    plugins: [
      tiedPictograms,
      { name: 'nothing-later', resolveDynamicImport: (id) => ({ id: String(id), external: true }) },
    ],
    build: {
      write: false,
      lib: { entry, formats: [format], name: 'table' },
      rolldownOptions: { output: { minify: true, comments: false } },
    },
  })) as Rolldown.RolldownOutput[];
  return bundle?.output[0].code ?? '';
}

async function hostScript(
  chunks: Rolldown.OutputChunk[],
  platformOrigin: string,
  drawings: Record<'dishes' | 'search', string>,
): Promise<string> {
  const filesOfPage = (screens: string[], known: string[]) =>
    filesOf(
      screens.map((screen) => `/src/${screen}.tsx`),
      chunks,
      known,
    );
  const table = { ...filesOfPage([TABLE_PAGE], [APP]), firstDishes: drawings.dishes };
  // A regular expression turned into text is its own literal, while `JSON.stringify` would make
  // `{}` of it. An undefined `drawing` is dropped. The script takes the first match:
  // `/admin/login` fits the first two patterns, so the narrower one must stay ahead.
  const pages = FIRST_PAGES.map(
    ([address, screens]) =>
      `[${address}, ${JSON.stringify({
        ...filesOfPage(screens, [APP, ROUTES]),
        drawing: screens.includes(SEARCH_PAGE) ? drawings.search : undefined,
      })}]`,
  );
  // The outer braces keep the constants out of the global scope, which is why the bundle's `var`
  // becomes `const`. Backslashes are doubled because the template uses up one. `#/admin/login?x=1`
  // gives the route `/admin/login`. On the search page, `/?m=mangiare` fetches the first places,
  // `/?x=1` doesn't. `link` settles on failure too, so a lost sheet can't hold back the first
  // drawing.
  return `{
      const link = (rel, file, as = '') => new Promise((settled) => document.head.append(
        Object.assign(document.createElement('link'),
          { rel, as, href: '/' + file, crossOrigin: '', onload: settled, onerror: settled })));
      // A table's requests leave before anything else is looked at.
      ${(await bundleAlone(TABLE_START, 'iife')).replace(/^var /, 'const ')}
      table.start(${JSON.stringify(platformOrigin)}, ${JSON.stringify(table)}, link);
      const preload = ({ sheets, scripts }) => {
        for (const sheet of sheets) link('preload', sheet, 'style');
        for (const script of scripts) link('modulepreload', script);
      };
      const route = (/^#\\//.test(location.hash) ? location.hash.slice(1) : location.pathname).split(/[?#]/)[0];
      const files = [${pages.join()}].find(([address]) => address.test(route))?.[1];
      // What greets people needn't wait for the app, nor do the first places, where none in particular are asked for.
      if (files?.drawing) {
        if (!/[?&](?!m=mangiare\\b)\\w+=/.test(location.href))
          window.firstPlaces = fetch(${JSON.stringify(platformOrigin + FIRST_PLACES_PATH)},
            { credentials: 'include', signal: AbortSignal.timeout(${FIRST_PLACES_PATIENCE_MS}) })
            .then((response) => (response.ok ? response.json() : undefined)).catch(() => undefined);
        window.firstView = Promise.all([import('/' + files.drawing), ...files.sheets.map((sheet) => link('stylesheet', sheet))])
          .then(([{ drawFirstView }]) => drawFirstView()).catch(() => undefined);
      }
      // The app is the largest file: on a narrow line it comes after what can be read without it.
      if (!window.firstReads) void Promise.resolve(window.firstView)
        .then(() => preload(${JSON.stringify(filesOf([APP, ROUTES], chunks))}));
      const lineIsFree = window.firstView ??
        new Promise((free) => document.addEventListener('readystatechange', free, { once: true }));
      if (files) void lineIsFree.then(() => preload(files));
      window.isPagePreloaded = Boolean(files || window.firstReads);
    }`;
}

export function firstPagesPlugin({ VITE_PLATFORM_ORIGIN = '' }: Record<string, string | undefined>): Plugin {
  // A function, because emitted files get their final names only when the output is generated,
  // after `buildStart` is over.
  let drawings = () => ({ dishes: '', search: '' });
  return {
    name: 'first-pages',
    apply: 'build',
    async buildStart() {
      const emit = async (entry: string, name: string) =>
        this.emitFile({ type: 'asset', name, source: await bundleAlone(entry, 'es') });
      const dishes = await emit(FIRST_DISHES, 'first-dishes.js');
      const search = await emit(FIRST_SEARCH, 'first-search.js');
      drawings = () => ({ dishes: this.getFileName(dishes), search: this.getFileName(search) });
    },
    transformIndexHtml: {
      order: 'post',
      // `.*` ends with the line, so the script lands on the next one, and a page without this tag
      // gets no script. The replacement is a function, so that `$` in the script isn't read as a
      // pattern.
      async handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
        const script = await hostScript(chunks, VITE_PLATFORM_ORIGIN.trim().replace(/\/$/, ''), drawings());
        // First of all but for the character set, which browsers look for only in the first kilobyte.
        return html.replace(/<meta charset.*/, (charset) => `${charset}\n    <script>${script}</script>`);
      },
    },
  };
}
