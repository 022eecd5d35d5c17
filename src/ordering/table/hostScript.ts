import { courseProgressPath, publicPath } from '../publicPaths';
import type { PublicVenueInfo, SmartMenu } from '../publicVenueModel';
import type { TableLink } from '../tableLink';
import { drawFirstDishes } from './firstDishes';

/** What the host page does at a table while the app is on its way. `build/firstPages.ts` writes it there. */

/** After this the app asks by itself, and says so if it fails. */
const PATIENCE_MS = 10_000;

/** Settles when the file has come or has failed to. */
type AddLink = (rel: 'stylesheet' | 'modulepreload', file: string) => Promise<unknown>;

/** The table in a printed address, or in the fragment after a reload. A chosen menu is left to the app. */
function linkOfAddress(): TableLink | undefined {
  const [, slug, search] = /\/r\/([\w-]+)\/order\?([^#]*)/.exec(location.href) ?? [];
  const query = new URLSearchParams(search);
  const table = query.get('t');
  const qrToken = query.get('qr');
  return slug && table && qrToken && !query.has('menuId') ? { slug, table, qrToken } : undefined;
}

export async function start(
  platformOrigin: string,
  files: { sheets: string[]; scripts: string[] },
  addLink: AddLink,
): Promise<void> {
  const link = linkOfAddress();
  if (!link) return;
  const answers = new Map<string, Promise<unknown>>();
  window.firstReads = { link, answers };

  function ask<Answer>(path: string, query = '', turn: Promise<unknown> = Promise.resolve()) {
    const url = platformOrigin + path + query;
    const answer: Promise<Answer | undefined> = turn
      .then(() => fetch(url, { credentials: 'include', signal: AbortSignal.timeout(PATIENCE_MS) }))
      .then((response) => (response.ok ? response.json() : undefined))
      .catch(() => undefined);
    answers.set(path, answer);
    return answer;
  }

  // A phone fetches six files at a time: first what the first dishes need, then what their buttons need.
  const menu = ask<SmartMenu>(publicPath(link.slug, 'smart-menu'));
  const venue = ask<PublicVenueInfo>(publicPath(link.slug, 'info'));
  const styled = Promise.all(files.sheets.map((sheet) => addLink('stylesheet', sheet)));
  void ask(publicPath(link.slug, 'dish-modifiers'), '', styled);
  void ask(courseProgressPath(link), `?qr=${encodeURIComponent(link.qrToken)}`, styled);
  await styled;
  for (const script of files.scripts) void addLink('modulepreload', script);
  drawFirstDishes(link.table, await menu, await venue);
}
