import type { ReactElement } from 'react';
import { useRoutes, type RouteObject } from 'react-router';
import { APP_HOME_PATH } from '../core/native/appPaths';
import type { ComuneSegment } from '../public-site/towns/comuneDirectory';
import { RouteErrorBoundary } from '../ui/PageBoundary';
import { landingPages, productPages } from './landingPages';
import { PageViewReporter } from './PageViewReporter';
import { RequireStaffAuth } from './RequireStaffAuth';
import { page, redirect, screen } from './routeLines';
import { tableRoute } from './tableRoute';

/** Which screen every address shows. Those inside the staff's frame stand in `adminPages.ts`. */

const signedIn = (shown: ReactElement) => <RequireStaffAuth>{shown}</RequireStaffAuth>;
const ownerOnly = (shown: ReactElement) => <RequireStaffAuth requireOwner>{shown}</RequireStaffAuth>;
const reloadable = (shown: ReactElement) => <RouteErrorBoundary>{shown}</RouteErrorBoundary>;
const withoutGates = page(async () => ({
  default: (await import('../core/session/SessionGates')).GateSuppressor,
}));

/** The venues of one kind in a town. */
const directory = (segment: ComuneSegment) =>
  screen(`/${segment}/:comune`, async () => {
    const { comuneDirectoryPage } = await import('../public-site/towns/ComuneDirectoryPage');
    return { default: comuneDirectoryPage(segment) };
  });

/** The pages that a mailed link opens. No gate covers them. */
const mailedLinkPages: RouteObject[] = [
  screen('/admin/verify-email', () => import('../admin/entry/VerifyEmailPage')),
  screen('/admin/reset-password', () => import('../admin/entry/ResetPasswordPage')),
  screen('/admin/staff-invite', () => import('../admin/entry/StaffInvitePage')),
  screen('/admin/cancella-account', () => import('../admin/entry/CancellaAccountPage')),
];

const consultantPages: RouteObject[] = [
  screen('/consulente', () => import('../community/consultants/ConsultantDashboardPage')),
  screen('/consulente/ristoranti', () => import('../community/consultants/ConsultantRestaurantsPage')),
  screen('/consulente/commissioni', () => import('../community/consultants/ConsultantCommissionsPage')),
  screen('/consulente/onboard', () => import('../community/consultants/ConsultantOnboardPage')),
  screen('/consulente/dati-fiscali', () => import('../community/consultants/ConsultantFiscalDataPage')),
  redirect('/consulente/*', '/consulente'),
];

const staffRoutes: RouteObject[] = [
  screen('/admin/login', () => import('../admin/entry/LoginPage')),
  screen('/admin/register', () => import('../admin/entry/RegisterPage')),
  screen('/admin/register/success', () => import('../admin/entry/RegisterSuccessPage')),
  screen('/admin/forgot-password', () => import('../admin/entry/ForgotPasswordPage')),
  screen('/admin/welcome', () => import('../admin/entry/WelcomePage'), signedIn),
  screen('/admin/onboarding', () => import('../onboarding/wizard/OnboardingPage'), ownerOnly),
  { element: withoutGates, children: mailedLinkPages },
  {
    element: signedIn(page(() => import('../community/consultants/ConsultantLayout'))),
    children: consultantPages,
  },
  screen('/admin/*', () => import('./StaffScreens')),
];

/** The customer's screens that bring their own heading, above the tab bar. */
const barOnlyPages: RouteObject[] = [
  screen('/cliente', () => import('../customer/dashboard/CustomerDashboardPage')),
  screen('/cliente/carta/:restaurantId', () => import('../customer/cards/CustomerCardDetailPage')),
  screen('/cliente/accedi', () => import('../customer/entry/CustomerLoginPage')),
  screen('/cliente/registrati', () => import('../customer/entry/CustomerRegisterPage')),
  screen('/cliente/verifica-email', () => import('../customer/entry/CustomerVerifyEmailPage')),
  screen('/cliente/password-dimenticata', () => import('../customer/entry/CustomerForgotPasswordPage')),
  screen('/cliente/reset-password', () => import('../customer/entry/CustomerResetPasswordPage')),
];

/** The customer's screens in the full frame. */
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

const customerRoutes: RouteObject[] = [
  { element: page(() => import('../customer/frame/CorniceSoloBarra')), children: barOnlyPages },
  { element: page(() => import('../customer/frame/CorniceCliente')), children: portalPages },
  redirect('/cliente/*', '/cliente/cerca'),
];

export const routes: RouteObject[] = [
  // Staff
  { element: page(() => import('./StaffLayout')), children: staffRoutes },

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
  screen('/prenota/conferma', () => import('../reservations/table/BookingConfirmPage')),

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

export default function AllPages() {
  const page = useRoutes(routes);
  return (
    <>
      <PageViewReporter />
      {page}
    </>
  );
}
