import type { GuideArticle } from '../guideModel';

/** The venue's settings. */
export const settingsArticles: readonly GuideArticle[] = [];
