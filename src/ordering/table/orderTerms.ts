import type { PaymentMethod } from '../../cassa/cassaModel';
import type { DeliveryInfo } from '../bill/tableCheckoutModel';
import type { TableLink } from '../tableLink';

export type OrderType = 'TABLE' | 'TAKEAWAY' | 'DELIVERY';

/** How the guest wants to get the order, and to pay for it. */
export interface OrderTerms {
  orderType: OrderType;
  delivery?: DeliveryInfo;
  /** Undefined for as soon as possible. */
  requestedTime?: string;
  /** How to ask staff for the bill, as soon as they have the order. */
  billBy?: Exclude<PaymentMethod, 'STRIPE'>;
  /** The email address for the receipt, if the venue sends any. */
  receiptEmail?: string;
}

export const AT_THE_TABLE: OrderTerms = { orderType: 'TABLE' };

/** Returns the name of the draft that keeps the guest's choices until the order is placed. */
export const termsDraftName = ({ slug, table }: TableLink) => `order-terms:${slug}:${table}`;

/** Returns the name of the draft that keeps a sent order until the server answers. */
export const unansweredOrderName = ({ slug, table }: TableLink) => `unanswered-order:${slug}:${table}`;
