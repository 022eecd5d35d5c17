/** Carries a customer back to where he was when he was asked to sign in. */

const HOME = '/cliente';

/** The path when it stays inside the app, else the customer's home. */
export function ritornoDopoAccesso(path: string | null | undefined): string {
  return path && /^\/(?![/\\])/.test(path) ? path : HOME;
}

export function conRitornoDopoAccesso(page: string, path: string | null | undefined): string {
  const target = ritornoDopoAccesso(path);
  return target === HOME ? page : `${page}?return=${encodeURIComponent(target)}`;
}
