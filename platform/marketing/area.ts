/*
 * Joins the marketing features to the platform as one area. The routes come from one function per
 * group of endpoints, and `seed` fills the demo venues through the same tables that those routes
 * read.
 */
import type { Area } from '../kit/area';
import { crmRoutes } from './crm';
import { createEvents } from './demo/events';
import { createMessages } from './demo/messages';
import { createRegulars } from './demo/regulars';
import { noteRoutes, reviewRoutes } from './feedback';
import { filmRoutes } from './films';
import { loyaltyRoutes } from './loyaltyAdmin';
import { customerLoyaltyRoutes } from './loyaltyCustomer';
import { publicLoyaltyRoutes } from './loyaltyPublic';
import { publicEventRoutes } from './publicEvents';
import { socialRoutes } from './social';
import { socialAccountRoutes } from './socialAccounts';
import { socialDraftRoutes } from './socialDrafts';
import { venueEventRoutes } from './venueEvents';

export const marketingArea: Area = {
  routes: [
    loyaltyRoutes,
    crmRoutes,
    socialAccountRoutes,
    socialRoutes,
    socialDraftRoutes,
    filmRoutes,
    publicLoyaltyRoutes,
    customerLoyaltyRoutes,
    noteRoutes,
    reviewRoutes,
    publicEventRoutes,
    venueEventRoutes,
  ],
  // The Osteria's dishes should exist before this runs, because `createRegulars` looks one up to
  // attach reviews to it.
  seed(demo) {
    createEvents(demo);
    createRegulars(demo);
    createMessages(demo);
  },
};
