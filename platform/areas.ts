import { adminArea } from './admin/area';
import { backofficeArea } from './backoffice/area';
import { beachArea } from './beach/area';
import { cassaArea } from './cassa/area';
import { communityArea } from './community/area';
import { customerArea } from './customer/area';
import { hotelArea } from './hotel/area';
import { marketingArea } from './marketing/area';
import { menuArea } from './menu/area';
import { onboardingArea } from './onboarding/area';
import { orderingArea } from './ordering/area';
import { printArea } from './print/area';
import { publicSiteArea } from './public-site/area';
import { reservationsArea } from './reservations/area';
import { serviceArea } from './service/area';
import { siteArea } from './site/area';
import { venueArea } from './venue/area';
import type { Area } from './kit/area';

/** Listed in the order in which they add demo records: an area can use the records of those before it. */
export const AREAS: Area[] = [
  venueArea,
  menuArea,
  serviceArea,
  cassaArea,
  orderingArea,
  siteArea,
  hotelArea,
  backofficeArea,
  customerArea,
  beachArea,
  reservationsArea,
  marketingArea,
  printArea,
  publicSiteArea,
  communityArea,
  adminArea,
  onboardingArea,
];
