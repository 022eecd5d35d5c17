import type { Area } from '../kit/area';
import { advancePaymentRoutes } from './advancePayments';
import { reservationConfigRoutes } from './reservationConfig';

export const reservationsArea: Area = {
  routes: [advancePaymentRoutes, reservationConfigRoutes],
};
