/*
 * Bundles the customers' routes for the server and fills the demo with places and one customer.
 * The seed first gives the venues their towns, then adds the customer, and last links existing
 * orders to her, which needs the id of the new account.
 */
import type { Area } from '../kit/area';
import { orders } from '../service/orders';
import { geographyRoutes } from '../venue/geography';
import { accountDeletionRoutes } from './accountDeletion';
import { customerBookingRoutes } from './bookings';
import { appInvitationRoutes } from './appInvitation';
import { customerRoutes, customerAccounts } from './customers';
import { listPlaces } from './demo/places';
import { favoriteRoutes } from './favorites';
import { googleSignInRoutes } from './googleSignIn';
import { placeDetailRoutes } from './placeDetail';
import { placeSearchRoutes } from './placeSearch';

export const customerArea: Area = {
  routes: [
    customerBookingRoutes,
    customerRoutes,
    googleSignInRoutes,
    accountDeletionRoutes,
    favoriteRoutes,
    geographyRoutes,
    placeSearchRoutes,
    placeDetailRoutes,
    appInvitationRoutes,
  ],
  seed(demo) {
    listPlaces(demo);
    const giulia = customerAccounts(demo.platform).add({
      passwordHash: demo.passwordHash,
      failedAttempts: 0,
      lockedUntil: 0,
      email: 'cliente@orvetta.example',
      name: 'Giulia Ferri',
      emailVerified: true,
      adultDeclared: true,
      favoriteIds: [demo.osteria.id],
    });
    // Takeaway orders are matched to an account by `customerId` alone, so without this link they
    // would be missing from her bookings.
    for (const { id } of orders(demo.osteria).where(({ customerName }) => customerName === giulia.name))
      orders(demo.osteria).change(id, { customerId: giulia.id });
  },
};
