import type { Area } from '../kit/area';
import { loyaltyRoutes } from './loyalty';

export const marketingArea: Area = {
  routes: [loyaltyRoutes],
};
