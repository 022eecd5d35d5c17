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

/** The kitchen has a ticket for each open order. */

export interface KitchenTicket {
  order: Order;
  /** The order's position among those of its table, starting at 1. */
  course: number;
}

/** Returns the tickets of this service, oldest first. A station only gets orders with one of its dishes. */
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

/** Returns the tickets that appear at no station, so that the cook at this one can be warned. */
export const ticketsOfNoStation = (orders: readonly Order[], station: KdsStation, time: number) =>
  kitchenTickets(orders, undefined, time).filter(({ order }) => isOfNoStation(order, station));

export const KITCHEN_STATION_STORAGE_KEY = 'brisko:mobile:stazione-cucina';

/** Returns the station where this phone is used, or undefined for all of them. */
export const readKitchenStation = () => readChoice(KITCHEN_STATION_STORAGE_KEY, KDS_STATIONS);
export const storeKitchenStation = (station: KdsStation | undefined) =>
  saveChoice(KITCHEN_STATION_STORAGE_KEY, station);

/** In capitals, because it is read from two metres away. */
export const ticketActionLabel = (target: OrderStatus) => stepLabel(target).toUpperCase();

/** Returns the text for a queued step in the outbox banner. */
export const queuedStepLabel = (order: Order, target: OrderStatus) =>
  `${ticketActionLabel(target)} — ${order.tableNumber === null ? orderNoticeTitle(order) : `tavolo ${order.tableNumber}`}`;
