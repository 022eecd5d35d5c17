import type { GuideArticle } from '../guideModel';

/** Tables and orders. */
export const serviceArticles: readonly GuideArticle[] = [];
