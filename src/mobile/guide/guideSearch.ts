/*
 * Pairs each article with the group of its area, then filters those pairs by title, subtitle or
 * group title.
 */
import type { GuideArea, GuideArticle, GuideGroup } from '../../guide/guideModel';
import { foldForSearch } from '../../core/text/searchText';

export interface GuideEntry {
  article: GuideArticle;
  group: GuideGroup;
}

export const flattenGuideArticles = (areas: readonly GuideArea[]): GuideEntry[] =>
  areas.flatMap(({ group, articles }) => articles.map((article) => ({ article, group })));

/** Returns nothing for an empty search, so that the areas are shown instead. */
export function searchGuideArticles(entries: readonly GuideEntry[], query: string): GuideEntry[] {
  const sought = foldForSearch(query);
  if (!sought) return [];
  // Query and texts are folded by the same function, so both sides are compared in the same form.
  // Order is kept.
  return entries.filter(({ article, group }) =>
    [article.title, article.subtitle, group.title].some((text) => foldForSearch(text).includes(sought)),
  );
}
