import type { GuideArticle } from '../guideModel';

/** Dividing the bill, the guided set-up of payments, paying at the table, all you can eat, the kiosk. */
export const paymentModeArticles: readonly GuideArticle[] = [];
