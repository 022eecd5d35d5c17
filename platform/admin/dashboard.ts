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

/** How the venue stands, counted from its records. */

export function dashboardRoutes(server: Server): void {
  server.get('/api/dashboard/stats', staff('DASHBOARD'), ({ platform, venue }) =>
    countVenue(venue, todayInRome(platform.clock.now())),
  );
}

const isPending = ({ status }: { status: string }) => status === 'PENDING';

/** All you can eat asks nobody for how many he orders: each phone is one, whom staff may have counted already. */
function countParty(placed: readonly Stored<StoredOrder>[]): number {
  const phones = placed
    .filter(({ deviceToken }) => deviceToken)
    .map((order) => (order.ayceMode ? { ...order, guestCount: order.guestCount ?? 1 } : order));
  return Math.max(countGuests(placed, 0), countGuests(phones, 0));
}

/** Who orders again before his table is freed is the same guest; who does so from another phone is another one. */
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
    // It leads to the restaurant's orders. Where there is no restaurant, all orders come from the umbrellas.
    pendingOrders: hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories)
      ? allOrders.filter(isPending).length
      : beachOrders(venue).where(({ status }) => status === 'RICEVUTO').length,
    // As the statistics name it: what was ordered, paid or not.
    totalRevenue: valueOf(allOrders) / 100,
    totalReservations: booked.length,
    pendingReservations: booked.filter(isPending).length,
    totalTables: diningTables(venue).all().length,
    totalDishes: dishes(venue).all().length,
    totalCategories: categories(venue).all().length,

    // The owner compares it with the cash desk's report, and with what the statistics call paid.
    todayRevenue: incomeCentsWithin(venue, { from: today, to: today }) / 100,
    todayOrders: salesWithin(venue, { from: today, to: today }).length,
    todayCovers: countCovers(todaysOrders),
    occupiedTables: serviceStatuses(venue).size,
    todayReservations: bookedDays(venue).filter((day) => day === today).length,
  };
}
