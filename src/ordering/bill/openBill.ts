import { localStore } from '../../core/browserStorage';
import { asArray } from '../../core/text/values';
import type { OrderType } from '../table/orderTerms';
import type { TableLink } from '../tableLink';

/**
 * What this phone has ordered and not paid yet. It is kept on the phone, because browsers forget a page that
 * waits in a pocket for an hour, and because a guest may come back from the payment page without having paid.
 */
export interface OpenBill {
  /** The last order. Who asks for its bill gets what he ordered before with it. */
  orderId: number;
  orderType: OrderType;
  ayce: boolean;
  /** What a tip is reckoned from. Amounts are whole cents. */
  dishesCents: number;
  /** The cover charge, or the delivery. */
  chargesCents: number;
  /** For whom the cover charge is paid, else 1. */
  guests: number;
  /** When the last order was sent. */
  ts: number;
}

export const billCents = ({ dishesCents, chargesCents }: OpenBill) => dishesCents + chargesCents;

/**
 * At the table one bill grows, and each guest's charges are in it once. What is taken away or brought home is
 * paid by itself.
 */
export function addToBills(bills: readonly OpenBill[], order: OpenBill): OpenBill[] {
  const others = bills.filter(({ orderType }) => orderType !== 'TABLE');
  const table = bills.find(({ orderType }) => orderType === 'TABLE');
  if (!table || order.orderType !== 'TABLE') return [...bills, order];
  const isPaidByPerson = table.ayce && order.ayce;
  const grown = {
    ...order,
    dishesCents: isPaidByPerson ? order.dishesCents : table.dishesCents + order.dishesCents,
    chargesCents: Math.max(table.chargesCents, order.chargesCents),
    guests: Math.max(table.guests, order.guests),
  };
  return [grown, ...others];
}

const LASTS = 6 * 60 * 60 * 1000;
const billKey = ({ table, qrToken }: TableLink) => `openBills:${table}:${qrToken}`;

export const openBillStore = {
  read(link: TableLink): OpenBill[] {
    try {
      const bills = asArray<OpenBill>(JSON.parse(localStore.read(billKey(link)) ?? '[]'));
      return bills.filter(({ ts }) => Date.now() - ts < LASTS);
    } catch {
      return [];
    }
  },
  write: (link: TableLink, bills: readonly OpenBill[]) =>
    localStore.write(billKey(link), bills.length > 0 ? JSON.stringify(bills) : undefined),
};
