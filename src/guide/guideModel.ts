import { platformUrl } from '../core/page/platformAddresses';
import { escapeHtml } from '../core/text/escapeHtml';
import { isRecord, isText, soundItems } from '../core/text/json';
import type { Restaurant } from '../venue/restaurant';

/** The guide's articles and groups, the venues that they are for, and the links that differ from venue to venue. */

type GuideAudience = 'RISTORAZIONE' | 'HOTEL' | 'BALNEAZIONE';

/** Paths of the described features. If you change a screen, search for its folder to find the texts to update. */
export type DescribedFeatures = readonly `src/${string}`[];

export interface GuideArticle {
  id: string;
  /** Missing for articles from the server. */
  describes?: DescribedFeatures;
  title: string;
  subtitle: string;
  /** The kinds of venue that the article is for. If it is missing or empty, the article is for all of them. */
  categories?: readonly GuideAudience[];
  variant?: 'categories' | 'created';
  contentHtml: string;
}

export interface GuideGroup {
  id: string;
  title: string;
  subtitle: string;
  /** The colour of the group's header. */
  variant?: 'categories' | 'created';
  articleIds: readonly string[];
}

export const WITH_MENU_CATEGORIES: readonly GuideAudience[] = ['RISTORAZIONE', 'BALNEAZIONE'];
export const RESTAURANT_ONLY_CATEGORIES: readonly GuideAudience[] = ['RISTORAZIONE'];

// ── Venue links ─────────────────────────────────────────────────────────────────────────────────────

const withoutScheme = (address: string) => address.replace(/^https?:\/\//, '');

/** Shown if the venue has no address yet. */
export const GUIDE_LINK_PLACEHOLDER = `<em>${withoutScheme(platformUrl('/iltuolocale'))}</em>`;

export function publicLinkHtml(address: string): string {
  const escaped = escapeHtml(address);
  return `<a href="https://${escaped}" target="_blank" rel="noopener">${escaped}</a>`;
}

export function fillGuideLinks(html: string, slugLink?: string, siteLink?: string): string {
  if (!html.includes('{{S')) return html;
  // Use functions, because "$" has a special meaning in a replacement string.
  return html
    .replaceAll('{{SITE_LINK}}', () => siteLink ?? GUIDE_LINK_PLACEHOLDER)
    .replaceAll('{{SLUG_LINK}}', () => slugLink ?? GUIDE_LINK_PLACEHOLDER);
}

/** Returns the article's HTML with the links of this venue. */
export function bodyFor(venue: Restaurant | undefined, html: string): string {
  const slugLink = venue?.slug ? publicLinkHtml(withoutScheme(platformUrl(`/${venue.slug}`))) : undefined;
  const domain = venue?.customDomain?.trim();
  return fillGuideLinks(html, slugLink, domain ? publicLinkHtml(domain) : slugLink);
}

// ── Selection ───────────────────────────────────────────────────────────────────────────────────────

export interface GuideArea {
  group: GuideGroup;
  articles: GuideArticle[];
}

export function guideAreas(groups: readonly GuideGroup[], articles: readonly GuideArticle[]): GuideArea[] {
  const byId = new Map(articles.map((article) => [article.id, article]));
  return groups.map((group) => ({
    group,
    articles: group.articleIds.flatMap((id) => byId.get(id) ?? []),
  }));
}

/** True if the article is for this venue. A venue that hasn't declared its categories counts as a restaurant. */
export function articleMatchesCategories(
  { categories }: Pick<GuideArticle, 'categories'>,
  declared: readonly string[],
): boolean {
  if (!Array.isArray(categories) || categories.length === 0) return true;
  const own = declared.length > 0 ? declared : ['RISTORAZIONE'];
  return categories.some((category) => own.includes(category));
}

export const areasFor = (areas: GuideArea[], declared: readonly string[]) =>
  areas
    .map(({ group, articles }) => ({
      group,
      articles: articles.filter((article) => articleMatchesCategories(article, declared)),
    }))
    .filter(({ articles }) => articles.length > 0);

/** Returns the article with this ID, or the one that contains a block with this ID. */
export const findArticle = (articles: readonly GuideArticle[], anchor: string) =>
  anchor
    ? articles.find(({ id, contentHtml }) => id === anchor || contentHtml.includes(`id="${anchor}"`))
    : undefined;

export const countArticles = (areas: GuideArea[]) =>
  areas.reduce((count, { articles }) => count + articles.length, 0);

const isArticle = (item: unknown): item is GuideArticle =>
  isRecord(item) && [item.id, item.title, item.contentHtml].every(isText);

/** Adds the server's articles to the app's own, but never replaces one. */
export function mergeGuideArticles(
  local: readonly GuideArticle[],
  answer: readonly GuideArticle[] | null | undefined,
): readonly GuideArticle[] {
  const known = new Set(local.map(({ id }) => id));
  // Skip invalid articles, so that the rest of the guide still works.
  const added = soundItems(answer, isArticle)
    .filter(({ id }) => !known.has(id))
    .map(({ id, title, subtitle, contentHtml }) => ({ id, title, subtitle, contentHtml }));
  return added.length > 0 ? [...local, ...added] : local;
}
