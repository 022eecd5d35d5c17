import type { Area } from '../kit/area';
import { mapRoutes } from './maps';
import { pageContentRoutes } from './pageContent';
import { siteRoutes, openSite } from './site';
import { visibilityRoutes } from './visibility';

export const siteArea: Area = {
  routes: [mapRoutes, pageContentRoutes, siteRoutes, visibilityRoutes],
  seed({ osteria, belvedere, lido }) {
    for (const venue of [osteria, belvedere, lido]) openSite(venue);
  },
};
