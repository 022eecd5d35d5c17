/*
 * Bundles the route functions for the platform's own services, such as sign-in, badges and push
 * registration, into one area. Each function in the list registers its paths on the server it is
 * given, so a new one has to be added there to belong to this area.
 */
import type { Area } from '../kit/area';
import { advisorRoutes } from './advisor';
import { analyticsConfigRoutes } from './analyticsConfig';
import { assistantRoutes } from './assistant';
import { authRoutes } from './auth';
import { badgeRoutes } from './badges';
import { passwordResetRoutes } from './credentials';
import { dashboardRoutes } from './dashboard';
import { guideRoutes } from './guide';
import { mobileAppRoutes } from './mobileApp';
import { notificationRoutes, systemNotices } from './notifications';
import { pushRoutes } from './push';
import { signUpRoutes } from './signUp';
import { staffFrameRoutes } from './staffFrame';

export const adminArea: Area = {
  routes: [
    advisorRoutes,
    analyticsConfigRoutes,
    assistantRoutes,
    authRoutes,
    badgeRoutes,
    dashboardRoutes,
    guideRoutes,
    mobileAppRoutes,
    notificationRoutes,
    passwordResetRoutes,
    signUpRoutes,
    staffFrameRoutes,
    pushRoutes,
  ],
  // The notice isn't tied to a venue, so staff everywhere receive it.
  seed({ platform }) {
    systemNotices(platform).add({
      type: 'INFO',
      title: 'Questa è una piattaforma di prova.',
      message: 'Cambia tutto quello che vuoi: non partono email e non si muove denaro.',
    });
  },
};
