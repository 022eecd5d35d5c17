/*
 * Joins the cash desk's routes, venue fields and demo data into one area. The seed turns on
 * receipts for both demo venues, then creates bills for only one of them.
 */
import type { Area } from '../kit/area';
import { restaurants } from '../venue/venues';
import { cassaRoutes } from './cassa';
import { createBills, createPastBills } from './demo/bills';
import { changeFiscalCredentials } from './fiscal';
import { fiscalSetupRoutes } from './fiscalSetup';
import { pendingChoiceRoutes } from './pendingChoices';
import { providerConsentRoutes } from './providerConsents';
import { receiptRoutes } from './receipts';
import { reportRoutes } from './report';
import { stripeRoutes } from './stripe';
import { testPaymentRoutes } from './testPayments';
import { paymentFields } from './venueFields';

/**
 * Shared by the demo venues. The VAT number is added for each one, since it differs by venue.
 */
const ISSUES_RECEIPTS = { configured: true, enabled: true, pemStatus: 'online', invoiceEnabled: true };

export const cassaArea: Area = {
  routes: [
    cassaRoutes,
    fiscalSetupRoutes,
    pendingChoiceRoutes,
    providerConsentRoutes,
    receiptRoutes,
    reportRoutes,
    stripeRoutes,
    testPaymentRoutes,
  ],
  venueFields: [paymentFields],
  seed({ platform, osteria, belvedere }) {
    for (const venue of [osteria, belvedere]) {
      const { vatNumber } = restaurants(platform).get(venue.id);
      changeFiscalCredentials(venue, { ...ISSUES_RECEIPTS, vatNumber });
    }
    // Bills come after the loop, so the venue's fiscal settings are already in place when they are
    // created.
    createPastBills(platform, osteria);
    createBills(platform, osteria);
  },
};
