/** What a card payment online costs the venue, as the statistics and the public pages say it. */
export const PLATFORM_FEE = '0,5%';
export const STRIPE_FEE = '1,5% + €0,25';
