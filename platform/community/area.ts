/*
 * Bundles the community features into one `Area`. Its `routes` list holds the functions that
 * register the endpoints for reports, forum, ranks and consultants, and `seed` fills a demo with
 * the forum first and then the consultant.
 */
import type { Area } from '../kit/area';
import { commissionRoutes } from './consultants/commissions';
import { consultantRoutes } from './consultants/consultants';
import { createConsultant } from './demo/consultants';
import { fiscalDataRoutes } from './consultants/fiscalData';
import { recruitingRoutes } from './consultants/recruiting';
import { createForum } from './demo/forum';
import { forumRoutes } from './forum';
import { rankRoutes } from './rank';
import { reportRoutes } from './reports';

export const communityArea: Area = {
  routes: [
    reportRoutes,
    forumRoutes,
    rankRoutes,
    consultantRoutes,
    commissionRoutes,
    fiscalDataRoutes,
    recruitingRoutes,
  ],
  seed(demo) {
    createForum(demo);
    createConsultant(demo);
  },
};
