import type { Area } from '../kit/area';
import { cuisineTypeRoutes } from './cuisineTypes';
import { profileFields } from './profileFields';
import { uploadRoutes } from './uploads';
import { venueRoutes } from './venues';

export const venueArea: Area = {
  routes: [uploadRoutes, venueRoutes, cuisineTypeRoutes],
  venueFields: profileFields,
};
