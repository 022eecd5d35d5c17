/*
 * Bundles the route groups for advance payments, confirmation links, bookings by guests and staff,
 * and settings into one area. Its seed is the function that books the demo's tables.
 */
import type { Area } from '../kit/area';
import { advancePaymentRoutes } from './advancePayments';
import { confirmationLinkRoutes } from './confirmationLinks';
import { takeBookings } from './demo/bookings';
import { guestRoomRoutes } from './guestRooms';
import { guestTableRoutes } from './guestTables';
import { guestUmbrellaRoutes } from './guestUmbrellas';
import { staffReservationRoutes } from './staffReservations';
import { reservationConfigRoutes } from './reservationConfig';

export const reservationsArea: Area = {
  routes: [
    advancePaymentRoutes,
    confirmationLinkRoutes,
    guestTableRoutes,
    guestUmbrellaRoutes,
    guestRoomRoutes,
    staffReservationRoutes,
    reservationConfigRoutes,
  ],
  seed: takeBookings,
};
