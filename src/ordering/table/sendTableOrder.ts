import { postRecord } from '../../core/http/apiClient';
import { createRequestIds } from '../../core/http/requestIds';
import type { DeliveryInfo } from '../bill/tableCheckoutModel';
import { cartOrderLines, type Cart, type OrderLine } from '../cart/publicCart';
import { publicPath } from '../publicPaths';
import type { TableLink } from '../tableLink';
import type { OrderTerms, OrderType } from './orderTerms';

/** The order's request. Its code comes with the dialogs that send it: the page is there sooner without. */

interface TableOrderRequest extends Partial<DeliveryInfo> {
  tableId: number;
  qrToken: string;
  pin: string | null;
  /** It is paid by card at once. */
  skipPin?: true;
  items: OrderLine[];
  customerNotes: string;
  orderType: OrderType;
  requestedTime?: string;
  ayceMode?: true;
  /** For the cover charge. */
  guestCount?: number;
  deviceToken?: string;
}

export interface TableOrder {
  link: TableLink;
  /** Null for an order that is paid by card at once. */
  pin: string | null;
  terms: OrderTerms;
  cart: Cart;
  ayce: boolean;
  guestCount: number | undefined;
  deviceToken: string;
}

function tableOrderRequest(order: TableOrder): TableOrderRequest {
  const { link, pin, terms, cart, ayce, guestCount, deviceToken } = order;
  return {
    tableId: Number(link.table),
    qrToken: link.qrToken,
    pin,
    ...(pin === null && { skipPin: true }),
    items: cartOrderLines(cart),
    customerNotes: '',
    orderType: terms.orderType,
    ...(terms.requestedTime && { requestedTime: terms.requestedTime }),
    ...terms.delivery,
    ...(ayce && { ayceMode: true }),
    ...(guestCount && { guestCount }),
    ...(deviceToken && { deviceToken }),
  };
}

export type SendTableOrder = typeof sendTableOrder;

export function sendTableOrder(order: TableOrder): Promise<{ id: number }> {
  const { slug, table } = order.link;
  return createRequestIds(`table:${slug}:${table}`).send(tableOrderRequest(order), (body) =>
    postRecord(publicPath(slug, 'orders'), body),
  );
}
