import type { Area } from '../kit/area';
import { reservationConfigRoutes } from './reservationConfig';

export const reservationsArea: Area = {
  routes: [reservationConfigRoutes],
};
