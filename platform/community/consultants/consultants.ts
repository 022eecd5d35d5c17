/*
 * Keeps the consultants with their venues, and lets them enter the admin panels of those venues.
 * The `consultant` guard builds on the staff guard and adds the consultant's row to the request,
 * which the handlers then use. `venuesOf` works out each venue's figures afresh from its orders,
 * dishes, tables and commission events, and `estimateOf` adds up the commissions. Entering or
 * leaving a venue changes the venue of the current session and returns a new access token for it.
 */
import type {
  ConsultantAccount,
  ConsultantRestaurant,
} from '../../../src/community/consultants/consultantModel';
import { DAY, hourInItaly } from '../../kit/clock';
import type { Platform } from '../../kit/platform';
import { refuse } from '../../kit/refusal';
import { findSession, switchSession } from '../../kit/sessions';
import type { Guard, Server } from '../../kit/server';
import { platformTable, type Stored } from '../../kit/store';
import { dishes } from '../../menu/catalogue';
import { orders } from '../../service/orders';
import { diningTables } from '../../service/tables';
import { logAction } from '../../venue/actionLog';
import { isVisiting, ownerOf, staff, venueOf, type StaffRequest } from '../../venue/staff';
import { restaurants } from '../../venue/venues';
import { commissionEvents } from './commissionEvents';

/** Consultants, the venues that they recruited, and their access to the admin panels of these venues. */

export interface Consultant {
  id: number;
  /**
   * The staff account that the consultant logs in with. The guard finds the consultant through
   * this field, not through `id`.
   */
  accountId: number;
  /** The code that a venue enters when it signs up. */
  code: string;
  companyName: string;
  /**
   * Both the list of venues shown and the permission to enter them come from here.
   */
  venueIds: number[];
  switchEnabled: boolean;
}

export const consultants = platformTable<Consultant>('consultants');

export const COMMISSION_RATE = 0.3;
/** The monthly fee for each of a venue's lines of business, in euros without VAT. */
const MONTHLY_FEE = 49;

/**
 * Input is trimmed and put in upper case, so stored codes must be in upper case to be found.
 */
export const findConsultant = (platform: Platform, code = '') =>
  consultants(platform).find((row) => row.code === code.trim().toUpperCase());

/**
 * The new list is built from the row that is passed in, so that row must be up to date, or venues
 * added since would be lost. The sign-up event has an amount of 0: it appears in the history
 * without earning anything.
 */
export function tieVenue(platform: Platform, consultant: Stored<Consultant>, venueId: number): void {
  consultants(platform).change(consultant.id, { venueIds: [...consultant.venueIds, venueId] });
  commissionEvents(platform).add({
    consultantId: consultant.id,
    createdAt: platform.clock.now().toISOString(),
    restaurantId: venueId,
    restaurantName: restaurants(platform).get(venueId).name,
    eventType: 'SIGNUP',
    amount: 0,
    notes: null,
  });
}

/**
 * `staff()` runs first and deals with the login, so a valid staff account without a consultant row
 * gets the 403 here.
 */
export const consultant: Guard<StaffRequest & { consultant: Stored<Consultant> }> = (request) => {
  const known = staff()(request);
  const found = consultants(request.platform).find(({ accountId }) => accountId === known.member.id);
  return found ? { ...known, consultant: found } : refuse(403, 'Questo account non è un consulente.');
};

function describeVenue(platform: Platform, venueId: number): ConsultantRestaurant {
  const venue = venueOf(platform, venueId);
  const { id, name, slug, businessCategories } = restaurants(platform).get(venueId);
  // Sign-ups aren't payments, so they are left out. With the newest first, `payments[0]` is the
  // latest payment and `find` below gives the latest renewal.
  const payments = commissionEvents(platform)
    .where(({ restaurantId, eventType }) => restaurantId === venueId && eventType !== 'SIGNUP')
    .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt));
  const lastPaymentAt = payments[0]?.createdAt ?? null;
  // A venue that has never paid gets an age of 0, so it isn't marked as a churn risk. With a
  // payment, the risk starts after more than 35 days. The estimate below counts at least one line
  // of business: one gives 0.3 × 49 = 14.70 euros, and two give 29.40.
  const age = lastPaymentAt ? platform.clock.now().getTime() - Date.parse(lastPaymentAt) : 0;
  const month = platform.clock.today().slice(0, 7);
  return {
    id,
    name,
    slug,
    ownerEmail: ownerOf(venue)?.email ?? '',
    lastPaymentAt,
    lastRenewalAt: payments.find(({ eventType }) => eventType === 'RENEWAL')?.createdAt ?? null,
    churnRisk: age > 35 * DAY,
    ordersThisMonth: orders(venue).where(({ createdAt }) => hourInItaly(createdAt).day.startsWith(month))
      .length,
    dishCount: dishes(venue).all().length,
    tableCount: diningTables(venue).all().length,
    estimatedCommission: COMMISSION_RATE * MONTHLY_FEE * Math.max(1, businessCategories.length),
  };
}

/**
 * Ids whose venue no longer exists are skipped, because `describeVenue` needs the venue's row.
 */
export const venuesOf = (platform: Platform, { venueIds }: Stored<Consultant>) =>
  venueIds
    .filter((id) => restaurants(platform).find((venue) => venue.id === id))
    .map((id) => describeVenue(platform, id));

export const estimateOf = (venues: readonly ConsultantRestaurant[]) =>
  venues.reduce((sum, { estimatedCommission }) => sum + estimatedCommission, 0);

export function consultantRoutes(server: Server): void {
  server.get('/api/consultant/me', consultant, (request): ConsultantAccount => {
    const { platform, member } = request;
    // A venue counts as actively paying only if it has a payment and isn't a churn risk. One that
    // has never paid passes the risk test, so the payment must be checked too.
    const venues = venuesOf(platform, request.consultant);
    return {
      companyName: request.consultant.companyName,
      email: member.email,
      totalRestaurants: venues.length,
      activePayingRestaurants: venues.filter((venue) => venue.lastPaymentAt && !venue.churnRisk).length,
      estimatedMonthlyCommission: estimateOf(venues),
      commissionRate: COMMISSION_RATE,
      restaurantSwitchEnabled: request.consultant.switchEnabled,
    };
  });

  server.get('/api/consultant/restaurants', consultant, (request) =>
    venuesOf(request.platform, request.consultant),
  );

  // Moves the existing session instead of opening another. A `venueId` of null takes the
  // consultant back out of the venue.
  const switchTo = (request: Parameters<typeof consultant>[0], venueId: number | null) => {
    const session = findSession(request.platform, 'staff', request.header('Authorization'));
    return session
      ? { accessToken: switchSession(request.platform, session.id, venueId) }
      : refuse(401, 'Accedi per continuare.');
  };

  server.post('/api/consultant/switch/:id', consultant, (request) => {
    // Must come before the log entry and the switch, so that a refused attempt leaves no trace of
    // a visit.
    if (!request.consultant.switchEnabled || !request.consultant.venueIds.includes(request.id))
      refuse(403, 'Non puoi entrare nel pannello di questo locale.');
    // The venue in the request is replaced, so that the entry lands in the log of the venue being
    // entered.
    logAction(
      { ...request, venue: venueOf(request.platform, request.id) },
      { categoria: 'CONSULENTE', azioneDescrizione: 'Accesso al pannello' },
    );
    return switchTo(request, request.id);
  });

  server.post('/api/consultant/switch/back', consultant, (request) => switchTo(request, null));

  // Takes the plain staff guard, so owners and employees can ask too; they get null unless they
  // are visiting.
  server.get('/api/consultant/switch/status', staff(), (request) => ({
    switchedByConsultantId: isVisiting(request) ? request.member.id : null,
  }));
}
