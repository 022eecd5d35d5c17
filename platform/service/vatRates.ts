import { eurosToCents } from '../../src/core/text/money';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import type { Order, OrderItem } from '../../src/service/orders/ordersModel';
import type { Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';

/** For cover charges, and for dishes whose rate nobody has chosen. */
export const USUAL_RATE = 10;

/** What is taken home is sold as goods, and not as a service. Without a class the highest rate holds. */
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
  // "N2" and its like bear no VAT, wherever they are eaten.
  if (orderType === 'TABLE' || !Number(vatRate)) return Number(vatRate) || 0;
  return vatClass ? (GOODS_RATES[vatClass] ?? USUAL_RATE) : 22;
}

/** The VAT rates of dishes that are being ordered. The order keeps them: the menu may change before the year's books. */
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
  /** Absent on orders of before they were kept. */
  vatRates?: Record<number, number>;
}

/** What the dishes of an order cost, and at which rate. All you can eat is sold at its price for each person. */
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
