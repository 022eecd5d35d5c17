/*
 * Gathers the routes, venue fields and demo data for orders, tables and dining rooms into one
 * object that the platform can take in as an area. Its seed furnishes three demo venues and then
 * adds services to the first one.
 */
import type { Area } from '../kit/area';
import { ayceRoutes } from './ayce';
import { deliverySettingRoutes } from './deliverySettings';
import { furnish } from './demo/diningRoom';
import { createServices } from './demo/services';
import { diningRoomRoutes } from './diningRooms';
import { orderInsightRoutes } from './orderInsights';
import { orderPinRoutes } from './orderPin';
import { staffOrderRoutes } from './staffOrders';
import { tableRoutes } from './tables';
import { takeawayRoutes } from './takeaway';
import { serviceFields } from './venueFields';

export const serviceArea: Area = {
  routes: [
    ayceRoutes,
    deliverySettingRoutes,
    diningRoomRoutes,
    orderInsightRoutes,
    orderPinRoutes,
    staffOrderRoutes,
    tableRoutes,
    takeawayRoutes,
  ],
  venueFields: [serviceFields],
  seed({ platform, osteria, belvedere, lido }) {
    furnish(platform, osteria, {
      'Sala del camino': [2, 2, 2, 4, 4, 4, 4, 6, 2, 4],
      Terrazza: [4, 4, 2, 4, 6, 6],
      'Sala piccola': [4, 8, 10, 2],
    });
    furnish(platform, belvedere, { 'Terrazza sul lago': [2, 2, 4, 4, 6, 8] });
    furnish(platform, lido, { Chiosco: [2, 2, 4, 4] });
    // Comes after the furnishing of the same venue, and takes the platform's clock so that the
    // demo's times agree with it.
    createServices(osteria, platform.clock.now());
  },
};
