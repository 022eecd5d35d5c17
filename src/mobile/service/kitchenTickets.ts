import { readChoice, saveChoice } from '../../core/theme/deviceChoice';
import { KDS_STATIONS, type KdsStation } from '../../menu/categories/kitchenStations';
import {
  byTimeSent,
  groupOrdersByTable,
  isOfNoStation,
  isOfThisService,
} from '../../service/kitchen/kitchenModel';
import { orderNoticeTitle, type Order } from '../../service/orders/ordersModel';
import type { OrderStatus } from '../../service/orders/orderStatus';
import { stepLabel } from '../../service/orders/orderTexts';

/** What hangs at the pass: a ticket for each open order. */

export interface KitchenTicket {
  order: Order;
  /** Its place among the orders of its table. */
  course: number;
}

/** The tickets of this service, oldest first. A station sees only the orders with a dish of its own. */
export function kitchenTickets(
  orders: readonly Order[],
  stationFilter: KdsStation | undefined,
  time: number,
): KitchenTicket[] {
  const now = new Date(time);
  return groupOrdersByTable(
    orders.filter((order) => isOfThisService(order, now)),
    { stationFilter, now },
  )
    .flatMap((table) => table.orders.map((order, index) => ({ order, course: index + 1 })))
    .toSorted((left, right) => byTimeSent(left.order, right.order));
}

/** Whoever stands at this station doesn't see them. */
export const ticketsOfNoStation = (orders: readonly Order[], station: KdsStation, time: number) =>
  kitchenTickets(orders, undefined, time).filter(({ order }) => isOfNoStation(order, station));

export const KITCHEN_STATION_STORAGE_KEY = 'brisko:mobile:stazione-cucina';

/** The station where this phone stands; none for all of them. */
export const readKitchenStation = () => readChoice(KITCHEN_STATION_STORAGE_KEY, KDS_STATIONS);
export const storeKitchenStation = (station: KdsStation | undefined) =>
  saveChoice(KITCHEN_STATION_STORAGE_KEY, station);

/** Read from two metres. */
export const ticketActionLabel = (target: OrderStatus) => stepLabel(target).toUpperCase();

/** How the banner names a step that waits for the network. */
export const queuedStepLabel = (order: Order, target: OrderStatus) =>
  `${ticketActionLabel(target)} — ${order.tableNumber === null ? orderNoticeTitle(order) : `tavolo ${order.tableNumber}`}`;
