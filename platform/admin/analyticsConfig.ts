import { anyone, type Server } from '../kit/server';
import { platformRecord } from '../kit/store';

/** Without a measurement ID, the public pages don't report any statistics. */
export const analyticsConfig = platformRecord('analyticsConfig', { ga4MeasurementId: '' });

export function analyticsConfigRoutes(server: Server): void {
  server.get('/api/public/analytics-config', anyone, ({ platform }) => analyticsConfig(platform).get());
}
