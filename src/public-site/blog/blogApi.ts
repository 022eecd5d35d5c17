import { queryOptions } from '@tanstack/react-query';
import { readAnswer, readList } from '../../core/http/apiClient';
import { errorStatus } from '../../core/http/errors';
import type { PlatformBlogArticle, PlatformBlogArticleSummary } from './platformBlog';

const ARTICLES = '/api/public/platform-blog/articles';

/** Removes articles without a slug, because they can't be opened. */
export const tidyArticles = (articles: PlatformBlogArticleSummary[]) =>
  articles.filter((article) => Boolean(article?.slug));

export const fetchPlatformBlogArticles = async () =>
  tidyArticles(await readList<PlatformBlogArticleSummary>(ARTICLES));

/** Resolves with null if the platform answers without an article. */
export async function fetchPlatformBlogArticle(slug: string): Promise<PlatformBlogArticle | null> {
  const article = await readAnswer<PlatformBlogArticle | null>(`${ARTICLES}/${encodeURIComponent(slug)}`);
  return article && typeof article === 'object' ? article : null;
}

export const blogIndexQuery = queryOptions({
  queryKey: ['platform-blog'],
  queryFn: fetchPlatformBlogArticles,
});

export const blogArticleQuery = (slug: string) =>
  queryOptions({
    queryKey: ['platform-blog', slug],
    queryFn: () => fetchPlatformBlogArticle(slug),
    // Don't retry after a 404: the article doesn't exist.
    retry: (failures, error) => failures === 0 && errorStatus(error) !== 404,
  });
