import type { DashboardStats } from '../../src/admin/dashboard/dashboardModel';
import { todayInRome } from '../../src/core/text/dates';
import { hasRestaurantVertical } from '../../src/venue/businessVerticals';
import { bookedDays, incomeCentsWithin, salesWithin, valueOf } from '../backoffice/sales';
import { beachOrders } from '../beach/beach';
import { categories, dishes } from '../menu/catalogue';
import { hourInItaly } from '../kit/clock';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { countGuests } from '../service/charges';
import { orders, serviceStatuses, type StoredOrder } from '../service/orders';
import { reservations } from '../reservations/reservations';
import { staff } from '../venue/staff';
import { diningTables } from '../service/tables';
import { restaurants } from '../venue/venues';

/** The dashboard's figures, calculated from the venue's records. */

export function dashboardRoutes(server: Server): void {
  server.get('/api/dashboard/stats', staff('DASHBOARD'), ({ platform, venue }) =>
    countVenue(venue, todayInRome(platform.clock.now())),
  );
}

const isPending = ({ status }: { status: string }) => status === 'PENDING';

/** Counts a party. For all you can eat, each phone is one guest, unless staff have already counted more. */
function countParty(placed: readonly Stored<StoredOrder>[]): number {
  const phones = placed
    .filter(({ deviceToken }) => deviceToken)
    .map((order) => (order.ayceMode ? { ...order, guestCount: order.guestCount ?? 1 } : order));
  return Math.max(countGuests(placed, 0), countGuests(phones, 0));
}

/** Counts today's guests. Until a table is freed, all orders from one phone are from the same guests. */
function countCovers(today: readonly Stored<StoredOrder>[]): number {
  const goesOn = (first: Stored<StoredOrder>, { tableNumber, createdAt }: Stored<StoredOrder>) =>
    tableNumber === first.tableNumber &&
    createdAt > first.createdAt &&
    (first.status !== 'TABLE_CLEARED' || createdAt < (first.updatedAt ?? ''));
  return today
    .filter((order) => order.tableNumber !== null && !today.some((first) => goesOn(first, order)))
    .map((first) => countParty([first, ...today.filter((order) => goesOn(first, order))]))
    .reduce((sum, guests) => sum + guests, 0);
}

function countVenue(venue: Venue, today: string): DashboardStats {
  const allOrders = orders(venue).all();
  const todaysOrders = allOrders.filter(({ createdAt }) => hourInItaly(createdAt).day === today);
  const booked = reservations(venue).all();
  return {
    totalOrders: allOrders.length,
    // This figure links to the restaurant's orders. A venue without a restaurant only has orders from umbrellas.
    pendingOrders: hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories)
      ? allOrders.filter(isPending).length
      : beachOrders(venue).where(({ status }) => status === 'RICEVUTO').length,
    // Like the sales in the statistics, this includes unpaid orders.
    totalRevenue: valueOf(allOrders) / 100,
    totalReservations: booked.length,
    pendingReservations: booked.filter(isPending).length,
    totalTables: diningTables(venue).all().length,
    totalDishes: dishes(venue).all().length,
    totalCategories: categories(venue).all().length,

    // This must match the cash desk's report and the paid amount in the statistics, because owners compare them.
    todayRevenue: incomeCentsWithin(venue, { from: today, to: today }) / 100,
    todayOrders: salesWithin(venue, { from: today, to: today }).length,
    todayCovers: countCovers(todaysOrders),
    occupiedTables: serviceStatuses(venue).size,
    todayReservations: bookedDays(venue).filter((day) => day === today).length,
  };
}
