import type { Area } from '../kit/area';
import { advisorRoutes } from './advisor';
import { assistantRoutes } from './assistant';
import { authRoutes } from './auth';
import { badgeRoutes } from './badges';
import { dashboardRoutes } from './dashboard';
import { mobileAppRoutes } from './mobileApp';
import { notificationRoutes, systemNotices } from './notifications';
import { pushRoutes } from './push';
import { staffFrameRoutes } from './staffFrame';

export const adminArea: Area = {
  routes: [
    advisorRoutes,
    assistantRoutes,
    authRoutes,
    badgeRoutes,
    dashboardRoutes,
    mobileAppRoutes,
    notificationRoutes,
    staffFrameRoutes,
    pushRoutes,
  ],
  seed({ platform }) {
    systemNotices(platform).add({
      type: 'INFO',
      title: 'Questo è un locale di prova.',
      message: 'Cambia tutto quello che vuoi: nessun ospite vero lo vede.',
    });
  },
};
