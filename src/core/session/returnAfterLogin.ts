/** Leads customers back to where they were when they were asked to sign in. */

const HOME = '/cliente';

/** Returns the path if it stays inside the app, otherwise the customer's home page. */
export function ritornoDopoAccesso(path: string | null | undefined): string {
  return path && /^\/(?![/\\])/.test(path) ? path : HOME;
}

export function conRitornoDopoAccesso(page: string, path: string | null | undefined): string {
  const target = ritornoDopoAccesso(path);
  return target === HOME ? page : `${page}?return=${encodeURIComponent(target)}`;
}
