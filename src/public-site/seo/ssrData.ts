import { parseRecord } from '../../core/text/json';
import type { PlatformBlogArticle } from '../blog/platformBlog';
import type { ComuneDirectoryData } from '../towns/comuneDirectory';

/**
 * Server-rendered pages contain their data in an element, so that it doesn't have to be requested. The element stays
 * when the user moves on to other pages, so each page checks that the data is its own.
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
