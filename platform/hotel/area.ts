import type { Area } from '../kit/area';
import { hotelRoutes } from './hotel';

export const hotelArea: Area = {
  routes: [hotelRoutes],
};
