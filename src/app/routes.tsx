/*
 * Joins the routes of the whole app into one list and renders the one that fits the current
 * address. Pages are given as loaders, so the list itself stays small although it names nearly
 * everything. Some entries have no path and only lay a frame around their children, and others
 * only redirect. `AllPages` hands the list to the router, and the test of the landing pages uses
 * it to find dead links. An address is therefore only known to the app once it is reachable from
 * `routes`.
 */
import type { ReactElement } from 'react';
import { useRoutes, type RouteObject } from 'react-router';
import { APP_HOME_PATH } from '../core/native/homePaths';
import type { ComuneSegment } from '../public-site/towns/comuneDirectory';
import { RouteErrorBoundary } from '../ui/PageBoundary';
import { landingPages, productPages } from './landingPages';
import { PageViewReporter } from './PageViewReporter';
import { page, redirect, screen } from './routeLines';
import { staffRoutes } from './staffRoutes';
import { tableRoute } from './tableRoute';

/** The routes of all pages. Those for staff are in `staffRoutes.tsx`. */

const reloadable = (shown: ReactElement) => <RouteErrorBoundary>{shown}</RouteErrorBoundary>;

/** The venues of one kind in a town. */
const directory = (segment: ComuneSegment) =>
  screen(`/${segment}/:comune`, async () => {
    // One module serves the three kinds. `segment` is fixed when the route is built, while the
    // town stays a parameter: `/hotel/roma` opens the page made for `hotel`, with `comune` set to
    // `roma`. The page is made inside the loader, so its component isn't created anew on each
    // render.
    const { comuneDirectoryPage } = await import('../public-site/towns/ComuneDirectoryPage');
    return { default: comuneDirectoryPage(segment) };
  });

/** Customer pages with a heading of their own, in a frame that only has the tab bar. */
const barOnlyPages: RouteObject[] = [
  screen('/cliente', () => import('../customer/dashboard/CustomerDashboardPage')),
  screen('/cliente/carta/:restaurantId', () => import('../customer/cards/CustomerCardDetailPage')),
  screen('/cliente/accedi', () => import('../customer/entry/CustomerLoginPage')),
  screen('/cliente/registrati', () => import('../customer/entry/CustomerRegisterPage')),
  screen('/cliente/verifica-email', () => import('../customer/entry/CustomerVerifyEmailPage')),
  screen('/cliente/password-dimenticata', () => import('../customer/entry/CustomerForgotPasswordPage')),
  screen('/cliente/reset-password', () => import('../customer/entry/CustomerResetPasswordPage')),
];

/** Customer pages in the full frame. */
const portalPages: RouteObject[] = [
  screen('/cliente/cerca', () => import('../customer/search/SearchPage')),
  screen('/cliente/locale/:slug', () => import('../customer/place/PlaceDetailPage')),
  screen('/cliente/prenotazioni', () => import('../customer/bookings/MyBookingsPage')),
  screen('/cliente/eventi', () => import('../customer/events/EventsPage')),
  screen('/cliente/eventi/:slug', () => import('../customer/events/CustomerEventPage')),
  screen('/cliente/prenota/:slug', () => import('../reservations/booking/BookingRoute')),
  screen('/cliente/asporto/:slug', () => import('../ordering/takeaway/TakeawayRoute')),
  screen('/cliente/account', () => import('../customer/account/AccountPage')),
  screen('/cliente/accesso-google', () => import('../customer/entry/AccessoGooglePage')),
  screen('/cliente/cancella-account', () => import('../customer/account/CustomerDeletionPage')),
];

/**
 * The two frames have no path, so they add nothing to the address, and the children carry full
 * paths. The router prefers a specific path to a wildcard, so the redirect only takes what no page
 * fits: `/cliente/cerca` opens the search, and `/cliente/xyz` is sent there. The target must
 * remain a route of its own, or the redirect would lead to itself.
 */
const customerRoutes: RouteObject[] = [
  { element: page(() => import('../customer/frame/CorniceSoloBarra')), children: barOnlyPages },
  { element: page(() => import('../customer/frame/CorniceCliente')), children: portalPages },
  redirect('/cliente/*', '/cliente/cerca'),
];

/**
 * The router ranks routes by how specific they are, so `*` would come last even if it stood first.
 * Order only decides between equals: `/hotel/ombrellone` fits both `/:slug/ombrellone` and
 * `/hotel/:comune`, and the earlier one wins. Unknown addresses below `/admin`, `/consulente`,
 * `/cliente` and `/superadmin` have wildcards of their own and don't reach the last line.
 * `APP_HOME_PATH` must not be `/`, or the first redirect would lead to itself.
 */
export const routes: RouteObject[] = [
  // Staff
  staffRoutes,

  // Ordering
  tableRoute,
  screen('/r/:slug/kiosk', () => import('../ordering/kiosk/KioskOrderPage')),
  screen('/r/:slug/kiosk/monitor', () => import('../ordering/kiosk/KioskMonitorPage')),
  screen('/:slug/ombrellone', () => import('../ordering/umbrella/PublicBeachOrderPage')),
  screen('/r/:slug/ombrellone', () => import('../ordering/umbrella/PublicBeachOrderPage')),
  screen('/:slug/ordina-asporto', () => import('../ordering/takeaway/PublicTakeawayOrderPage')),
  screen('/r/:slug/ordina-asporto', () => import('../ordering/takeaway/PublicTakeawayOrderPage')),

  // Customer
  redirect('/', APP_HOME_PATH),
  { element: page(() => import('./CustomerLayout')), children: customerRoutes },

  // Reservations
  screen('/prenota/conferma', () => import('../reservations/table/BookingConfirmPage'), reloadable),

  // Marketing
  screen('/loyalty/:restaurantId', () => import('../marketing/loyalty/LoyaltyCardPage'), reloadable),
  screen('/eventi', () => import('../marketing/events/EventsListPage')),
  screen('/eventi/:slug', () => import('../marketing/events/EventDetailPage')),

  // Public site
  ...landingPages,
  ...productPages,
  screen('/cerca-ristoranti', () => import('../customer/public-search/RestaurantSearchPage')),
  screen('/cerca-hotel', () => import('../customer/public-search/HotelSearchPage')),
  screen('/cerca-lidi', () => import('../customer/public-search/BeachSearchPage')),
  ...['roma', 'firenze', 'milano', 'venezia'].map((city) => redirect(`/trova-hotel-${city}`, '/cerca-hotel')),
  directory('ristoranti'),
  directory('hotel'),
  directory('lidi'),
  screen('/blog', () => import('../public-site/blog/BlogIndex')),
  screen('/blog/:slug', () => import('../public-site/blog/BlogPost')),
  screen('/faq', () => import('../public-site/help/FaqPage')),
  screen('/contatti', () => import('../public-site/help/ContattiPage')),
  screen('/mappa-sito', () => import('../public-site/help/SitemapPage')),
  screen('/programma-consulenti', () => import('../community/consultants/ConsultantProgramPage')),
  screen('/segnala', () => import('../community/reports/SegnalaPage')),
  screen('/terms', () => import('../public-site/legal/TermsPage')),
  screen('/privacy', () => import('../public-site/legal/PrivacyPage')),
  screen('/cookie-policy', () => import('../public-site/legal/CookiePage')),
  screen('/regolamento-classifica', () => import('../public-site/legal/RegolamentoClassificaPage')),
  screen('/licenze-open-source', () => import('../public-site/legal/LicenzeOpenSourcePage')),

  // Everything else
  redirect('/superadmin/*', '/cliente/cerca'),
  screen('*', () => import('../ui/page/NotFoundPage')),
];

/**
 * Has to be rendered inside a router, which `useRoutes` requires. The reporter stands beside the
 * page and not in it, so it stays mounted when the route changes.
 */
export default function AllPages() {
  // This name hides the imported `page` function within the component.
  const page = useRoutes(routes);
  return (
    <>
      <PageViewReporter />
      {page}
    </>
  );
}
