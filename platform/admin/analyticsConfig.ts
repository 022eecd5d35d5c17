import { anyone, type Server } from '../kit/server';
import { platformRecord } from '../kit/store';

/** Without a measurement id the public pages report nothing. */
export const analyticsConfig = platformRecord('analyticsConfig', { ga4MeasurementId: '' });

export function analyticsConfigRoutes(server: Server): void {
  server.get('/api/public/analytics-config', anyone, ({ platform }) => analyticsConfig(platform).get());
}
