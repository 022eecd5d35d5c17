/*
 * Sets the starting values of a venue's service settings, such as cover charge, all you can eat,
 * takeaway and delivery. Only the switch for anonymous notes is writable through this definition;
 * the takeaway capacity has its own endpoint in `takeaway.ts`.
 */
import { flag } from '../kit/fields';
import { writable, type VenueFields } from '../kit/venueFields';

export const serviceFields: VenueFields = {
  defaults: {
    orderPinUpdatedAt: null,
    copertoCents: 0,
    anonymousNotesEnabled: false,
    ayceEnabled: false,
    aycePrice: null,
    ayceDefaultMaxPerTable: null,
    ayceBlockReorder: false,
    ayceMaxPendingOrders: null,
    ayceAlertThreshold: null,
    takeawayEnabled: false,
    slotIntervalMinutes: null,
    maxOrdersPerSlot: null,
    deliveryFeatureEnabled: false,
    deliveryEnabled: false,
    deliveryMinOrderCents: 0,
    deliveryRadiusKm: null,
    deliveryFeeCents: 0,
    deliveryEstimatedMinutes: null,
    deliveryFeeBands: [],
  },
  writable: writable(['RESTAURANT_SETTINGS'], { anonymousNotesEnabled: flag }),
};
