import type { Context } from 'hono';
import { getCookie, setCookie } from 'hono/cookie';
import { refuse } from './refusal';
import { newSecret, sameText } from './secrets';

/** CSRF protection: a write must repeat this cookie in a header. Only pages of this origin can read the cookie. */

const CSRF_HEADER = 'X-CSRF-TOKEN';
const COOKIE = 'XSRF-TOKEN';

/** Not checked, because these requests carry a token of their own, or come from visitors without a session to abuse. */
const EXEMPT = new Set(['/api/auth/refresh', '/api/customer/auth/refresh', '/api/public/consultant/apply']);

export function checkCsrf(context: Context): void {
  const { method, path } = context.req;
  if (method === 'GET' || EXEMPT.has(path)) return;
  const expected = getCookie(context, COOKIE);
  const sent = context.req.header(CSRF_HEADER);
  if (!expected || !sent || !sameText(expected, sent)) refuse(403, 'Il token CSRF manca o non è valido.');
}

export function giveCsrfToken(context: Context): Response {
  const token = getCookie(context, COOKIE) ?? newSecret();
  // The installed app's files come from another site, so its cookie must be sent across sites.
  const isApp = context.req.header('Sec-Fetch-Site') === 'cross-site';
  setCookie(context, COOKIE, token, { path: '/', sameSite: isApp ? 'None' : 'Lax', secure: isApp });
  return context.json({ token, headerName: CSRF_HEADER });
}
