import { basename, resolve } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';

/**
 * A page's files are named by the app's start, so a phone would fetch one after the other. For the pages on
 * which people arrive, the host page names them too, and they travel beside the start.
 */

const TABLE_PAGE = 'ordering/table/PublicOrderPage';
const TABLE_START = 'src/ordering/table/hostScript.ts';
const FIRST_DISHES = 'src/ordering/table/firstDishes.tsx';
const PORTAL = ['app/CustomerLayout', 'customer/frame/CorniceCliente'];
const COOKIES = 'venue/privacy/CookiePanel';

/** An address, and the screens that `app/routes.tsx` shows there, from the outermost. */
const FIRST_PAGES: [address: RegExp, screens: string[]][] = [
  [/^\/admin\b/, ['app/StaffLayout']],
  [/^\/(cliente\/cerca)?$/, [...PORTAL, 'customer/search/SearchPage']],
  [/^\/cliente\/prenota\//, [...PORTAL, 'reservations/booking/BookingRoute']],
  [/\/ordina-asporto$/, ['ordering/takeaway/PublicTakeawayOrderPage']],
  [/\/ombrellone$/, ['ordering/umbrella/PublicBeachOrderPage']],
  [/^\/eventi\/./, [COOKIES, 'marketing/events/EventDetailPage']],
];

interface PageFiles {
  sheets: string[];
  scripts: string[];
}

/** The sheets and scripts of the screens. What the app's start brings anyway is in the host page already. */
function filesOf(screens: string[], chunks: Rolldown.OutputChunk[]): PageFiles {
  const withImports = (chunk: Rolldown.OutputChunk): Rolldown.OutputChunk[] => [
    ...chunks.filter(({ fileName }) => chunk.imports.includes(fileName)).flatMap(withImports),
    chunk,
  ];
  function chunksOf(screen: string): Rolldown.OutputChunk[] {
    const own = chunks.filter(({ facadeModuleId, moduleIds }) =>
      [facadeModuleId ?? '', ...moduleIds].some((id) => id.endsWith(`/src/${screen}.tsx`)),
    );
    if (own.length === 0) throw new Error(`build/firstPages.ts names ${screen}, which is not in the app`);
    return own.flatMap(withImports);
  }
  const started = new Set(chunks.filter(({ isEntry }) => isEntry).flatMap(withImports));
  const needed = [...new Set(screens.flatMap(chunksOf))].filter((chunk) => !started.has(chunk));
  return {
    sheets: needed.flatMap((chunk) => [...(chunk.viteMetadata?.importedCss ?? [])]),
    scripts: needed.map(({ fileName }) => fileName),
  };
}

/** What is drawn before the app is there can't wait for React either. */
const DRAWN_WITHOUT = ['react/jsx-runtime', 'react-router', 'react'].map((library) => ({
  find: new RegExp(`^${library}$`),
  replacement: resolve(`src/core/drawOnce/${basename(library)}.ts`),
}));

/** A table's page does more before the app is there. Bundled by itself, so that it waits for no other file. */
async function bundleAlone(entry: string, format: 'iife' | 'es'): Promise<string> {
  const [bundle] = (await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    resolve: { alias: DRAWN_WITHOUT },
    plugins: [{ name: 'nothing-later', resolveDynamicImport: (id) => ({ id: String(id), external: true }) }],
    build: {
      write: false,
      lib: { entry, formats: [format], name: 'table' },
      rolldownOptions: { output: { minify: true } },
    },
  })) as Rolldown.RolldownOutput[];
  return bundle?.output[0].code ?? '';
}

async function hostScript(
  chunks: Rolldown.OutputChunk[],
  platformOrigin: string,
  firstDishes: string,
): Promise<string> {
  const table = { ...filesOf([TABLE_PAGE], chunks), firstDishes };
  const pages = FIRST_PAGES.map(
    ([address, screens]) => `[${address}, ${JSON.stringify(filesOf(screens, chunks))}]`,
  );
  return `{
      const link = (rel, file, as = '') => new Promise((settled) => document.head.append(
        Object.assign(document.createElement('link'),
          { rel, as, href: '/' + file, crossOrigin: '', onload: settled, onerror: settled })));
      const route = (/^#\\//.test(location.hash) ? location.hash.slice(1) : location.pathname).split(/[?#]/)[0];
      const files = [${pages.join()}].find(([address]) => address.test(route))?.[1];
      // Once the start is asked for: it is the largest file, and everything waits for it.
      if (files) document.addEventListener('readystatechange', () => {
        for (const sheet of files.sheets) link('preload', sheet, 'style');
        for (const script of files.scripts) link('modulepreload', script);
      }, { once: true });
      ${(await bundleAlone(TABLE_START, 'iife')).replace(/^var /, 'const ')}
      table.start(${JSON.stringify(platformOrigin)}, ${JSON.stringify(table)}, link);
      window.isPagePreloaded = Boolean(files || window.firstReads);
    }`;
}

export function firstPagesPlugin({ VITE_PLATFORM_ORIGIN = '' }: Record<string, string | undefined>): Plugin {
  let firstDishes = () => '';
  return {
    name: 'first-pages',
    apply: 'build',
    async buildStart() {
      const source = await bundleAlone(FIRST_DISHES, 'es');
      const file = this.emitFile({ type: 'asset', name: 'first-dishes.js', source });
      firstDishes = () => this.getFileName(file);
    },
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
        const script = await hostScript(
          chunks,
          VITE_PLATFORM_ORIGIN.trim().replace(/\/$/, ''),
          firstDishes(),
        );
        // After the character set, which browsers look for only in the first kilobyte.
        return html.replace(/<meta charset.*/, (charset) => `${charset}\n    <script>${script}</script>`);
      },
    },
  };
}
