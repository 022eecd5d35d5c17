import { localStore } from '../../core/browserStorage';
import { MENU_LOCALE_KEY } from '../../ordering/deviceKeys';
import { menuLocaleFor } from '../../ordering/menuLocale';
import { courseProgressPath, publicPath } from '../../ordering/publicPaths';
import type { PublicVenueInfo, SmartMenu } from '../../ordering/publicVenueModel';
import type { CourseProgress } from '../../ordering/table/courseProgressModel';
import type { TableLink } from '../../ordering/tableLink';
import { addLink, type HostPage } from './pageFiles';

/** At a table the host page asks for the menu, shows the first dishes, and fetches the app after them. */

/** After this the app asks by itself, and says so if it fails. */
const PATIENCE_MS = 10_000;

/** The table in a printed address, or in the fragment after a reload. A chosen menu is left to the app. */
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

  // The line is narrow: first what the dishes need, then what a tap on them needs, and the app's code after them.
  const path = (what: string) => publicPath(link.slug, what);
  const menu: Promise<SmartMenu | undefined> = get(path('smart-menu'));
  const info: Promise<PublicVenueInfo | undefined> = get(path('info'));
  const sheets = Promise.all(files.sheets.map((sheet) => addLink('stylesheet', sheet)));
  // Without the file the guest waits for the app.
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
  // Who reads another language waits for the page, which asks for the menu once more.
  if (menuLocaleFor((await info) ?? {}, localStore.read(MENU_LOCALE_KEY))) return;
  const first: typeof import('./firstDishes') | undefined = await drawing;
  window.firstReads.order = first?.drawFirstDishes(link, {
    menu: await menu,
    info: await info,
    courses: await courses,
    options,
  });
}
