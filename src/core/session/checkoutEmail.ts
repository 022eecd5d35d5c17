/**
 * Where this tab's guest wants his receipts. His loyalty card is found by it, so that a customer who signs in brings
 * it along, and takes it with him when he leaves.
 */
export const CHECKOUT_EMAIL_KEY = 'checkoutEmail';
