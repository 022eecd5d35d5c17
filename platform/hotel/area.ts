/*
 * Gathers what the hotel adds to the platform into one object: its routes, its extra venue fields
 * and its demo data. A new group of hotel routes has to be listed here to be part of the area.
 */
import type { Area } from '../kit/area';
import { channelRoutes } from './channel';
import { chargeRoutes } from './charges';
import { dac7Routes } from './dac7';
import { furnishBelvedere } from './demo/belvedere';
import { welcomeGuests } from './demo/guests';
import { guestAgeBandRoutes } from './guestAgeBands';
import { housekeepingRoutes } from './housekeeping';
import { ratePeriodRoutes } from './ratePeriods';
import { hotelReviewRoutes } from './reviews';
import { roomRoutes } from './rooms';
import { roomTypeRoutes } from './roomTypes';
import { hotelSettingsRoutes } from './settings';
import { stayRoutes } from './stays';
import { touristTaxRoutes } from './touristTax';
import { hotelFields } from './venueFields';
import { vocabularyRoutes } from './vocabularies';

export const hotelArea: Area = {
  routes: [
    channelRoutes,
    chargeRoutes,
    dac7Routes,
    guestAgeBandRoutes,
    hotelReviewRoutes,
    hotelSettingsRoutes,
    housekeepingRoutes,
    ratePeriodRoutes,
    roomRoutes,
    roomTypeRoutes,
    stayRoutes,
    touristTaxRoutes,
    vocabularyRoutes,
  ],
  venueFields: [hotelFields],
  seed(demo) {
    // Both steps receive the same `demo` and run in this order, so the guests can build on what
    // the first step has set up.
    furnishBelvedere(demo);
    welcomeGuests(demo);
  },
};
