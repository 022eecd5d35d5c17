const PLATFORM_PERCENT = 0.5;
const STRIPE_PERCENT = 1.5;
/** Stripe takes it for each payment. */
const FIXED_PART = '€0,25';

const percent = (share: number) => `${share.toLocaleString('it-IT')}%`;

/** What a card payment online costs the venue, as the statistics and the public pages say it. */
export const PLATFORM_FEE = percent(PLATFORM_PERCENT);
export const STRIPE_FEE = `${percent(STRIPE_PERCENT)} + ${FIXED_PART}`;
export const WHOLE_FEE = `${percent(PLATFORM_PERCENT + STRIPE_PERCENT)} + ${FIXED_PART}`;
