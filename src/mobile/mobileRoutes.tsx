/*
 * Decides what the phone frame shows for an address of the administration. The outlet normalizes
 * the current path, tries the routes of the table in order and renders the first match with the
 * parameters taken from the path. If none matches, the router's own page is shown behind the
 * permission guard. The table holds lazily loaded screens, so the code of a screen is fetched only
 * when its address is opened.
 */
import { Fragment, type ComponentType, type ReactNode } from 'react';
import { useLocation, useOutlet } from 'react-router';
import { AdminPermissionGuard } from '../admin/navigation/AdminPermissionGuard';
import { lazyScreen } from '../ui/lazyScreen';

/** The staff's phone screens. All other addresses of the administration show their web page in the phone frame. */

type Params = Record<string, string>;
/**
 * Undefined means no match. A match without parameters is an empty object, which is truthy, so
 * callers can simply test the result.
 */
type RouteTest = (path: string) => Params | undefined;

interface MobileRoute {
  path: string;
  test: RouteTest;
  render: (params: Params) => ReactNode;
}

/**
 * Compares the text as it is, without regard for case or slashes of its own. The candidate has to
 * be normalized and the route written in lower case without a trailing slash.
 */
export const exactPath =
  (path: string): RouteTest =>
  (candidate) =>
    candidate === path ? {} : undefined;

/** In "/admin/menus/:id", `:id` matches one segment, which is passed to the screen. */
export function pathPattern(pattern: string): RouteTest {
  // Each segment becomes either a named group or escaped literal text. "/admin/menus/:id" gives
  // the expression ^/admin/menus/(?<id>[^/]+)$, so "/admin/menus/7" yields { id: '7' }, while
  // "/admin/menus" and "/admin/menus/7/x" don't match. A parameter's name must be valid as a group
  // name, so no hyphens, and may occur once in a pattern.
  const source = pattern
    .split('/')
    .map((segment) =>
      segment.startsWith(':')
        ? `(?<${segment.slice(1)}>[^/]+)`
        : segment.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'),
    )
    .join('/');
  // Built once for each route and used for many paths. Without the global flag, `exec` keeps no
  // position between calls, so sharing the expression does no harm.
  const expression = new RegExp(`^${source}$`);
  return (path) => {
    const match = expression.exec(path);
    // Copies the groups into a plain object. A pattern without parameters has no groups, and
    // spreading undefined gives an empty object, which still counts as a match.
    return match ? { ...match.groups } : undefined;
  };
}

/** Returns a route whose screen is loaded when it is first opened. */
function screen<Props extends Params>(
  path: string,
  load: () => Promise<{ default: ComponentType<Props> }>,
): MobileRoute {
  // The cast lets screens with different props share one table. It also means that the compiler
  // doesn't compare a path with its screen: the names after the colons must be the names of the
  // screen's props.
  const Screen = lazyScreen(load) as unknown as ComponentType<Params>;
  return {
    path,
    test: path.includes(':') ? pathPattern(path) : exactPath(path),
    // The parameters arrive as props and are always text, so an id is '7' and not 7, and a screen
    // that needs a number has to convert it.
    render: (params) => <Screen {...params} />,
  };
}

/**
 * The first match wins. As the table stands, no address fits two entries, but a fixed path such as
 * "/admin/menus/new" would have to come before "/admin/menus/:id", which would otherwise take
 * "new" as the id. Write paths in lower case and without a trailing slash, or they can't match a
 * normalized address; only parameter names may have capitals. Several addresses may load the same
 * module, as the categories and the forum do.
 */
export const MOBILE_ROUTES: readonly MobileRoute[] = [
  // Admin and guide
  screen('/admin', () => import('./admin/MobileAdminHome')),
  screen('/admin/app', () => import('./admin/MobileAppDownloadScreen')),
  screen('/admin/guide', () => import('./guide/MobileGuideScreen')),

  // Venue: account, profile and settings
  screen('/admin/account', () => import('./venue/MobileAccountScreen')),
  screen('/admin/profile', () => import('./venue/MobileProfileScreen')),
  screen('/admin/settings', () => import('./venue/MobileSettingsScreen')),
  screen('/admin/table-pin', () => import('./venue/MobileTablePinScreen')),

  // Venue: team
  screen('/admin/team', () => import('./venue/MobileTeamRoute')),
  screen('/admin/hotel/team', () => import('./hotel/MobileHotelTeamScreen')),

  // Menu
  screen('/admin/categories', () => import('./menu/MobileCategoriesScreen')),
  screen('/admin/sub-categories', () => import('./menu/MobileCategoriesScreen')),
  screen('/admin/dishes', () => import('./menu/MobileDishesScreen')),
  screen('/admin/menus', () => import('./menu/MobileMenusScreen')),
  screen('/admin/menus/:id', () => import('./menu/MobileMenuDetailScreen')),
  screen('/admin/ai-builder', () => import('./menu/MobileAiBuilderScreen')),
  screen('/admin/menu-migration', () => import('./menu/MobileMenuMigrationScreen')),
  screen('/admin/site/languages', () => import('./menu/MobileSiteLanguagesScreen')),

  // Service
  screen('/admin/sale', () => import('./service/MobileSalaScreen')),
  screen('/admin/orders', () => import('./service/MobileKitchenScreen')),
  screen('/admin/takeaway/menu', () => import('./service/MobileTakeawayMenuScreen')),
  screen('/admin/takeaway/orders', () => import('./service/MobileTakeawayOrdersScreen')),
  screen('/admin/takeaway/settings', () => import('./service/MobileTakeawaySettingsScreen')),

  // Cassa
  screen('/admin/cassa', () => import('./cassa/MobileCassaScreen')),
  screen('/admin/cassa/setup', () => import('./cassa/MobileCassaSetupRoute')),

  // Site
  screen('/admin/site/home', () => import('./site/MobileSiteHomeScreen')),
  screen('/admin/site/about', () => import('./site/MobileSiteAboutScreen')),
  screen('/admin/site/menu', () => import('./site/MobileSiteMenuScreen')),
  screen('/admin/site/contacts', () => import('./site/MobileSiteContactsScreen')),
  screen('/admin/site/rooms', () => import('./site/MobileSiteRoomsScreen')),
  screen('/admin/site/beach', () => import('./site/MobileSiteBeachScreen')),
  screen('/admin/site/takeaway', () => import('./site/MobileSiteTakeawayScreen')),
  screen('/admin/site/seo', () => import('./site/MobileSiteSeoScreen')),
  screen('/admin/site/ai-builder', () => import('./site/MobileSiteAiWizardScreen')),
  screen('/admin/site/theme', () => import('./site/MobileSiteThemeScreen')),

  // Hotel
  screen('/admin/hotel/rooms', () => import('./hotel/MobileHotelRoomsScreen')),
  screen('/admin/hotel/stays', () => import('./hotel/MobileHotelStaysScreen')),
  screen('/admin/hotel/housekeeping', () => import('./hotel/MobileHousekeepingScreen')),
  screen('/admin/hotel/charges', () => import('./hotel/MobileHotelChargesScreen')),
  screen('/admin/hotel/reviews', () => import('./hotel/MobileHotelReviewsScreen')),
  screen('/admin/hotel/fiscal', () => import('./hotel/MobileHotelFiscalScreen')),
  screen('/admin/hotel/settings', () => import('./hotel/MobileHotelSettingsScreen')),

  // Beach
  screen('/admin/beach/umbrellas', () => import('./beach/MobileBeachUmbrellasScreen')),
  screen('/admin/beach/reservations', () => import('./beach/MobileBeachReservationsScreen')),
  screen('/admin/beach/orders', () => import('./beach/MobileBeachOrdersScreen')),
  screen('/admin/beach/menu', () => import('./beach/MobileBeachMenuScreen')),
  screen('/admin/beach/config', () => import('./beach/MobileBeachBookingConfigScreen')),

  // Backoffice
  screen('/admin/inventory', () => import('./backoffice/MobileWarehouseScreen')),
  screen('/admin/recipes', () => import('./backoffice/MobileRecipesScreen')),
  screen('/admin/statistics', () => import('./backoffice/MobileStatisticsRoute')),
  screen('/admin/expenses', () => import('./backoffice/MobileExpensesScreen')),
  screen('/admin/csv-documents', () => import('./backoffice/MobileCsvDocumentsScreen')),

  // Reservations
  screen('/admin/reservations', () => import('./reservations/MobileReservationsScreen')),
  screen('/admin/site/reservations', () => import('./reservations/MobileSiteReservationsScreen')),

  // Marketing
  screen('/admin/loyalty', () => import('./marketing/MobileLoyaltyScreen')),
  screen('/admin/review-requests', () => import('./marketing/MobileReviewRequestsScreen')),
  screen('/admin/events', () => import('./marketing/MobileEventsScreen')),
  screen('/admin/crm', () => import('./marketing/MobileCrmScreen')),
  screen('/admin/social', () => import('./marketing/MobileSocialScreen')),

  // Print studio
  screen('/admin/print-studio', () => import('./print/MobilePrintStudioListScreen')),
  screen('/admin/print-studio/:id', () => import('./print/MobilePrintStudioProjectScreen')),
  screen('/admin/print-studio/:id/editor', () => import('./print/MobilePrintStudioEditorScreen')),

  // Community
  screen('/admin/rank', () => import('./community/MobileRankScreen')),
  screen('/admin/forum', () => import('./community/MobileForumScreen')),
  screen('/admin/forum/c/:categorySlug', () => import('./community/MobileForumScreen')),
  screen('/admin/forum/c/:categorySlug/t/:threadId', () => import('./community/MobileForumScreen')),
];

/**
 * "/admin/Sale//" becomes "/admin/sale", and a path made only of slashes becomes "/" and not an
 * empty text. The whole path is put in lower case, including the parts that become parameters, so
 * a screen never sees their original capitals.
 */
export const normalizeMobilePath = (path: string) => (path.replace(/\/+$/, '') || '/').toLowerCase();

export function MobileRouteOutlet() {
  // Read before the loop because a hook must run on each render, even if a phone screen is
  // returned and this page isn't used.
  const webPage = useOutlet();
  const path = normalizeMobilePath(useLocation().pathname);
  for (const { test, render } of MOBILE_ROUTES) {
    const params = test(path);
    // The key makes each address a new screen with fresh state: going from "/admin/menus/3" to
    // "/admin/menus/4" mounts again and doesn't keep what was typed for menu 3. A change in the
    // query string alone, or in capitals and trailing slashes, leaves the key the same and the
    // screen mounted.
    if (params) return <Fragment key={path}>{render(params)}</Fragment>;
  }
  // The phone's own screens check the member's permissions themselves.
  return <AdminPermissionGuard>{webPage}</AdminPermissionGuard>;
}
