import { confirmCheckouts } from './checkouts';
import { issueUnchosenReceipts } from './fiscalDocuments';
import { issueWaitingReceipts } from './fiscal';
import { confirmMandate } from './fiscalSetup';
import { guest } from '../ordering/guests';
import type { Platform } from '../kit/platform';
import type { Guard } from '../kit/server';
import type { Venue } from '../kit/store';
import { closeEmptyRequests } from './settlements';
import { staff } from '../venue/staff';

/** Brings payments up to date: handles reports from outside services, and everything whose time has passed. */
function catchUp(platform: Platform, venue: Venue): void {
  confirmCheckouts(platform);
  closeEmptyRequests(venue);
  issueUnchosenReceipts(platform, venue);
  confirmMandate(platform, venue);
  issueWaitingReceipts(platform, venue);
}

export const upToDate =
  <Known extends { venue: Venue }>(guard: Guard<Known>): Guard<Known> =>
  (request) => {
    const known = guard(request);
    catchUp(request.platform, known.venue);
    return known;
  };

/** Guards that bring payments up to date first, so that nobody sees outdated ones. */
export const payingGuest = upToDate(guest);
export const cashier = upToDate(staff('ORDERS_CASH'));
