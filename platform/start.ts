import { serve } from '@hono/node-server';
import type { AddressInfo } from 'node:net';
import { advisorRoutes } from './admin/advisor';
import { assistantRoutes } from './admin/assistant';
import { authRoutes } from './admin/auth';
import { badgeRoutes } from './admin/badges';
import { beachRoutes } from './beach/beach';
import { cassaRoutes } from './cassa/cassa';
import { categoryRoutes } from './menu/categories';
import { customerRoutes } from './customer/customers';
import { dashboardRoutes } from './admin/dashboard';
import { createDemo } from './demo/demo';
import { diningRoomRoutes } from './service/diningRooms';
import { dishRoutes } from './menu/dishes';
import { dishModifierRoutes } from './menu/dishModifiers';
import { dishVatRoutes } from './menu/dishVat';
import { fiscalRoutes } from './cassa/fiscal';
import { guestMenuRoutes } from './ordering/guestMenu';
import { guestOrderRoutes } from './ordering/guestOrders';
import { guestPaymentRoutes } from './ordering/guestPayments';
import { guestTakeawayRoutes } from './ordering/guestTakeaway';
import { guestVoiceRoutes } from './ordering/guestVoices';
import { hotelRoutes } from './hotel/hotel';
import { inventoryRoutes } from './backoffice/inventory';
import { Platform, type PlatformOptions } from './kit/platform';
import { Server } from './kit/server';
import { mediaRoutes } from './media';
import { loyaltyRoutes } from './marketing/loyalty';
import { menuLocaleRoutes } from './menu/menuLocales';
import { menuTranslationRoutes } from './menu/menuTranslation';
import { mobileAppRoutes } from './admin/mobileApp';
import { notificationRoutes } from './admin/notifications';
import { orderPinRoutes } from './service/orderPin';
import { servePages } from './pages';
import { panelRoutes } from './admin/panel';
import { postPaymentRoutes } from './ordering/postPayment';
import { pushRoutes } from './admin/push';
import { siteRoutes } from './site/site';
import { splitBillRoutes } from './ordering/splitBills';
import { staffOrderRoutes } from './service/staffOrders';
import { stripeRoutes } from './cassa/stripe';
import { tableRoutes } from './service/tables';
import { takeawayRoutes } from './service/takeaway';
import { testPaymentRoutes } from './cassa/testPayments';
import { uploadRoutes } from './venue/uploads';
import { venueRoutes } from './venue/venues';
import { visibilityRoutes } from './site/visibility';

/** Each area of the platform adds its own calls. */
const modules = [
  advisorRoutes,
  assistantRoutes,
  authRoutes,
  badgeRoutes,
  beachRoutes,
  cassaRoutes,
  categoryRoutes,
  customerRoutes,
  dashboardRoutes,
  diningRoomRoutes,
  dishModifierRoutes,
  dishRoutes,
  dishVatRoutes,
  fiscalRoutes,
  guestMenuRoutes,
  guestOrderRoutes,
  guestPaymentRoutes,
  guestTakeawayRoutes,
  guestVoiceRoutes,
  mediaRoutes,
  hotelRoutes,
  inventoryRoutes,
  loyaltyRoutes,
  menuLocaleRoutes,
  menuTranslationRoutes,
  mobileAppRoutes,
  notificationRoutes,
  orderPinRoutes,
  panelRoutes,
  postPaymentRoutes,
  pushRoutes,
  siteRoutes,
  splitBillRoutes,
  staffOrderRoutes,
  stripeRoutes,
  tableRoutes,
  takeawayRoutes,
  testPaymentRoutes,
  uploadRoutes,
  venueRoutes,
  visibilityRoutes,
];

interface StartOptions extends Omit<PlatformOptions, 'origin'> {
  /** 0 takes any free port. */
  port: number;
  /** Where people reach the platform, when that isn't its own address. */
  origin?: string;
  /** The folder of the built client. */
  pages: string;
}

export interface RunningPlatform {
  platform: Platform;
  origin: string;
  stop: () => Promise<void>;
}

/** Runs the platform on this machine. Without records it begins with the demo's. */
export async function startPlatform({ port, pages, ...options }: StartOptions): Promise<RunningPlatform> {
  const platform = new Platform({ origin: '', ...options });
  const server = new Server(platform);
  for (const addRoutes of modules) addRoutes(server);
  servePages(server.app, pages);
  if (platform.store.isEmpty) createDemo(platform);

  const listener = serve({ fetch: server.app.fetch, port, hostname: 'localhost' });
  await new Promise<void>((resolve, reject) => {
    listener.once('listening', resolve);
    listener.once('error', reject);
  });
  const origin = `http://localhost:${(listener.address() as AddressInfo).port}`;
  platform.options.origin ||= origin;

  return {
    platform,
    origin,
    stop: async () => {
      if ('closeAllConnections' in listener) listener.closeAllConnections();
      await new Promise((resolve) => listener.close(resolve));
      await platform.store.settle();
    },
  };
}
