/**
 * The address to which this tab's guest wants the receipts. It also identifies their loyalty card, so it is set when a
 * customer signs in, and deleted when they sign out.
 */
export const CHECKOUT_EMAIL_KEY = 'checkoutEmail';
