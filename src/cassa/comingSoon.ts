/** Marks what the platform does not offer yet. */
export const COMING_SOON_BADGE = 'In arrivo';
