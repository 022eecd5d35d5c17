import type { Area } from '../kit/area';
import { channelRoutes } from './channel';
import { furnishBelvedere } from './demo/belvedere';
import { guestAgeBandRoutes } from './guestAgeBands';
import { ratePeriodRoutes } from './ratePeriods';
import { roomRoutes } from './rooms';
import { roomTypeRoutes } from './roomTypes';
import { hotelSettingsRoutes } from './settings';
import { stayRoutes } from './stays';
import { hotelFields } from './venueFields';
import { vocabularyRoutes } from './vocabularies';

export const hotelArea: Area = {
  routes: [
    channelRoutes,
    guestAgeBandRoutes,
    hotelSettingsRoutes,
    ratePeriodRoutes,
    roomRoutes,
    roomTypeRoutes,
    stayRoutes,
    vocabularyRoutes,
  ],
  venueFields: [hotelFields],
  seed(demo) {
    furnishBelvedere(demo);
  },
};
