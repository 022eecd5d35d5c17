import type { Area } from '../kit/area';
import { beachRoutes } from './beach';
import { beachBookingConfigRoutes } from './bookingConfig';

export const beachArea: Area = {
  routes: [beachRoutes, beachBookingConfigRoutes],
};
