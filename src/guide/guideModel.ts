import { platformUrl } from '../core/page/platformAddresses';
import { escapeHtml } from '../core/text/escapeHtml';
import { isRecord, isText, soundItems } from '../core/text/json';
import type { Restaurant } from '../venue/restaurant';

/** The records of the guide, who they are for, and the links that each venue finds in them. */

type GuideAudience = 'RISTORAZIONE' | 'HOTEL' | 'BALNEAZIONE';

/** Folders or files from the project's root: who changes a screen searches for its folder, and finds the text. */
export type DescribedFeatures = readonly `src/${string}`[];

export interface GuideArticle {
  id: string;
  /** What the app's own articles tell of. */
  describes?: DescribedFeatures;
  title: string;
  subtitle: string;
  /** The kinds of venue that it is written for. Left out, or empty: all of them. */
  categories?: readonly GuideAudience[];
  variant?: 'categories' | 'created';
  contentHtml: string;
}

export interface GuideGroup {
  id: string;
  title: string;
  subtitle: string;
  /** A tint of the group's head. */
  variant?: 'categories' | 'created';
  articleIds: readonly string[];
}

export const WITH_MENU_CATEGORIES: readonly GuideAudience[] = ['RISTORAZIONE', 'BALNEAZIONE'];
export const RESTAURANT_ONLY_CATEGORIES: readonly GuideAudience[] = ['RISTORAZIONE'];

// ── Links that depend on the venue ──────────────────────────────────────────────────────────────────

const withoutScheme = (address: string) => address.replace(/^https?:\/\//, '');

/** Stands where the venue has no address to show yet. */
export const GUIDE_LINK_PLACEHOLDER = `<em>${withoutScheme(platformUrl('/iltuolocale'))}</em>`;

export function publicLinkHtml(address: string): string {
  const escaped = escapeHtml(address);
  return `<a href="https://${escaped}" target="_blank" rel="noopener">${escaped}</a>`;
}

export function fillGuideLinks(html: string, slugLink?: string, siteLink?: string): string {
  if (!html.includes('{{S')) return html;
  // A function, because a "$" in an address would mean something in a replacement text.
  return html
    .replaceAll('{{SITE_LINK}}', () => siteLink ?? GUIDE_LINK_PLACEHOLDER)
    .replaceAll('{{SLUG_LINK}}', () => slugLink ?? GUIDE_LINK_PLACEHOLDER);
}

/** An article's body as this venue reads it. */
export function bodyFor(venue: Restaurant | undefined, html: string): string {
  const slugLink = venue?.slug ? publicLinkHtml(withoutScheme(platformUrl(`/${venue.slug}`))) : undefined;
  const domain = venue?.customDomain?.trim();
  return fillGuideLinks(html, slugLink, domain ? publicLinkHtml(domain) : slugLink);
}

// ── What is shown ───────────────────────────────────────────────────────────────────────────────────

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

/** A venue that has declared nothing is a restaurant. */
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

/** The article with that id, or the one that holds the block with it. */
export const findArticle = (articles: readonly GuideArticle[], anchor: string) =>
  anchor
    ? articles.find(({ id, contentHtml }) => id === anchor || contentHtml.includes(`id="${anchor}"`))
    : undefined;

export const countArticles = (areas: GuideArea[]) =>
  areas.reduce((count, { articles }) => count + articles.length, 0);

const isArticle = (item: unknown): item is GuideArticle =>
  isRecord(item) && [item.id, item.title, item.contentHtml].every(isText);

/** The server adds articles; one that the app brings itself always holds. */
export function mergeGuideArticles(
  local: readonly GuideArticle[],
  answer: readonly GuideArticle[] | null | undefined,
): readonly GuideArticle[] {
  const known = new Set(local.map(({ id }) => id));
  // One damaged record must not take the whole guide away.
  const added = soundItems(answer, isArticle)
    .filter(({ id }) => !known.has(id))
    .map(({ id, title, subtitle, contentHtml }) => ({ id, title, subtitle, contentHtml }));
  return added.length > 0 ? [...local, ...added] : local;
}
