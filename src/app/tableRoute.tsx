import { RouteErrorBoundary } from '../ui/PageBoundary';
import { screen } from './routeLines';

/** The page behind the code on a table. It opens without the list of all other addresses. */
export const tableRoute = screen(
  '/r/:slug/order',
  () => import('../ordering/table/PublicOrderPage'),
  (shown) => <RouteErrorBoundary>{shown}</RouteErrorBoundary>,
);
