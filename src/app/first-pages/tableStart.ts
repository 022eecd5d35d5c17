import { localStore } from '../../core/browserStorage';
import { MENU_LOCALE_KEY } from '../../ordering/deviceKeys';
import { menuLocaleFor } from '../../ordering/menuLocale';
import { courseProgressPath, publicPath } from '../../ordering/publicPaths';
import type { PublicVenueInfo, SmartMenu } from '../../ordering/publicVenueModel';
import type { CourseProgress } from '../../ordering/table/courseProgressModel';
import type { TableLink } from '../../ordering/tableLink';
import { addLink, type HostPage } from './pageFiles';

/** For a table, the host page requests the menu, shows the first dishes, and loads the app after them. */

/** After this, the app sends its own request, and shows an error if that fails. */
const PATIENCE_MS = 10_000;

/** Returns the table in a printed URL, or in the fragment after a reload. Links to a menu are left to the app. */
function linkOfAddress(): TableLink | undefined {
  const [, slug, search] = /\/r\/([\w-]+)\/order\?([^#]*)/.exec(location.href) ?? [];
  const query = new URLSearchParams(search);
  const table = query.get('t');
  const qrToken = query.get('qr');
  return slug && table && qrToken && !query.has('menuId') ? { slug, table, qrToken } : undefined;
}

export async function startTable(platformOrigin: string, files: HostPage['table']): Promise<void> {
  const link = linkOfAddress();
  if (!link) return;

  const get = (path: string) =>
    fetch(platformOrigin + path, { credentials: 'include', signal: AbortSignal.timeout(PATIENCE_MS) })
      .then((response) => (response.ok ? response.json() : undefined))
      .catch(() => undefined);

  // On a slow connection, order matters: first what the dishes need, then what a tap on them needs, then the app.
  const path = (what: string) => publicPath(link.slug, what);
  const menu: Promise<SmartMenu | undefined> = get(path('smart-menu'));
  const info: Promise<PublicVenueInfo | undefined> = get(path('info'));
  const sheets = Promise.all(files.sheets.map((sheet) => addLink('stylesheet', sheet)));
  // If this file fails to load, the guest waits for the app.
  const drawing = import(/* @vite-ignore */ `/${files.firstDishes}`).catch(() => undefined);
  const courses: Promise<CourseProgress | undefined> = get(
    `${courseProgressPath(link)}?qr=${encodeURIComponent(link.qrToken)}`,
  );
  const arrived = Promise.all([menu, info, courses, drawing, sheets]);
  const options = arrived.then(() => get(path('dish-modifiers')));
  window.firstReads = {
    link,
    answers: new Map([
      [path('smart-menu'), menu],
      [path('info'), info],
      [path('dish-modifiers'), options],
      [courseProgressPath(link), courses],
    ]),
    arrived,
  };

  await arrived;
  for (const script of files.scripts) void addLink('modulepreload', script);
  if (!(await sheets).every(Boolean)) return;
  // Guests with another language wait for the app, which requests the translated menu.
  if (menuLocaleFor((await info) ?? {}, localStore.read(MENU_LOCALE_KEY))) return;
  const first: typeof import('./firstDishes') | undefined = await drawing;
  window.firstReads.order = first?.drawFirstDishes(link, {
    menu: await menu,
    info: await info,
    courses: await courses,
    options,
  });
}
