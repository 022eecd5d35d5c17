import { build, type Plugin, type Rolldown } from 'vite';
import { TABLE_PAGE } from './chunks.ts';

/**
 * The page behind the code on a table must be quick. The host page begins with a script that asks for the
 * menu and the page's own files while the app's start is still on its way, and draws the first dishes.
 */

const FIRST_DISHES = 'src/ordering/table/firstDishes.ts';

/** The page's sheets and scripts. What the app's start brings anyway is in the host page already. */
function filesOfPage(chunks: Rolldown.OutputChunk[]): { sheets: string[]; scripts: string[] } {
  const withImports = (chunk: Rolldown.OutputChunk): Rolldown.OutputChunk[] => [
    ...chunks.filter(({ fileName }) => chunk.imports.includes(fileName)).flatMap(withImports),
    chunk,
  ];
  const started = new Set(chunks.filter(({ isEntry }) => isEntry).flatMap(withImports));
  const own = chunks.filter(({ facadeModuleId, moduleIds }) =>
    [facadeModuleId ?? '', ...moduleIds].some((id) => TABLE_PAGE.test(id)),
  );
  const page = [...new Set(own.flatMap(withImports))].filter((chunk) => !started.has(chunk));
  return {
    sheets: page.flatMap((chunk) => [...(chunk.viteMetadata?.importedCss ?? [])]),
    scripts: page.map(({ fileName }) => fileName),
  };
}

/** Bundled by itself, so that it waits for no other file. */
async function bundleFirstDishes(): Promise<string> {
  const [bundle] = (await build({
    configFile: false,
    logLevel: 'warn',
    publicDir: false,
    build: { write: false, lib: { entry: FIRST_DISHES, formats: ['iife'], name: 'firstDishes' } },
  })) as Rolldown.RolldownOutput[];
  return bundle?.output[0].code ?? '';
}

const startOfPage = (files: ReturnType<typeof filesOfPage>, firstDishes: string, platformOrigin: string) => `
      (function () {
        var table = /\\/r\\/([^/]+)\\/order\\?(?!.*menuId=)/.exec(location.href);
        if (!table) return;
        window.firstReads = {};
        function read(what) {
          var path = '/api/public/' + table[1] + '/' + what;
          firstReads[path] = fetch('${platformOrigin}' + path, { credentials: 'include' })
            .then(function (answer) { return answer.ok ? answer.json() : undefined; })
            .catch(function () {});
        }
        function link(rel, file) {
          var element = Object.assign(document.createElement('link'), { rel: rel, href: '/' + file, crossOrigin: '' });
          return new Promise(function (loaded) { document.head.appendChild(element).onload = loaded; });
        }
        ['smart-menu', 'info'].forEach(read);
        var sheets = ${JSON.stringify(files.sheets)}.map(link.bind(null, 'stylesheet'));
        Promise.all(sheets).then(function () {
          ${firstDishes}
          ${JSON.stringify(files.scripts)}.forEach(link.bind(null, 'modulepreload'));
          read('dish-modifiers');
        });
      })();
    `;

export function tablePagePlugin({ VITE_PLATFORM_ORIGIN = '' }: Record<string, string | undefined>): Plugin {
  return {
    name: 'table-page',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle = {} }) {
        const files = filesOfPage(Object.values(bundle).filter((file) => file.type === 'chunk'));
        const script = startOfPage(
          files,
          await bundleFirstDishes(),
          VITE_PLATFORM_ORIGIN.trim().replace(/\/$/, ''),
        );
        return html.replace('</script>', () => `</script>\n    <script>${script}</script>`);
      },
    },
  };
}
