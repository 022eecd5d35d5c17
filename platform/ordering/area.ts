import type { Area } from '../kit/area';
import { guestFeedbackRoutes } from './guestFeedback';
import { guestMenuRoutes } from './guestMenu';
import { guestOrderRoutes } from './guestOrders';
import { guestPaymentRoutes } from './guestPayments';
import { guestTakeawayRoutes } from './guestTakeaway';
import { guestKioskRoutes, kioskDeskRoutes } from './kiosk';
import { postPaymentRoutes } from './postPayment';
import { splitBillRoutes } from './splitBills';

export const orderingArea: Area = {
  routes: [
    guestMenuRoutes,
    guestOrderRoutes,
    guestPaymentRoutes,
    guestTakeawayRoutes,
    guestKioskRoutes,
    kioskDeskRoutes,
    guestFeedbackRoutes,
    postPaymentRoutes,
    splitBillRoutes,
  ],
};
