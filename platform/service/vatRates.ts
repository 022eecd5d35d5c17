import { eurosToCents } from '../../src/core/text/money';
import type { Order, OrderItem } from '../../src/service/orders/ordersModel';
import type { Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';

/** For cover charges, and for dishes whose rate nobody has chosen. */
export const USUAL_RATE = 10;

/** The VAT rates of dishes that are being ordered. The order keeps them: the menu may change before the year's books. */
export function vatRatesOf(venue: Venue, items: readonly OrderItem[]): Record<number, number> {
  const ordered = new Set(items.map(({ dishId }) => dishId));
  const rates = dishes(venue)
    .where(({ id }) => ordered.has(id))
    .map(({ id, vatRate }) => [id, vatRate ? Number(vatRate) || 0 : USUAL_RATE]);
  return Object.fromEntries(rates);
}

interface SoldOrder extends Pick<Order, 'items' | 'ayceMode'> {
  chargesCents?: number;
  /** Absent on orders of before they were kept. */
  vatRates?: Record<number, number>;
}

/** What the dishes of an order cost, and at which rate. All you can eat is sold at its price for each person. */
export function dishSalesByRate(venue: Venue, { items, ayceMode, chargesCents = 0, vatRates }: SoldOrder) {
  if (ayceMode) return [{ rate: USUAL_RATE, cents: chargesCents }];
  const rates = vatRates ?? vatRatesOf(venue, items);
  return items.map(({ dishId, dishPrice, quantity }) => ({
    rate: rates[dishId] ?? USUAL_RATE,
    cents: eurosToCents(dishPrice) * quantity,
  }));
}
