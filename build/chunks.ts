import type { Rolldown } from 'vite';
import { countScreens, isImportedBy, isUsedOutside, modules } from './moduleGraph.ts';

/**
 * Groups modules into files by the pages that need them. By default, the bundler creates a file for every module that
 * two screens share, and phones only fetch six files at a time. With these groups, a table's page is complete on a slow
 * phone after 1.7 s instead of 2.4 s, and the staff's dashboard loads 26 scripts instead of 82. Simpler rules would put
 * the booking page above 230 KB.
 *
 * | file | contains | loaded by |
 * | --- | --- | --- |
 * | app | the app itself, and components that nearly every screen uses | everyone |
 * | routes | all other routes | everyone except guests at a table |
 * | rules | rules for menus, orders and bills that staff screens use, too | guests at a table, staff |
 * | ordering | ordering at a table or an umbrella | guests at a table or an umbrella |
 * | table | code that only tables need | guests at a table |
 * | portal | the frame of the customer pages, and code shared with the booking page | customers, guests who book |
 * | marketplace | the marketplace's search and places | customers |
 * | blocks | components that the marketplace shares with other pages | customers, public pages |
 * | fields | components that umbrella or booking pages share with staff pages | guests who book or order there, staff |
 * | session | the sign-in | staff |
 * | staff | both frames, and code that many staff screens need | staff |
 * | common, common-sheet | code and styles shared by staff and other pages, so that these load no staff code | both |
 */

const APP = modules('main');
const TABLE_PAGE = modules('ordering/table/PublicOrderPage');
const UMBRELLA_PAGE = modules('ordering/umbrella/PublicBeachOrderPage');
const ROUTES = modules('app/routes');
/** The frame of all customer pages. */
const PORTAL = modules('app/CustomerLayout', 'customer/frame/CorniceCliente');
const MARKETPLACE = modules(
  'app/CustomerLayout',
  'customer/frame/CorniceCliente',
  'customer/search/SearchPage',
);
const CUSTOMERS = /\/src\/(app|customer|styles\/customer)\//;
const BOOKING_PAGE = modules('reservations/booking/BookingRoute');
const STAFF_ROUTES = modules('app/staffRoutes');
const SIGN_IN = modules('app/StaffLayout');
const STAFF_FRAMES = modules(
  'app/StaffScreens',
  'venue/account/StaffGates',
  'admin/frame/Layout',
  'mobile/shell/MobileShell',
);
const STAFF_SCREENS = /\/src\/(app\/adminPages\.ts|mobile\/mobileRoutes\.tsx)$/;
const MANY_SCREENS = 15;
const BLOCKS = /\/node_modules\/|\/src\/(core|ui|styles\/ui)\//;
/** Modules that the app only imports through their library's index. Only other pages use them. */
const UNUSED_BY_APP = /\/(useQueries|queriesObserver|useInfiniteQuery|infiniteQueryObserver|hydration)\.js$/;
const ORDERING = /\/src\/(styles\/ordering|ordering\/[^/]+)\//;

function staffChunkOf(id: string, graph: Rolldown.ChunkingContext): string | null {
  const signsIn = isImportedBy(SIGN_IN, id, graph);
  const isWanted =
    signsIn ||
    isImportedBy(STAFF_FRAMES, id, graph) ||
    countScreens(STAFF_SCREENS, id, graph) >= MANY_SCREENS;
  if (!isWanted) return null;
  if (!isUsedOutside(STAFF_ROUTES, id, graph)) return signsIn ? 'session' : 'staff';
  if (id.endsWith('.css')) return 'common-sheet';
  const isForGuests = isImportedBy(UMBRELLA_PAGE, id, graph) || isImportedBy(BOOKING_PAGE, id, graph);
  return isForGuests ? 'fields' : 'common';
}

function chunkOf(id: string, graph: Rolldown.ChunkingContext): string | null {
  if (UNUSED_BY_APP.test(id)) return null;
  if (isImportedBy(APP, id, graph)) return 'app';
  if (isImportedBy(TABLE_PAGE, id, graph)) {
    if (BLOCKS.test(id) || isImportedBy(BOOKING_PAGE, id, graph)) return 'app';
    if (!ORDERING.test(id)) return 'rules';
    return isImportedBy(UMBRELLA_PAGE, id, graph) ? 'ordering' : 'table';
  }
  if (isImportedBy(ROUTES, id, graph)) return 'routes';
  if (!isImportedBy(MARKETPLACE, id, graph)) return staffChunkOf(id, graph);
  // The umbrella page needs one of the blocks, and would otherwise load the whole `blocks` file.
  if (isImportedBy(UMBRELLA_PAGE, id, graph)) return 'fields';
  if (isImportedBy(PORTAL, id, graph) || isImportedBy(BOOKING_PAGE, id, graph)) return 'portal';
  return CUSTOMERS.test(id) ? 'marketplace' : 'blocks';
}

/**
 * True for modules of the start file. It contains the bundler's helpers, because they are needed to load the app, and
 * the shared style sheets of a table's page, because they are too small for a request each.
 */
const isStart = (id: string, graph: Rolldown.ChunkingContext) =>
  /^\0|\/src\/start\.ts$|\/styles\/menu\/allergens\.css$/.test(id) ||
  (id.endsWith('.css') && isImportedBy(APP, id, graph));

/** By priority. A group includes everything that its modules import, so the most basic ones come first. */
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
  'common-sheet',
  'common',
  'session',
  'staff',
];

/** The marketplace's greeting only shows once its style sheets are loaded, so they come in one file. */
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
