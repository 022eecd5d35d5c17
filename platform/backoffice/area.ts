import type { Area } from '../kit/area';
import { inventoryRoutes } from './inventory';

export const backofficeArea: Area = {
  routes: [inventoryRoutes],
};
