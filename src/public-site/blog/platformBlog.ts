/*
 * Turns article records into page metadata, schema.org data, readable dates and a sort order,
 * without fetching anything or keeping state. Dates go through `normalizeBlogDate` before they are
 * shown, compared or published, so text that doesn't start with a day becomes empty instead of
 * spreading. `newestFirst` is the exception: it parses the whole value, so that times within a day
 * count. `blogArticleMeta` prepares an article's page and calls `buildBlogPostingJsonLd` for its
 * structured data, while `buildBlogJsonLd` describes the list of articles.
 */
import type { PageMeta } from '../../core/page/pageMeta';
import { DEFAULT_OG_IMAGE_URL, PLATFORM_BASE_URL, platformUrl } from '../../core/page/platformAddresses';

/** The platform's blog: its articles, their dates, and their metadata for search engines. */

export interface PlatformBlogArticleSummary {
  slug: string;
  title: string;
  excerpt?: string | null;
  /** Starts with the day, as YYYY-MM-DD. */
  publishedAt?: string | null;
}

export interface PlatformBlogArticle extends PlatformBlogArticleSummary {
  /**
   * Replaces `title` in the page's title, but not in the structured data's headline.
   */
  seoTitle?: string | null;
  seoDescription?: string | null;
  /** HTML from the platform's editors. */
  content?: string | null;
  /**
   * Counts as the modification date only if its day is later than the publication day.
   */
  reviewedAt?: string | null;
  articleSection?: string | null;
  tags?: string | string[] | null;
}

export const BLOG_DESCRIPTION =
  'Articoli e guide pratiche per ristoratori italiani: menu digitale, ordini dal tavolo con QR code e strategie per aumentare gli ordini.';

/** The same for every article. */
export const READING_TIME = 'Lettura: 5 min';

/**
 * Encodes the slug, so that a slash in it can't start a new path segment: "a/b" gives
 * "/blog/a%2Fb".
 */
export const blogArticlePath = (slug: string) => `/blog/${encodeURIComponent(slug)}`;

/** Returns the day as YYYY-MM-DD, or an empty text if the value doesn't start with one. */
export function normalizeBlogDate(value: unknown): string {
  // Cuts off a time, so "2026-06-16T08:30:00Z" gives "2026-06-16". Null and undefined become an
  // empty text, which fails the test. The test checks the shape alone: "2026-13-45" passes.
  const day = String(value ?? '').slice(0, 10);
  return /^\d{4}-\d{2}-\d{2}$/.test(day) ? day : '';
}

/**
 * Has to use UTC, because `formatBlogDate` builds midnight in UTC. In a zone west of it, local
 * time would show the day before.
 */
const longDate = new Intl.DateTimeFormat('it-IT', { dateStyle: 'long', timeZone: 'UTC' });

/** Returns "16 giugno 2026", in every time zone. "2026-06-31" becomes "1 luglio 2026". */
export function formatBlogDate(value: unknown): string {
  // An empty text splits into one empty part, which `Number` turns into 0, so the year is falsy
  // and the result is empty. `Date.UTC` counts months from 0, hence `month - 1`.
  const [year = 0, month = 0, day = 0] = normalizeBlogDate(value).split('-').map(Number);
  return year ? longDate.format(new Date(Date.UTC(year, month - 1, day))) : '';
}

/**
 * Compares the days as text, which works because YYYY-MM-DD sorts in date order and an empty text
 * sorts before any day. Published "2026-03-10" and reviewed "2026-02-01" give "2026-03-10".
 */
export function blogModifiedDate(publishedAt: unknown, reviewedAt: unknown): string {
  const [published, reviewed] = [normalizeBlogDate(publishedAt), normalizeBlogDate(reviewedAt)];
  return reviewed > published ? reviewed : published;
}

/** Sorts articles newest first. Those without a date come last. */
export function newestFirst<Article extends PlatformBlogArticleSummary>(
  articles: readonly Article[],
): Article[] {
  const instant = ({ publishedAt }: Article) => Date.parse(publishedAt ?? '');
  // `toSorted` leaves the caller's array as it is. Two articles without a date give NaN for the
  // instants, which `|| 0` turns into a tie, so they keep their order.
  return articles.toSorted(
    (a, b) => Number(!a.publishedAt) - Number(!b.publishedAt) || instant(b) - instant(a) || 0,
  );
}

// ── Metadata ────────────────────────────────────────────────────────────────────────────────────────

const SCHEMA = 'https://schema.org';
const PUBLISHER = { '@type': 'Organization', name: 'Orvetta', url: PLATFORM_BASE_URL };

/**
 * Positions start at 1. An article's page adds itself after the two `BLOG_STEPS`, so it gets
 * position 3.
 */
const breadcrumb = (...steps: [name: string, address: string][]) => ({
  '@type': 'BreadcrumbList',
  itemListElement: steps.map(([name, item], index) => ({
    '@type': 'ListItem',
    position: index + 1,
    name,
    item,
  })),
});
const BLOG_STEPS: [string, string][] = [
  ['Home', PLATFORM_BASE_URL],
  ['Blog', platformUrl('/blog')],
];

interface PostingTexts {
  url: string;
  title: string;
  description: string;
  publishedAt: unknown;
}

/**
 * The default section applies to undefined, not to null, so `blogArticleMeta` turns null into
 * undefined before the call.
 */
export function buildBlogPostingJsonLd({
  url,
  title,
  description,
  publishedAt,
  reviewedAt,
  section = 'Ristorazione digitale',
}: PostingTexts & { reviewedAt: unknown; section?: string | null }) {
  return {
    '@context': SCHEMA,
    '@type': 'BlogPosting',
    headline: title,
    description,
    url,
    datePublished: normalizeBlogDate(publishedAt),
    dateModified: blogModifiedDate(publishedAt, reviewedAt),
    author: PUBLISHER,
    publisher: {
      ...PUBLISHER,
      logo: { '@type': 'ImageObject', url: platformUrl('/logo-square.png'), width: 512, height: 512 },
    },
    mainEntityOfPage: { '@type': 'WebPage', '@id': url },
    image: DEFAULT_OG_IMAGE_URL,
    articleSection: section,
    inLanguage: 'it-IT',
    breadcrumb: breadcrumb(...BLOG_STEPS, [title, url]),
  };
}

export const buildBlogJsonLd = (articles: readonly PostingTexts[]) => ({
  '@context': SCHEMA,
  '@type': 'Blog',
  name: 'Blog Orvetta',
  description:
    'Guide pratiche e consigli per i ristoratori italiani che vogliono digitalizzare il loro locale.',
  url: platformUrl('/blog'),
  publisher: PUBLISHER,
  inLanguage: 'it-IT',
  blogPost: articles.map(({ title, description, url, publishedAt }) => ({
    '@type': 'BlogPosting',
    headline: title,
    description,
    url,
    datePublished: normalizeBlogDate(publishedAt),
  })),
  breadcrumb: breadcrumb(...BLOG_STEPS),
});

/**
 * Recognizes titles that already end with the name, in any case: "Menu QR |orvetta" stays as it
 * is, while "Orvetta in sala" gets the suffix.
 */
const NAMED_TITLE = /\|\s*orvetta\s*$/i;

/** Returns the title and metadata of an article's page. */
export function blogArticleMeta(url: string, article: PlatformBlogArticle | null | undefined): PageMeta {
  // Uses `||`, so that an empty SEO field also falls back. Without an article, the title is
  // "Articolo" and there is no structured data.
  const title = article?.seoTitle || article?.title || 'Articolo';
  const description = article?.seoDescription || article?.excerpt || '';
  // An unusable date becomes undefined in the metadata below. The modified time is then left out
  // too, even if the article has a review date.
  const published = normalizeBlogDate(article?.publishedAt);
  return {
    title: NAMED_TITLE.test(title) ? title : `${title} | Orvetta`,
    description,
    canonicalUrl: url,
    ogUrl: url,
    ogType: 'article',
    articlePublishedTime: published || undefined,
    articleModifiedTime: (published && blogModifiedDate(published, article?.reviewedAt)) || undefined,
    jsonLd: article
      ? buildBlogPostingJsonLd({
          url,
          title: article.title,
          description,
          publishedAt: published,
          reviewedAt: article.reviewedAt,
          section: article.articleSection ?? undefined,
        })
      : undefined,
  };
}
