import type { GuideArticle } from '../guideModel';

/** The site's home, about and menu pages. */
export const sitePageArticles: readonly GuideArticle[] = [];
