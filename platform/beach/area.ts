/*
 * Bundles the beach's route functions and its demo setup into one Area object. Nothing runs on
 * import: each route function waits to be given a server, and openLido the demo's platform and
 * venue.
 */
import type { Area } from '../kit/area';
import { beachBookingConfigRoutes } from './bookingConfig';
import { openLido } from './demo/lido';
import { guestBeachOrderRoutes } from './guestOrders';
import { layoutRoutes } from './layout';
import { beachOrderRoutes } from './orders';
import { rentalRoutes } from './rentals';
import { beachReservationRoutes } from './reservations';
import { umbrellaRoutes } from './umbrellas';

export const beachArea: Area = {
  routes: [
    beachBookingConfigRoutes,
    beachOrderRoutes,
    beachReservationRoutes,
    guestBeachOrderRoutes,
    layoutRoutes,
    rentalRoutes,
    umbrellaRoutes,
  ],
  seed: openLido,
};
