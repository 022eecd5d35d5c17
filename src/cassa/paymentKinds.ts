/** How a bill is paid. Apart from the desk's records, because the guest's page knows these too. */

export const PAYMENT_METHODS = ['STRIPE', 'TABLE', 'CASHIER'] as const;

/** All you can eat is paid by the person, "alla romana" in equal shares, else each pays what is his. */
export const SESSION_MODES = ['AYCE', 'ROMANA', 'NORMAL'] as const;
