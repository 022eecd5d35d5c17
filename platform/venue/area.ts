import type { Area } from '../kit/area';
import { cuisineTypeRoutes } from './cuisineTypes';
import { customDomainFields, customDomainRoutes } from './customDomain';
import { dataExportRoutes } from './dataExport';
import { createSettings } from './demo/settings';
import { descriptionRoutes } from './description';
import { kioskSettingRoutes } from './kioskSettings';
import { openingHourRoutes } from './openingHours';
import { privacyNoticeRoutes } from './privacyNotice';
import { profileFields } from './profileFields';
import { senderRoutes } from './sender';
import { uploadRoutes } from './uploads';
import { venueRoutes } from './venues';
import { webPushRoutes } from './webPush';
import { whatsAppFields, whatsAppRoutes } from './whatsapp';

export const venueArea: Area = {
  routes: [
    uploadRoutes,
    venueRoutes,
    cuisineTypeRoutes,
    descriptionRoutes,
    privacyNoticeRoutes,
    senderRoutes,
    openingHourRoutes,
    customDomainRoutes,
    kioskSettingRoutes,
    whatsAppRoutes,
    webPushRoutes,
    dataExportRoutes,
  ],
  venueFields: [...profileFields, customDomainFields, whatsAppFields],
  seed: createSettings,
};
