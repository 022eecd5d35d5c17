import type { GuideArticle } from '../guideModel';

/** Options of the dishes, VAT, menus, reviews, recipes, import. */
export const menuArticles: readonly GuideArticle[] = [];
