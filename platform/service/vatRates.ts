import { eurosToCents } from '../../src/core/text/money';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import type { Order, OrderItem } from '../../src/service/orders/ordersModel';
import type { Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';

/** The VAT rate for cover charges, and for dishes without a rate of their own. */
export const USUAL_RATE = 10;

/**
 * VAT rates for takeaway, which is taxed as goods and not as a service. Dishes without a class get the highest rate.
 */
const GOODS_RATES: Partial<Record<string, number>> = {
  PANETTERIA_ORDINARIA: 4,
  LATTICINI: 4,
  BIBITA_ANALCOLICA: 22,
  SUCCO: 22,
  VINO: 22,
  SUPERALCOLICO: 22,
  CAFFE_CONFEZIONATO: 22,
};

function rateOf({ vatRate, vatClass }: Dish, orderType: Order['orderType']): number {
  if (!vatRate) return USUAL_RATE;
  // Codes such as "N2" mean no VAT, wherever the dish is eaten.
  if (orderType === 'TABLE' || !Number(vatRate)) return Number(vatRate) || 0;
  return vatClass ? (GOODS_RATES[vatClass] ?? USUAL_RATE) : 22;
}

/** Returns the VAT rates by dish ID. Orders store them, because the menu may change before the accounts are done. */
export function vatRatesOf(
  venue: Venue,
  items: readonly OrderItem[],
  orderType: Order['orderType'] = 'TABLE',
): Record<number, number> {
  const ordered = new Set(items.map(({ dishId }) => dishId));
  const rates = dishes(venue)
    .where(({ id }) => ordered.has(id))
    .map((dish) => [dish.id, rateOf(dish, orderType)]);
  return Object.fromEntries(rates);
}

interface SoldOrder extends Pick<Order, 'items' | 'ayceMode'> {
  orderType?: Order['orderType'];
  chargesCents?: number;
  /** Missing on orders from before rates were stored. */
  vatRates?: Record<number, number>;
}

/** Returns the price and VAT rate of each line of an order. All you can eat is one line, with the total charge. */
export function dishSalesByRate(
  venue: Venue,
  { items, orderType, ayceMode, chargesCents = 0, vatRates }: SoldOrder,
) {
  if (ayceMode) return [{ rate: USUAL_RATE, cents: chargesCents }];
  const rates = vatRates ?? vatRatesOf(venue, items, orderType);
  return items.map(({ dishId, dishPrice, quantity }) => ({
    rate: rates[dishId] ?? USUAL_RATE,
    cents: eurosToCents(dishPrice) * quantity,
  }));
}
