import type { Area } from '../kit/area';
import { uploadRoutes } from './uploads';
import { venueRoutes } from './venues';

export const venueArea: Area = {
  routes: [uploadRoutes, venueRoutes],
};
