import type { ComponentType, ReactElement } from 'react';
import { Navigate, type RouteObject } from 'react-router';
import { APP_HOME_PATH } from '../core/native/appPaths';
import { GateSuppressor } from '../core/session/AuthProvider';
import { lazyScreen } from '../ui/lazyScreen';
import { RouteErrorBoundary } from '../ui/PageBoundary';
import { CustomerLayout, RequireStaffAuth, StaffLayout } from './layouts';

/**
 * Which screen every address shows. A screen is one line: its path, and where its code is. That code is
 * fetched when the address is first opened.
 */

type ScreenModule = Promise<{ default: ComponentType }>;

function page(load: () => ScreenModule): ReactElement {
  const Screen = lazyScreen(load);
  return <Screen />;
}

const screen = (path: string, load: () => ScreenModule, wrap = (shown: ReactElement) => shown) => ({
  path,
  element: wrap(page(load)),
});

const redirect = (path: string, to: string): RouteObject => ({ path, element: <Navigate to={to} replace /> });

const signedIn = (shown: ReactElement) => <RequireStaffAuth>{shown}</RequireStaffAuth>;
const reloadable = (shown: ReactElement) => <RouteErrorBoundary>{shown}</RouteErrorBoundary>;

/** The pages of the administration, inside the staff's frame. */
const adminPages: RouteObject[] = [
  // Admin
  { index: true, element: page(() => import('../admin/dashboard/AdminHomeRedirect')) },
  screen('app', () => import('../admin/phone-app/AppDownloadPage')),
  redirect('setup-requests', '/admin'),

  // Venue: account
  screen('account', () => import('../venue/account/AdminAccountPage')),
  screen('action-log', () => import('../admin/action-log/ActionLogPage')),
  screen('personalizzazione', () => import('../admin/appearance/AdminAppearancePage')),
  redirect('onboarding', '/admin/welcome'),

  // Venue: profile and settings
  screen('profile', () => import('../venue/profile/ProfilePage')),
  screen('settings', () => import('../venue/settings/RestaurantSettingsPage')),

  // Venue: team
  screen('team', () => import('../venue/team/TeamPage')),
  screen('hotel/team', () => import('../hotel/team/HotelTeamPage')),

  // Menu
  screen('categories', () => import('../menu/categories/CategoriesPage')),
  redirect('sub-categories', '/admin/categories'),
  screen('dishes', () => import('../menu/dishes/DishesPage')),
  screen('menus', () => import('../menu/menus/MenusPage')),
  screen('menus/:id', () => import('../menu/menus/MenuDetailPage')),
  screen('menu-migration', () => import('../menu/import/MenuMigrationPage')),

  // Service
  screen('orders', () => import('../service/orders/OrdersPage')),
  screen('tables', () => import('../service/tables/TablesPage')),
  screen('sale', () => import('../service/tables/SalePage')),
  screen('table-pin', () => import('../service/tables/TablePinPage')),

  // Cassa
  screen('cassa', () => import('../cassa/desk/CassaPage')),
  screen('cassa/setup', () => import('../cassa/setup/CassaSetupWizard')),

  // Site
  screen('site/home', () => import('../site/pages/SiteHomePage')),
  screen('site/about', () => import('../site/pages/SiteAboutPage')),
  screen('site/menu', () => import('../mobile/site/WideSiteMenuScreen')),
  screen('site/rooms', () => import('../site/pages/SiteRoomsPage')),
  screen('site/beach', () => import('../site/pages/SiteBeachPage')),
  screen('site/takeaway', () => import('../site/pages/SiteTakeawayPage')),
  screen('site/theme', () => import('../site/theme/SiteThemePage')),
  screen('site/languages', () => import('../site/languages/SiteLanguagesPage')),

  // Hotel
  screen('hotel/rooms', () => import('../hotel/rooms/HotelRoomsPage')),
  screen('hotel/settings', () => import('../hotel/settings/HotelSettingsPage')),
  screen('hotel/channels', () => import('../hotel/channels/HotelChannelsPage')),

  // Beach
  screen('beach/umbrellas', () => import('../beach/umbrellas/BeachUmbrellasPage')),
  screen('beach/reservations', () => import('../beach/reservations/BeachReservationsPage')),
  screen('beach/orders', () => import('../beach/orders/BeachOrdersPage')),
  screen('beach/menu', () => import('../beach/menu/BeachMenuPage')),
  screen('beach/config', () => import('../beach/settings/BeachBookingConfigPage')),

  // Reservations
  screen('reservations', () => import('../reservations/list/ReservationsPage')),
  screen('site/reservations', () => import('../reservations/settings/SiteReservationsPage')),

  // Marketing
  screen('loyalty', () => import('../marketing/loyalty/LoyaltyPage')),
  screen('anonymous-notes', () => import('../marketing/notes/AnonymousNotesPage')),
  screen('review-requests', () => import('../marketing/reviews/ReviewRequestsPage')),
  screen('events', () => import('../marketing/events/EventsAdminPage')),
];

/** The pages that a mailed link opens. No gate covers them. */
const mailedLinkPages: RouteObject[] = [
  screen('/admin/verify-email', () => import('../admin/entry/VerifyEmailPage')),
  screen('/admin/reset-password', () => import('../admin/entry/ResetPasswordPage')),
  screen('/admin/staff-invite', () => import('../admin/entry/StaffInvitePage')),
  screen('/admin/cancella-account', () => import('../admin/entry/CancellaAccountPage')),
];

const staffRoutes: RouteObject[] = [
  screen('/admin/login', () => import('../admin/entry/LoginPage')),
  screen('/admin/register', () => import('../admin/entry/RegisterPage')),
  screen('/admin/register/success', () => import('../admin/entry/RegisterSuccessPage')),
  screen('/admin/forgot-password', () => import('../admin/entry/ForgotPasswordPage')),
  screen('/admin/welcome', () => import('../admin/entry/WelcomePage'), signedIn),
  { element: <GateSuppressor />, children: mailedLinkPages },
  { ...screen('/admin', () => import('./StaffFrame'), signedIn), children: adminPages },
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
  screen('/cliente/eventi/:slug', () => import('../customer/events/EventDetailPage')),
  screen('/cliente/prenota/:slug', () => import('../reservations/booking/BookingRoute')),
  screen('/cliente/asporto/:slug', () => import('../ordering/takeaway/TakeawayRoute')),
  screen('/cliente/account', () => import('../customer/account/AccountPage')),
  screen('/cliente/accesso-google', () => import('../customer/entry/AccessoGooglePage')),
  screen('/cliente/cancella-account', () => import('../customer/account/CancellaAccountPage')),
];

const customerRoutes: RouteObject[] = [
  { element: page(() => import('../customer/frame/CorniceSoloBarra')), children: barOnlyPages },
  { element: page(() => import('../customer/frame/CorniceCliente')), children: portalPages },
  redirect('/cliente/*', '/cliente/cerca'),
];

export const routes: RouteObject[] = [
  // Staff
  { element: <StaffLayout />, children: staffRoutes },

  // Ordering
  screen('/r/:slug/order', () => import('../ordering/table/PublicOrderPage'), reloadable),
  screen('/:slug/ombrellone', () => import('../ordering/umbrella/PublicBeachOrderPage')),
  screen('/r/:slug/ombrellone', () => import('../ordering/umbrella/PublicBeachOrderPage')),
  screen('/:slug/ordina-asporto', () => import('../ordering/takeaway/PublicTakeawayOrderPage')),
  screen('/r/:slug/ordina-asporto', () => import('../ordering/takeaway/PublicTakeawayOrderPage')),

  // Customer
  redirect('/', APP_HOME_PATH),
  { element: <CustomerLayout />, children: customerRoutes },

  // Reservations
  screen('/prenota/conferma', () => import('../reservations/table/BookingConfirmPage')),

  // Marketing
  screen('/loyalty/:restaurantId', () => import('../marketing/loyalty/LoyaltyCardPage'), reloadable),
  screen('/eventi', () => import('../marketing/events/EventsListPage')),
  screen('/eventi/:slug', () => import('../marketing/events/EventDetailPage')),

  // Public site
  screen('/cerca-ristoranti', () => import('../customer/public-search/RestaurantSearchPage')),
  screen('/cerca-hotel', () => import('../customer/public-search/HotelSearchPage')),
  screen('/cerca-lidi', () => import('../customer/public-search/BeachSearchPage')),
  ...['roma', 'firenze', 'milano', 'venezia'].map((city) => redirect(`/trova-hotel-${city}`, '/cerca-hotel')),
  screen('/terms', () => import('../public-site/legal/TermsPage')),
  screen('/privacy', () => import('../public-site/legal/PrivacyPage')),
  screen('/cookie-policy', () => import('../public-site/legal/CookiePage')),
  screen('/licenze-open-source', () => import('../public-site/legal/LicenzeOpenSourcePage')),

  // Everything else
  redirect('/superadmin/*', '/cliente/cerca'),
  screen('*', () => import('./NotFoundPage')),
];
