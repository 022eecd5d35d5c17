import type { GuideArticle } from '../guideModel';

/** Reservations, and the theme of the site. */
export const bookingArticles: readonly GuideArticle[] = [];
