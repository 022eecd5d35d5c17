import type { GuideArticle } from '../guideModel';

/** The cash desk, card payments, receipts and invoices. */
export const paymentArticles: readonly GuideArticle[] = [];
