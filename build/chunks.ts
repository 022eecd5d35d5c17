import type { Rolldown } from 'vite';
import { countScreens, isImportedBy, isUsedOutside, modules } from './moduleGraph.ts';

/**
 * Left to itself the bundler makes a file of every module that two screens share, and a phone fetches only six at a time.
 * Put together by who needs them, a table's page is complete after 1.7 s on a slow phone instead of 2.4 s, and the
 * staff's dashboard comes in 26 scripts instead of 82. With fewer groups the booking page weighs more than 230 KB.
 *
 * | file | holds | is fetched by |
 * | --- | --- | --- |
 * | app | the start, and the blocks that nearly every screen uses | everybody |
 * | routes | the table of all other addresses | everybody but a table's guests |
 * | rules | rules of menu, orders and bills that the staff's screens use too | a table's guests, staff |
 * | ordering | what guests order with | guests at a table or an umbrella |
 * | table | what only a table has | a table's guests |
 * | portal | the customers' frame, and what a booking needs too | customers, who books |
 * | marketplace | its search and its places | customers |
 * | blocks | blocks that the marketplace shares with other pages | customers, public pages |
 * | fields | blocks that an umbrella or a booking shares with the staff | who books or orders there, staff |
 * | session | the sign-in | staff |
 * | staff | both frames, and what many of their screens need | staff |
 * | common, common-sheet | what the staff's pages share with other people's, so that these load no staff code | both |
 */

const APP = modules('main');
const TABLE_PAGE = modules('ordering/table/PublicOrderPage');
const UMBRELLA_PAGE = modules('ordering/umbrella/PublicBeachOrderPage');
const ROUTES = modules('app/routes');
/** The frame around all customers' pages. */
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
/** The app imports their library's index. Only other pages use them. */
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
  'common-sheet',
  'common',
  'session',
  'staff',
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
