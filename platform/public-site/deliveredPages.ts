import { metaTags, type PageMeta } from '../../src/core/page/pageMeta';
import { PLATFORM_BASE_URL, platformUrl } from '../../src/core/page/platformAddresses';
import { escapeHtml } from '../../src/core/text/escapeHtml';
import { eventsListMeta, publicEventMeta } from '../../src/marketing/events/publicEventMeta';
import { blogArticleMeta } from '../../src/public-site/blog/platformBlog';
import { getPageMeta, ROUTE_META } from '../../src/public-site/seo/routeMeta';
import {
  COMUNE_DIRECTORY_SEGMENTS,
  comuneCopy,
  type ComuneSegment,
} from '../../src/public-site/towns/comuneDirectory';
import type { Platform } from '../kit/platform';
import { events } from '../marketing/eventRecords';
import { restaurants } from '../venue/venues';
import { deliveredBlogData, findArticle } from './blog';
import { townsWith } from './towns';

/** Adds the title, preview and data of an address to its page, for search engines that don't run the app. */

/** The tags of the host page that describe the platform as a whole. */
const GENERAL =
  /<title>.*?<\/title>|<meta\s+(?:name="(?:description|twitter:\w+)"|property="og:(?!locale)\w+").*?>|<link rel="canonical".*?>/gs;

function placeMeta(platform: Platform, path: string, slug: string): PageMeta | undefined {
  const venue = restaurants(platform).find((row) => row.slug === slug && row.searchable === true);
  if (!venue) return undefined;
  const description = (venue.description ?? '')
    .replace(/<[^>]*>|&\w+;|\s+/g, ' ')
    .trim()
    .slice(0, 200);
  const ogImage = venue.logoUrl?.startsWith('/') ? platformUrl(venue.logoUrl) : venue.logoUrl || undefined;
  return { title: `${venue.name} · Orvetta`, description, ogImage, canonicalUrl: platformUrl(path) };
}

function townMeta(platform: Platform, path: string): PageMeta | undefined {
  const [, segment = '', slug] = path.split('/');
  if (!Object.hasOwn(COMUNE_DIRECTORY_SEGMENTS, segment)) return undefined;
  const town = townsWith(platform, segment).find((candidate) => candidate.slug === slug);
  return town && { ...comuneCopy(segment as ComuneSegment, town.nome), canonicalUrl: platformUrl(path) };
}

function metaOf(platform: Platform, path: string): PageMeta | undefined {
  const [, kind, slug = ''] = /^\/(blog|eventi|cliente\/eventi|cliente\/locale)\/([^/]+)$/.exec(path) ?? [];
  // This comes first, because the table also contains some articles, for the site map.
  if (kind === 'blog') {
    const article = findArticle(slug);
    return article && blogArticleMeta(platformUrl(path), article);
  }
  if (Object.hasOwn(ROUTE_META, path)) return getPageMeta(path);
  if (path === '/eventi') return eventsListMeta(1);
  if (kind === 'cliente/locale') return placeMeta(platform, path, slug);
  const event = kind && events(platform).find((row) => row.published && row.slug === slug);
  return event ? publicEventMeta(event) : townMeta(platform, path);
}

function headOf(meta: PageMeta): string {
  const tags = metaTags(meta).map(([identity, value = '']) => {
    const attributes = Object.entries({ ...identity, content: value });
    return `<meta ${attributes.map(([name, text]) => `${name}="${escapeHtml(text)}"`).join(' ')} />`;
  });
  const canonical = `<link rel="canonical" href="${escapeHtml(meta.canonicalUrl ?? '')}" />`;
  const robots = meta.robots && `<meta name="robots" content="${escapeHtml(meta.robots)}" />`;
  return [`<title>${escapeHtml(meta.title)}</title>`, ...tags, canonical, robots].filter(Boolean).join('\n');
}

/** Adds the blog's texts to their page. "<" is escaped, because a closing tag in a text would end the element. */
const dataElement = (data: object) =>
  `<script type="application/json" id="__SSR_DATA__">${JSON.stringify(data).replaceAll('<', '\\u003c')}</script>`;

/** Returns the host page with the title, preview and data of an address, or undefined if it has none of its own. */
export function deliverPage(platform: Platform, hostPage: string, path: string): string | undefined {
  const meta = metaOf(platform, path);
  const data = deliveredBlogData(path);
  if (!meta && !data) return undefined;
  const html = meta ? hostPage.replace(GENERAL, '') : hostPage;
  // The client's metadata contains the public address. Replace it with the one of this demo.
  const head = meta && headOf(meta).replaceAll(PLATFORM_BASE_URL, platform.options.origin);
  const added = [head, data && dataElement(data), '</head>'];
  return html.replace('</head>', () => added.filter(Boolean).join('\n'));
}
