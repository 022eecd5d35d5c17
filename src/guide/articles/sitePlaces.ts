import type { GuideArticle } from '../guideModel';

/** The site's pages for booking, contacts, rooms and beach, and the menu's languages. */
export const sitePlaceArticles: readonly GuideArticle[] = [];
