import { serve } from '@hono/node-server';
import type { AddressInfo } from 'node:net';
import { advisorRoutes } from './advisor';
import { assistantRoutes } from './assistant';
import { authRoutes } from './auth';
import { badgeRoutes } from './badges';
import { beachRoutes } from './beach';
import { cassaRoutes } from './cassa';
import { categoryRoutes } from './categories';
import { customerRoutes } from './customers';
import { dashboardRoutes } from './dashboard';
import { createDemo } from './demo/demo';
import { diningRoomRoutes } from './diningRooms';
import { dishRoutes } from './dishes';
import { dishModifierRoutes } from './dishModifiers';
import { dishVatRoutes } from './dishVat';
import { fiscalRoutes } from './fiscal';
import { guestMenuRoutes } from './guestMenu';
import { guestOrderRoutes } from './guestOrders';
import { guestPaymentRoutes } from './guestPayments';
import { guestTakeawayRoutes } from './guestTakeaway';
import { guestVoiceRoutes } from './guestVoices';
import { hotelRoutes } from './hotel';
import { inventoryRoutes } from './inventory';
import { Platform, type PlatformOptions } from './kit/platform';
import { Server } from './kit/server';
import { mediaRoutes } from './media';
import { loyaltyRoutes } from './loyalty';
import { menuLocaleRoutes } from './menuLocales';
import { menuTranslationRoutes } from './menuTranslation';
import { mobileAppRoutes } from './mobileApp';
import { notificationRoutes } from './notifications';
import { orderPinRoutes } from './orderPin';
import { servePages } from './pages';
import { panelRoutes } from './panel';
import { postPaymentRoutes } from './postPayment';
import { pushRoutes } from './push';
import { siteRoutes } from './site';
import { splitBillRoutes } from './splitBills';
import { staffOrderRoutes } from './staffOrders';
import { stripeRoutes } from './stripe';
import { tableRoutes } from './tables';
import { takeawayRoutes } from './takeaway';
import { testPaymentRoutes } from './testPayments';
import { uploadRoutes } from './uploads';
import { venueRoutes } from './venues';
import { visibilityRoutes } from './visibility';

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
