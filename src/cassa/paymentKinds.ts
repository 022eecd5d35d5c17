/** Kept apart from the cash desk's model, because the guests' pages use these, too. */

export const PAYMENT_METHODS = ['STRIPE', 'TABLE', 'CASHIER'] as const;

/** AYCE has a price per person, ROMANA means equal shares, and with NORMAL, all guests pay for their own dishes. */
export const SESSION_MODES = ['AYCE', 'ROMANA', 'NORMAL'] as const;
