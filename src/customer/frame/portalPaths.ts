/** The pages by which somebody gets into an account, or out of it for good. */
export const ENTRY_PATHS = [
  '/cliente/accedi',
  '/cliente/registrati',
  '/cliente/password-dimenticata',
  '/cliente/reset-password',
  '/cliente/verifica-email',
  '/cliente/cancella-account',
];

/** Whether the path is one of the pages, with or without a slash at its end. */
export const isAtPage = (path: string, ...paths: string[]) => paths.includes(path.replace(/\/$/, ''));

/** Something is being booked or ordered: who signs in on the way comes back to it. */
export const isBuyingPath = (path: string) => /^\/cliente\/(prenota|asporto)\//.test(path);

/** Takeaway brings a page of its own, with its cart where the tab bar would be. */
export const isTakeawayPath = (path: string) => path.startsWith('/cliente/asporto/');
