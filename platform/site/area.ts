import type { Area } from '../kit/area';
import { siteRoutes, openSite } from './site';
import { visibilityRoutes } from './visibility';

export const siteArea: Area = {
  routes: [siteRoutes, visibilityRoutes],
  seed({ osteria, belvedere, lido }) {
    for (const venue of [osteria, belvedere, lido]) openSite(venue);
  },
};
