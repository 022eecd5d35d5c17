import type { ComponentType, ReactElement } from 'react';
import { Navigate, type RouteObject } from 'react-router';
import { APP_HOME_PATH } from '../core/native/appPaths';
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

  // Venue: profile and settings

  // Venue: team

  // Menu
  screen('categories', () => import('../menu/categories/CategoriesPage')),
  redirect('sub-categories', '/admin/categories'),
  screen('dishes', () => import('../menu/dishes/DishesPage')),

  // Service
  screen('orders', () => import('../service/orders/OrdersPage')),
  screen('tables', () => import('../service/tables/TablesPage')),
  screen('sale', () => import('../service/tables/SalePage')),
  screen('table-pin', () => import('../service/tables/TablePinPage')),

  // Cassa
  screen('cassa', () => import('../cassa/desk/CassaPage')),

  // Site
  screen('site/languages', () => import('../site/languages/SiteLanguagesPage')),

  // Hotel

  // Beach

  // Reservations

  // Marketing
];

const staffRoutes: RouteObject[] = [
  screen('/admin/login', () => import('../admin/entry/LoginPage')),
  { ...screen('/admin', () => import('./StaffFrame'), signedIn), children: adminPages },
];

export const routes: RouteObject[] = [
  // Staff
  { element: <StaffLayout />, children: staffRoutes },

  // Ordering
  screen('/r/:slug/order', () => import('../ordering/table/PublicOrderPage'), reloadable),
  screen('/:slug/ordina-asporto', () => import('../ordering/takeaway/PublicTakeawayOrderPage')),
  screen('/r/:slug/ordina-asporto', () => import('../ordering/takeaway/PublicTakeawayOrderPage')),

  // Customer
  redirect('/', APP_HOME_PATH),
  {
    element: <CustomerLayout />,
    children: [screen('/cliente/asporto/:slug', () => import('../ordering/takeaway/TakeawayRoute'))],
  },

  // Reservations

  // Marketing

  // Public site

  // Everything else
  redirect('/superadmin/*', '/cliente/cerca'),
  screen('*', () => import('./NotFoundPage')),
];
