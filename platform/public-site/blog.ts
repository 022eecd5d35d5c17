/*
 * Builds the blog once, when the module loads: each entry of ARTICLES gets its title and excerpt
 * from the metadata with the same slug, its text becomes HTML and its position sets its date. The
 * routes and the data embedded in a page read the same lists, so they show the same articles.
 */
import type { PlatformBlogArticle } from '../../src/public-site/blog/platformBlog';
import { BLOG_PAGES } from '../../src/public-site/seo/blogPagesMeta';
import { HOTEL_GUIDE_ARTICLES } from '../../src/public-site/seo/hotelGuideArticles';
import { refuse } from '../kit/refusal';
import { anyone, type Server } from '../kit/server';
import { ARTICLES } from './demo/articles';

/** The platform's own blog. It is edited elsewhere, so there are only published articles here. */

const HEADS = new Map([
  ...BLOG_PAGES.map(([path, { title, description }]): [string, string[]] => [
    path.replace('/blog/', ''),
    [title.split(' | ')[0] ?? title, description],
  ]),
  ...HOTEL_GUIDE_ARTICLES.map(({ slug, metaTitle, metaDescription }): [string, string[]] => [
    slug,
    [metaTitle, metaDescription],
  ]),
]);

/**
 * Turns each line into one element, then wraps neighbouring items in one list: "- a" and "- b" on
 * consecutive lines share a single ul.
 */
function toMarkup(text: string): string {
  return text
    .split('\n')
    .map((line) => {
      if (line.startsWith('## ')) return `<h2>${line.slice(3)}</h2>`;
      return line.startsWith('- ') ? `<li>${line.slice(2)}</li>` : `<p>${line}</p>`;
    })
    .join('\n')
    .replace(/(?:<li>.*<\/li>\n?)+/g, (items) => `<ul>${items}</ul>\n`);
}

/** The date of the latest article. The others follow at intervals of nine days. */
const LATEST = Date.UTC(2026, 11, 14, 8);
const EVERY = 9 * 24 * 3_600_000;

/**
 * The order of ARTICLES sets the dates: index 2 is 18 days before LATEST, on 26 November. Without
 * metadata, the slug serves as title.
 */
const articles: PlatformBlogArticle[] = ARTICLES.map(({ slug, section, text }, index) => {
  const [title = slug, excerpt = ''] = HEADS.get(slug) ?? [];
  return {
    slug,
    title,
    excerpt,
    content: toMarkup(text),
    articleSection: section,
    tags: section.toLowerCase(),
    publishedAt: new Date(LATEST - index * EVERY).toISOString(),
    reviewedAt: null,
  };
});

const summaries = articles.map(({ slug, title, excerpt, publishedAt }) => ({
  slug,
  title,
  excerpt,
  publishedAt,
}));

export const findArticle = (slug: string | undefined) => articles.find((article) => article.slug === slug);

/** Returns the blog's data, which is delivered with the page, so that search engines needn't wait for a request. */
export function deliveredBlogData(path: string): object | undefined {
  // "/blog" matches without a slug, which stands for the index. A path outside the blog takes the
  // fallback, whose null keeps it from passing for the index.
  const [, slug] = /^\/blog(?:\/([^/]+))?$/.exec(path) ?? [path, null];
  if (slug === undefined) return { type: 'blog-index', articles: summaries };
  const article = slug ? findArticle(slug) : undefined;
  return article && { type: 'blog-article', slug, article };
}

export function blogRoutes(server: Server): void {
  server.get('/api/public/platform-blog/articles', anyone, () => summaries);
  server.get(
    '/api/public/platform-blog/articles/:slug',
    anyone,
    ({ params }) => findArticle(params.slug) ?? refuse(404, 'Questo articolo non esiste.'),
  );
}
