import type { SessionMode } from '../../cassa/cassaModel';
import { postRecord } from '../../core/http/apiClient';
import { isRefused } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { createRequestIds } from '../../core/http/requestIds';
import { keepDraft, readDraft } from '../../core/session/drafts';
import { eurosToCents } from '../../core/text/money';
import type { DeliveryInfo } from '../bill/tableCheckoutModel';
import { askForBill } from '../bill/billRequests';
import type { SentOrder } from '../bill/visitModel';
import { visitStore } from '../bill/visitStore';
import { cartOrderLines, cartTotal, type Cart, type OrderLine } from '../cart/publicCart';
import { publicPath } from '../publicPaths';
import type { TableLink } from '../tableLink';
import { coursesOf, latestCourse } from './courseProgressModel';
import { type OrderTerms, type OrderType, unansweredOrderName } from './orderTerms';
import { courseProgressQuery } from './tableOrderApi';
import { HeldBackError } from './tableOrderModel';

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
  mode: SessionMode;
  guestCount: number | undefined;
  deviceToken: string;
}

/** What the visit will remember of it, and how its guest wants to pay. */
type PlacedOrder = Pick<SentOrder, 'orderType' | 'mode' | 'guests' | 'dishesCents'> &
  Pick<OrderTerms, 'billBy' | 'receiptEmail'>;
type UnansweredOrder = PlacedOrder & { clientRequestId: string };

function tableOrderRequest(order: TableOrder): TableOrderRequest {
  const { link, pin, terms, cart, mode, guestCount, deviceToken } = order;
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
    ...(mode === 'AYCE' && { ayceMode: true }),
    ...(guestCount && { guestCount }),
    ...(deviceToken && { deviceToken }),
  };
}

const requestIdsOf = ({ slug, table }: TableLink) => createRequestIds(`table:${slug}:${table}`);

/** The order has arrived, whatever becomes of it: staff are asked for the bill that was ordered with it. */
function noteArrival(link: TableLink, orderId: number, placed: PlacedOrder): void {
  const { orderType, mode, guests, dishesCents, billBy, receiptEmail } = placed;
  keepDraft(unansweredOrderName(link));
  visitStore.addOrder(link, { orderId, orderType, mode, guests, dishesCents });
  if (billBy) void askForBill(link, orderId, billBy, receiptEmail);
}

/**
 * An order whose answer was lost may have arrived all the same. Then it is among the courses of this phone, and
 * becomes a part of the visit: its cover charge is counted and its bill can be paid.
 */
export async function findArrivedOrder(link: TableLink, deviceToken: string): Promise<string | undefined> {
  const sent = readDraft(unansweredOrderName(link)) as UnansweredOrder | undefined;
  // Without a token the server answers with the orders of the whole table.
  if (!sent || !deviceToken) return undefined;
  const progress = await queryClient.fetchQuery(courseProgressQuery(link, deviceToken));
  const known = visitStore.read(link).orders.map(({ orderId }) => orderId);
  const arrived = latestCourse(coursesOf(progress).filter(({ orderId }) => !known.includes(orderId)));
  if (!arrived) return undefined;
  noteArrival(link, arrived.orderId, sent);
  requestIdsOf(link).forget();
  return 'Il tuo ordine di prima è arrivato. Invia solo ciò che vuoi in più.';
}

export type SendTableOrder = typeof sendTableOrder;

export async function sendTableOrder(order: TableOrder): Promise<{ id: number }> {
  const { link, mode, guestCount, cart, deviceToken } = order;
  const { orderType, billBy, receiptEmail } = order.terms;
  const name = unansweredOrderName(link);
  const placed = { orderType, mode, guests: guestCount ?? 1, billBy, receiptEmail };
  const answer = await requestIdsOf(link).send(tableOrderRequest(order), async (body) => {
    const { clientRequestId } = body;
    // Under the same id it is stored once. Under another one, the order before must not have arrived.
    const isRepeated = readDraft(name)?.clientRequestId === clientRequestId;
    const arrived = isRepeated ? undefined : await findArrivedOrder(link, deviceToken);
    if (arrived) throw new HeldBackError(arrived);
    // Without a network nothing leaves the device.
    if (navigator.onLine) keepDraft(name, { ...placed, clientRequestId } satisfies UnansweredOrder);
    return postRecord<{ id: number }>(publicPath(link.slug, 'orders'), body).catch((error: unknown) => {
      if (isRefused(error) && !isRepeated) keepDraft(name);
      throw error;
    });
  });
  const dishesCents = mode === 'AYCE' ? undefined : eurosToCents(cartTotal(cart));
  noteArrival(link, answer.id, { ...placed, dishesCents });
  return answer;
}
