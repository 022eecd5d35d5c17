/** Returns the key of a mark that changes with every sign-in and sign-out, but not when the tokens are renewed. */
export const sessionMarkKey = (session: 'staff' | 'customer') => `brisko.${session}.session`;
