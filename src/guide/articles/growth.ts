import type { GuideArticle } from '../guideModel';

/** Ranking, forum, events, mail, points, the AI, accounts, stock and expenses. */
export const growthArticles: readonly GuideArticle[] = [];
