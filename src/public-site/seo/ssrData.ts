import { parseRecord } from '../../core/text/json';
import type { PlatformBlogArticle } from '../blog/platformBlog';
import type { ComuneDirectoryData } from '../towns/comuneDirectory';

/**
 * A page that the platform delivers ready drawn carries its data in an element of the document, so that it
 * needn't be asked for again. The element stays for the whole visit, so each reader checks whose data it is.
 */

export function readSsrData(): Record<string, unknown> | null {
  const text = globalThis.document?.getElementById('__SSR_DATA__')?.textContent;
  return text ? (parseRecord(text) ?? null) : null;
}

function readOf<Data>(expected: Record<string, string>): Data | null {
  const data = readSsrData();
  return data && Object.entries(expected).every(([name, value]) => data[name] === value)
    ? (data as Data)
    : null;
}

export const readBlogIndexSsr = () => readOf<{ articles?: unknown }>({ type: 'blog-index' });

export const readBlogArticleSsr = (slug: string) =>
  readOf<{ article?: PlatformBlogArticle | null }>({ type: 'blog-article', slug });

export const readComuneSsr = (segment: string, slug: string) =>
  readOf<ComuneDirectoryData>({ type: 'comune', segment, slug });
