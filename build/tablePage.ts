import type { Plugin, Rollup } from 'vite';

/**
 * The page behind the code on a table must be quick. The host page begins with a script that asks for the
 * menu, for the page's own files, and for the few lines that draw the first dishes, all at once, while the
 * app's start is still on its way.
 */

const PAGE = '/src/ordering/table/PublicOrderPage.tsx';
const FIRST_DISHES = '/src/ordering/table/firstDishes.ts';

/**
 * The files in the order in which they are needed: what the first dishes are drawn with, then the page itself
 * without what the app's start brings anyway. Browsers fetch only a few at a time.
 */
function filesInOrder(chunks: Rollup.OutputChunk[]): string[] {
  const withImports = (chunk: Rollup.OutputChunk | undefined): Rollup.OutputChunk[] =>
    chunk
      ? [chunk, ...chunk.imports.flatMap((name) => withImports(chunks.find((one) => one.fileName === name)))]
      : [];
  const started = new Set(withImports(chunks.find(({ name }) => name === 'index')));
  const page = withImports(findChunk(chunks, PAGE)).filter((chunk) => !started.has(chunk));
  const looks = page.flatMap((chunk) => [...(chunk.viteMetadata?.importedCss ?? [])]);
  const code = [...withImports(findChunk(chunks, FIRST_DISHES)).slice(1), ...page];
  return [...new Set([...looks, ...code.map(({ fileName }) => fileName)])].map((name) => `/${name}`);
}

const findChunk = (chunks: Rollup.OutputChunk[], source: string) =>
  chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(source));

const startOfPage = (files: string[], firstDishes: string, platformOrigin: string) => `
      (function () {
        var table = /\\/r\\/([^/]+)\\/order\\?(?!.*menuId=)/.exec(location.href);
        if (!table) return;
        window.firstReads = {};
        ['smart-menu', 'info'].forEach(function (what) {
          var path = '/api/public/' + table[1] + '/' + what;
          firstReads[path] = fetch('${platformOrigin}' + path, { credentials: 'include' })
            .then(function (answer) { return answer.ok ? answer.json() : undefined; })
            .catch(function () {});
        });
        function add(tag, attributes) {
          document.head.appendChild(Object.assign(document.createElement(tag), attributes));
        }
        add('script', { type: 'module', src: ${JSON.stringify(firstDishes)} });
        ${JSON.stringify(files)}.forEach(function (file) {
          add('link', { rel: /css$/.test(file) ? 'stylesheet' : 'modulepreload', href: file });
        });
      })();
    `;

export function tablePagePlugin({ VITE_PLATFORM_ORIGIN = '' }: Record<string, string | undefined>): Plugin {
  return {
    name: 'table-page',
    apply: 'build',
    buildStart() {
      this.emitFile({ type: 'chunk', id: FIRST_DISHES });
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
        const firstDishes = `/${findChunk(chunks, FIRST_DISHES)?.fileName}`;
        const script = startOfPage(
          filesInOrder(chunks),
          firstDishes,
          VITE_PLATFORM_ORIGIN.trim().replace(/\/$/, ''),
        );
        return html.replace('</script>', `$&\n    <script>${script}</script>`);
      },
    },
  };
}
