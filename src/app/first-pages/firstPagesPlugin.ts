import { dirname, relative, resolve } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';
import { pictogramsBeforeWords } from '../../core/jsx/pictogramsBeforeWords.ts';
import type { HostPage, PageFiles } from './pageFiles';

/**
 * Shows the first dishes while the app is still loading: on a slow phone, a guest can read them after 1.1 s instead of
 * 3.5 s. A script in the host page (`hostScript.ts`) requests the page's data and files all at once, and shows the
 * first dishes or places. These are the app's own components, rendered without React: the `static….ts` files replace
 * the libraries, and `omitted.ts` replaces everything that only the app can do.
 */

const FOLDER = 'src/app/first-pages';
const TABLE_PAGE = 'ordering/table/PublicOrderPage';
const SEARCH_PAGE = 'customer/search/SearchPage';
const PORTAL = ['app/CustomerLayout', 'customer/frame/CorniceCliente'];

/** A URL pattern, and the screens that the routes show there, outermost first. */
const FIRST_PAGES: [address: RegExp, screens: string[]][] = [
  [/^\/admin\/login\b/, ['app/StaffLayout', 'admin/entry/LoginPage']],
  [/^\/admin\b/, ['app/StaffLayout', 'app/StaffScreens']],
  [/^\/(cliente\/cerca)?$/, [...PORTAL, SEARCH_PAGE]],
  [/^\/cliente\/prenota\//, [...PORTAL, 'reservations/booking/BookingRoute']],
  [/^\/cliente\/locale\//, [...PORTAL, 'customer/place/PlaceDetailPage']],
  [/\/ordina-asporto$/, ['ordering/takeaway/PublicTakeawayOrderPage']],
  [/\/ombrellone$/, ['ordering/umbrella/PublicBeachOrderPage']],
  [/^\/eventi\/./, ['marketing/events/EventDetailPage']],
  [/^\/blog\/./, ['public-site/blog/BlogPost']],
];

const APP = 'main';
/** The routes of all pages except the table's. */
const ROUTES = 'app/routes';

/** The replacements for libraries and for modules below `src/` in static rendering. */
const REPLACEMENTS: Record<string, string> = {
  '#jsx/jsx-runtime': 'staticJsx',
  react: 'staticReact',
  'react-router': 'staticRouter',
  'ui/Link': 'staticLinks',
  'ui/ExternalLink': 'staticLinks',
  'core/browserStorage': 'staticStorage',
  'core/page/platformFile': 'omitted',
  'ordering/dishes/AllergenUndeclaredBadge': 'omitted',
  'ordering/dishes/FilterOutcome': 'omitted',
  'customer/place/FavoriteButton': 'omitted',
};

const CHARSET = /<meta charset.*/;

function staticRendering(used: Set<string>): Plugin {
  return {
    name: 'static-rendering',
    enforce: 'pre',
    resolveId(source, importer = '') {
      const module = source.startsWith('.')
        ? relative('src', resolve(dirname(importer), source)).replaceAll('\\', '/')
        : source;
      const replacement = REPLACEMENTS[module];
      if (!replacement) return undefined;
      used.add(module);
      return resolve(FOLDER, `${replacement}.ts`);
    },
    // Static pages load nothing later, so leave out everything that the app imports on demand.
    resolveDynamicImport: (id) => ({ id: String(id), external: true }),
  };
}

/** Bundles a module together with its imports, so that it doesn't wait for other files. */
async function bundleAlone(
  entry: string,
  { used = new Set<string>(), define = {} }: { used?: Set<string>; define?: Record<string, unknown> },
): Promise<string> {
  const [bundle] = (await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    define,
    plugins: [pictogramsBeforeWords, staticRendering(used)],
    build: {
      write: false,
      lib: { entry: `${FOLDER}/${entry}`, formats: ['es'] },
      rolldownOptions: { output: { minify: true, comments: false } },
    },
  })) as Rolldown.RolldownOutput[];
  return bundle?.output[0].code ?? '';
}

/** Returns the style sheets and scripts that the screens need, except those that the start or `known` load anyway. */
function filesOf(screens: string[], chunks: Rolldown.OutputChunk[], known: string[] = []): PageFiles {
  const withImports = (chunk: Rolldown.OutputChunk): Rolldown.OutputChunk[] => [
    ...chunks.filter(({ fileName }) => chunk.imports.includes(fileName)).flatMap(withImports),
    chunk,
  ];
  function chunksOf(screen: string): Rolldown.OutputChunk[] {
    const own = chunks.filter(({ facadeModuleId, moduleIds }) =>
      [facadeModuleId ?? '', ...moduleIds].some((id) => id.endsWith(`/src/${screen}.tsx`)),
    );
    if (own.length === 0) throw new Error(`${FOLDER} names src/${screen}.tsx, which is not in the app`);
    return own.flatMap(withImports);
  }
  const started = new Set([
    ...chunks.filter(({ isEntry }) => isEntry).flatMap(withImports),
    ...known.flatMap(chunksOf),
  ]);
  const needed = [...new Set(screens.flatMap(chunksOf))].filter((chunk) => !started.has(chunk));
  return {
    sheets: [...new Set(needed.flatMap((chunk) => [...(chunk.viteMetadata?.importedCss ?? [])]))],
    scripts: needed.map(({ fileName }) => fileName),
  };
}

export function firstPagesPlugin({ VITE_PLATFORM_ORIGIN = '' }: Record<string, string | undefined>): Plugin {
  let staticFiles = () => ({ firstDishes: '', firstSearch: '' });
  return {
    name: 'first-pages',
    apply: 'build',
    async buildStart() {
      const used = new Set<string>();
      const emit = async (entry: string, name: string) =>
        this.emitFile({ type: 'asset', name, source: await bundleAlone(entry, { used }) });
      const dishes = await emit('firstDishes.tsx', 'first-dishes.js');
      const search = await emit('firstSearch.tsx', 'first-search.js');
      staticFiles = () => ({ firstDishes: this.getFileName(dishes), firstSearch: this.getFileName(search) });

      const unused = Object.keys(REPLACEMENTS).filter((module) => !used.has(module));
      if (unused.length > 0) this.error(`${FOLDER} replaces what the first pages don't import: ${unused}`);
    },
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
        const { firstDishes, firstSearch } = staticFiles();
        const page: HostPage = {
          platformOrigin: VITE_PLATFORM_ORIGIN.trim().replace(/\/$/, ''),
          start: [...html.matchAll(/(?:src|href)="\/(assets\/[^"]+)"/g)].map(([, file = '']) => file),
          app: filesOf([APP, ROUTES], chunks),
          table: { ...filesOf([TABLE_PAGE], chunks, [APP]), firstDishes },
          pages: FIRST_PAGES.map(([address, screens]) => ({
            address: address.source,
            ...filesOf(screens, chunks, [APP, ROUTES]),
            firstSearch: screens.includes(SEARCH_PAGE) ? firstSearch : undefined,
          })),
        };
        const script = await bundleAlone('hostScript.ts', { define: { HOST_PAGE: page } });
        // Insert it right after the character set, which browsers only look for in the first kilobyte.
        if (!CHARSET.test(html)) throw new Error('index.html has no line with its character set');
        return html.replace(CHARSET, (charset) => `${charset}\n    <script>(() => {${script}})()</script>`);
      },
    },
  };
}
