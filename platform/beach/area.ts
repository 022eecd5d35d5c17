import type { Area } from '../kit/area';
import { beachRoutes } from './beach';

export const beachArea: Area = {
  routes: [beachRoutes],
};
