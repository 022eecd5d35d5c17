import { deviceTexts } from '../core/browserTexts';
import type { OrderType } from './orderTerms';
import type { TableLink } from './tableLink';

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

/** At the table one bill grows, and each guest's charges are in it once. What is taken away is paid by itself. */
export function addToBill(bill: OpenBill | undefined, order: OpenBill): OpenBill {
  if (!bill || bill.orderType !== 'TABLE' || order.orderType !== 'TABLE') return order;
  const isPaidByPerson = bill.ayce && order.ayce;
  return {
    ...order,
    dishesCents: isPaidByPerson ? order.dishesCents : bill.dishesCents + order.dishesCents,
    chargesCents: Math.max(bill.chargesCents, order.chargesCents),
    guests: Math.max(bill.guests, order.guests),
  };
}

const LASTS = 6 * 60 * 60 * 1000;
const billKey = ({ table, qrToken }: TableLink) => `tableBill:${table}:${qrToken}`;

export const openBillStore = {
  read(link: TableLink): OpenBill | undefined {
    try {
      const bill = JSON.parse(deviceTexts.read(billKey(link)) ?? '') as OpenBill;
      return Date.now() - bill.ts < LASTS ? bill : undefined;
    } catch {
      return undefined;
    }
  },
  write: (link: TableLink, bill: OpenBill | undefined) =>
    deviceTexts.write(billKey(link), bill && JSON.stringify(bill)),
};
