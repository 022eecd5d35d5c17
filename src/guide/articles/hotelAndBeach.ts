import type { GuideArticle } from '../guideModel';

/** Rooms, stays, cleaning and tax; umbrellas and their bookings. */
export const hotelAndBeachArticles: readonly GuideArticle[] = [];
