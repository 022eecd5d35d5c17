import { RouteErrorBoundary } from '../ui/PageBoundary';
import { screen } from './routeLines';

/** The page that a table's QR code opens. It loads without the routes of the other pages. */
export const tableRoute = screen(
  '/r/:slug/order',
  () => import('../ordering/table/PublicOrderPage'),
  (shown) => <RouteErrorBoundary>{shown}</RouteErrorBoundary>,
);
