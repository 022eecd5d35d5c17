/*
 * Bundles what the venue side adds to the platform into one Area: its route groups, its extra
 * venue fields and its demo records. Each route group is a function that takes the server and
 * registers its own endpoints, so the array order is the registration order. The field sets hold
 * the defaults of features that store their values on the venue itself, such as the custom domain.
 */
import type { Area } from '../kit/area';
import { accountDeletionRoutes } from './accountDeletion';
import { actionLogRoutes } from './actionLog';
import { consentRoutes } from './consents';
import { cuisineTypeRoutes } from './cuisineTypes';
import { customDomainFields, customDomainRoutes } from './customDomain';
import { dataExportRoutes } from './dataExport';
import { createAccountRecords } from './demo/accounts';
import { createSettings } from './demo/settings';
import { attributionRoutes } from './attribution';
import { descriptionRoutes } from './description';
import { gates } from './gates';
import { invitationRoutes } from './invitations';
import { kioskSettingRoutes } from './kioskSettings';
import { openingHourRoutes } from './openingHours';
import { privacyNoticeRoutes } from './privacyNotice';
import { profileFields } from './profileFields';
import { senderRoutes } from './sender';
import { taxDataRoutes } from './taxData';
import { memberRoutes, roleRoutes } from './team';
import { uploadRoutes } from './uploads';
import { venueRoutes } from './venues';
import { webPushRoutes } from './webPush';
import { whatsAppFields, whatsAppRoutes } from './whatsapp';

export const venueArea: Area = {
  routes: [
    // The gates come first, because they only guard the endpoints added after them.
    gates,
    consentRoutes,
    taxDataRoutes,
    accountDeletionRoutes,
    actionLogRoutes,
    uploadRoutes,
    venueRoutes,
    cuisineTypeRoutes,
    descriptionRoutes,
    privacyNoticeRoutes,
    senderRoutes,
    roleRoutes,
    memberRoutes,
    invitationRoutes,
    attributionRoutes,
    openingHourRoutes,
    customDomainRoutes,
    kioskSettingRoutes,
    whatsAppRoutes,
    webPushRoutes,
    dataExportRoutes,
  ],
  venueFields: [...profileFields, customDomainFields, whatsAppFields],
  // Both calls add to venues and staff accounts that the demo already holds. The second one gives
  // consents to the accounts that exist at that moment, so an account added later would still be
  // held at the consent gate if it is an owner's.
  seed(demo) {
    createSettings(demo);
    createAccountRecords(demo);
  },
};
