import type { Area } from '../kit/area';
import { createEvents } from './demo/events';
import { loyaltyRoutes } from './loyalty';
import { publicEventRoutes } from './publicEvents';
import { venueEventRoutes } from './venueEvents';

export const marketingArea: Area = {
  routes: [loyaltyRoutes, publicEventRoutes, venueEventRoutes],
  seed(demo) {
    createEvents(demo);
  },
};
