/** Under this key stands a mark that changes with every sign-in and sign-out, and not with a renewal. */
export const sessionMarkKey = (session: 'staff' | 'customer') => `brisko.${session}.session`;
