const PLATFORM_PERCENT = 0.5;
const STRIPE_PERCENT = 1.5;
/** Charged by Stripe for each payment. */
const FIXED_PART = '€0,25';

const percent = (share: number) => `${share.toLocaleString('it-IT')}%`;

/** The venue's costs for an online card payment, as shown in the statistics and on the public pages. */
export const PLATFORM_FEE = percent(PLATFORM_PERCENT);
export const STRIPE_FEE = `${percent(STRIPE_PERCENT)} + ${FIXED_PART}`;
export const WHOLE_FEE = `${percent(PLATFORM_PERCENT + STRIPE_PERCENT)} + ${FIXED_PART}`;
