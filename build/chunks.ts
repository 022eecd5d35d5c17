import type { Rolldown } from 'vite';
import { countScreens, isImportedBy, isReachedPast, modules } from './moduleGraph.ts';

/**
 * Which modules come in one file. Left to itself the bundler makes a file of every module that two screens share, and
 * a phone fetches only six at a time.
 *
 * - A table's page comes in four files, and is complete after 1.7 s instead of 2.4 s on a slow phone: `app` with the
 *   blocks that nearly every screen uses (and the little that a booking shares with it), the `rules` that the staff's
 *   screens use too, what all guests order with, and what only a table has.
 * - The marketplace, on which most others arrive, comes in 10 scripts: the routes, the customers' frame (`portal`) with
 *   what a booking needs too, the `blocks` it shares with other pages, and its own.
 * - The pages that present the platform fetch 19 scripts instead of 30: their frame, and what they consist of.
 * - The staff's dashboard fetches 28 scripts instead of 81, which saves about a tenth of the processor's work, and on a
 *   phone 20 instead of 63. What the sign-in needs is in `session`, what both frames and their screens do in `staff`,
 *   the rest of each in `desk` and `phone`. What other people's pages use too is in `common`, so that these load no
 *   staff code.
 */

const APP = modules('main');
const TABLE_PAGE = modules('ordering/table/PublicOrderPage');
const UMBRELLA_PAGE = modules('ordering/umbrella/PublicBeachOrderPage');
const ROUTES = modules('app/routes');
/** The frame around all customers' pages, and two small things on several of them. */
const PORTAL_MODULES = [
  'app/CustomerLayout',
  'customer/frame/CorniceCliente',
  'venue/privacy/InformativaPrivacyLink',
  'ui/fields/Form',
];
const PORTAL = modules(...PORTAL_MODULES);
const MARKETPLACE = modules(...PORTAL_MODULES, 'customer/search/SearchPage');
const CUSTOMERS = /\/src\/(app|customer|styles\/customer)\//;
const STAFF_ROUTES = modules('app/staffRoutes');
const SIGN_IN = modules('app/StaffLayout');
/** Every screen of a signed-in member stands in these, and in one of the two frames. */
const STAFF = modules('app/StaffScreens', 'venue/account/StaffGates');
const DESK_FRAME = modules('admin/frame/Layout');
const DESK_SCREENS = /\/src\/app\/adminPages\.ts$/;
const PHONE_FRAME = modules('mobile/shell/MobileShell');
const PHONE_SCREENS = modules('mobile/mobileRoutes');
/** What this many of a frame's screens need comes with the frame. With 14 they would all fetch the menu's rules. */
const MANY = 15;
/** The frame around the pages that present the platform, and what most of these consist of. */
const PUBLIC_FRAME = modules('public-site/frame/OvtMarketingShell');
const PUBLIC_BLOCKS = modules('public-site/blocks/seoBlocks');
/** The titles of the legal pages, the searches and the blog, which show none of the others' blocks. */
const PUBLIC_TITLES = /\/public-site\/(seo\/(routeMetaEntry|sitePagesMeta)|blog\/platformBlog)\.ts$/;
const COOKIE_PANEL = modules('venue/privacy/CookiePanel');
const BOOKING_PAGE = modules('reservations/booking/BookingRoute');
const BLOCKS = /\/node_modules\/|\/src\/(core|ui|styles\/ui)\//;
/** The app imports their library's index. Only other pages use them. */
const OTHERS = /\/(useQueries|queriesObserver|useInfiniteQuery|infiniteQueryObserver|hydration)\.js$/;
const ORDERING = /\/src\/(styles\/ordering|ordering\/[^/]+)\//;

function staffChunkOf(id: string, graph: Rolldown.ChunkingContext): string | null {
  const signsIn = isImportedBy(SIGN_IN, id, graph);
  const onAll = isImportedBy(STAFF, id, graph);
  const desk = isImportedBy(DESK_FRAME, id, graph) ? MANY : countScreens(DESK_SCREENS, id, graph);
  const phone = isImportedBy(PHONE_FRAME, id, graph) ? MANY : countScreens(PHONE_SCREENS, id, graph);
  if (!signsIn && !onAll && desk < MANY && phone < MANY) return null;
  if (isReachedPast(STAFF_ROUTES, APP, id, graph)) {
    if (id.endsWith('.css')) return 'common-sheet';
    return isImportedBy(UMBRELLA_PAGE, id, graph) ? 'fields' : 'common';
  }
  if (signsIn) return 'session';
  if (onAll || (desk > 0 && phone > 0)) return 'staff';
  return desk > 0 ? 'desk' : 'phone';
}

function publicChunkOf(id: string, graph: Rolldown.ChunkingContext): string | null {
  const inFrame = isImportedBy(PUBLIC_FRAME, id, graph);
  if (!inFrame && !isImportedBy(PUBLIC_BLOCKS, id, graph)) return null;
  // Every guest is asked about cookies.
  if (isImportedBy(COOKIE_PANEL, id, graph)) return 'cookies';
  if (!id.includes('/public-site/')) return 'frames';
  return inFrame || PUBLIC_TITLES.test(id) ? 'public' : 'landing';
}

function chunkOf(id: string, graph: Rolldown.ChunkingContext): string | null {
  if (OTHERS.test(id)) return null;
  if (isImportedBy(APP, id, graph)) return 'app';
  if (isImportedBy(TABLE_PAGE, id, graph)) {
    if (BLOCKS.test(id) || isImportedBy(BOOKING_PAGE, id, graph)) return 'app';
    if (!ORDERING.test(id)) return 'rules';
    return isImportedBy(UMBRELLA_PAGE, id, graph) ? 'ordering' : 'table';
  }
  if (isImportedBy(ROUTES, id, graph)) return 'routes';
  if (!isImportedBy(MARKETPLACE, id, graph)) return publicChunkOf(id, graph) ?? staffChunkOf(id, graph);
  // An umbrella needs one of the blocks, and would fetch them all.
  if (isImportedBy(UMBRELLA_PAGE, id, graph)) return 'fields';
  if (isImportedBy(PORTAL, id, graph) || isImportedBy(BOOKING_PAGE, id, graph)) return 'portal';
  return CUSTOMERS.test(id) ? 'marketplace' : 'blocks';
}

/**
 * The start fetches the app with the bundler's own helpers, so they can't travel in it. The sheets that a table
 * needs besides its own are too small for a request each.
 */
const isStart = (id: string, graph: Rolldown.ChunkingContext) =>
  /^\0|\/src\/start\.ts$|\/styles\/menu\/allergens\.css$/.test(id) ||
  (id.endsWith('.css') && isImportedBy(APP, id, graph));

/** A group takes along whatever its modules import, so the lower ones choose first. */
const CHUNKS = [
  'app',
  'rules',
  'ordering',
  'table',
  'routes',
  'fields',
  'portal',
  'blocks',
  'marketplace',
  'cookies',
  'frames',
  'public',
  'landing',
  'common-sheet',
  'common',
  'session',
  'staff',
  'desk',
  'phone',
];

/** The marketplace's greeting is drawn when its sheets are there: they come as one. */
const isGreetingSheet = (id: string, graph: Rolldown.ChunkingContext) =>
  id.endsWith('.css') && !isImportedBy(TABLE_PAGE, id, graph) && isImportedBy(MARKETPLACE, id, graph);

export const codeSplitting: Rolldown.CodeSplittingOptions = {
  groups: [
    {
      name: (id, graph) => (isStart(id, graph) ? 'start' : null),
      debugName: 'start',
      priority: CHUNKS.length + 2,
    },
    {
      name: (id, graph) => (isGreetingSheet(id, graph) ? 'greeting' : null),
      debugName: 'greeting',
      priority: CHUNKS.length + 1,
    },
    ...CHUNKS.map((chunk, rank): Rolldown.CodeSplittingGroup => ({
      name: (id, graph) => (chunkOf(id, graph) === chunk ? chunk : null),
      debugName: chunk,
      priority: CHUNKS.length - rank,
    })),
  ],
};
