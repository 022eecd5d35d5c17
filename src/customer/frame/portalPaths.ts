/** The pages where customers get into their account, or delete it. */
export const ENTRY_PATHS = [
  '/cliente/accedi',
  '/cliente/registrati',
  '/cliente/password-dimenticata',
  '/cliente/reset-password',
  '/cliente/verifica-email',
  '/cliente/cancella-account',
];

/** Returns true if the path is one of the pages, with or without a slash at the end. */
export const isAtPage = (path: string, ...paths: string[]) => paths.includes(path.replace(/\/$/, ''));

/** True while something is being booked or ordered. Customers who sign in on the way come back to it. */
export const isBuyingPath = (path: string) => /^\/cliente\/(prenota|asporto)\//.test(path);

/** Takeaway has a page layout of its own, with the cart in place of the tab bar. */
export const isTakeawayPath = (path: string) => path.startsWith('/cliente/asporto/');
