import type { GuideArticle } from '../guideModel';

/** Being found, printed matter, documents, the team. */
export const visibilityArticles: readonly GuideArticle[] = [];
