import type { PaymentMethod } from '../../cassa/cassaModel';
import type { DeliveryInfo } from '../bill/tableCheckoutModel';
import type { TableLink } from '../tableLink';

export type OrderType = 'TABLE' | 'TAKEAWAY' | 'DELIVERY';

/** How the guest wants to have what he orders. */
export interface OrderTerms {
  orderType: OrderType;
  delivery?: DeliveryInfo;
  /** As soon as possible without one. */
  requestedTime?: string;
  /** How staff are asked for the bill, as soon as the order is there. */
  billBy?: Exclude<PaymentMethod, 'STRIPE'>;
  /** Where the bill's receipt goes, if the venue sends any. */
  receiptEmail?: string;
}

export const AT_THE_TABLE: OrderTerms = { orderType: 'TABLE' };

/** Under this name the guest's terms wait while he goes back for another dish, until the order is taken. */
export const termsDraftName = ({ slug, table }: TableLink) => `order-terms:${slug}:${table}`;

/** Under this name the tab keeps what it has sent, until the server answers. */
export const unansweredOrderName = ({ slug, table }: TableLink) => `unanswered-order:${slug}:${table}`;
