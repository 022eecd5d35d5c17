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

/** Sends an order. This code is loaded with the dialogs that use it, so that the page itself appears sooner. */

interface TableOrderRequest extends Partial<DeliveryInfo> {
  tableId: number;
  qrToken: string;
  pin: string | null;
  /** Set if the order is paid by card at once. */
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

export interface OrderToSend {
  link: TableLink;
  /** Null for an order that is paid by card at once. */
  pin: string | null;
  terms: OrderTerms;
  cart: Cart;
  mode: SessionMode;
  guestCount: number | undefined;
  deviceToken: string;
}

/** The part of an order that the visit stores, and how the guest wants to pay. */
type PlacedOrder = Pick<SentOrder, 'orderType' | 'mode' | 'guests' | 'dishesCents'> &
  Pick<OrderTerms, 'billBy' | 'receiptEmail'>;
type UnansweredOrder = PlacedOrder & { clientRequestId: string };

function tableOrderRequest(order: OrderToSend): TableOrderRequest {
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

/** Adds an order that has arrived to the visit, and asks staff for the bill if the guest wanted that. */
function noteArrival(link: TableLink, orderId: number, placed: PlacedOrder): void {
  const { orderType, mode, guests, dishesCents, billBy, receiptEmail } = placed;
  keepDraft(unansweredOrderName(link));
  visitStore.addOrder(link, { orderId, orderType, mode, guests, dishesCents });
  if (billBy) void askForBill(link, orderId, billBy, receiptEmail);
}

/**
 * Checks whether an order has arrived although its answer was lost: it is then among this phone's courses. Adds it to
 * the visit, so that its cover charge counts and its bill can be paid, and returns a message for the guest.
 */
export async function findArrivedOrder(link: TableLink, deviceToken: string): Promise<string | undefined> {
  const sent = readDraft(unansweredOrderName(link)) as UnansweredOrder | undefined;
  // Without a token, the server returns the orders of the whole table.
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

export async function sendTableOrder(order: OrderToSend): Promise<{ id: number }> {
  const { link, mode, guestCount, cart, deviceToken } = order;
  const { orderType, billBy, receiptEmail } = order.terms;
  const name = unansweredOrderName(link);
  const placed = { orderType, mode, guests: guestCount ?? 1, billBy, receiptEmail };
  const answer = await requestIdsOf(link).send(tableOrderRequest(order), async (body) => {
    const { clientRequestId } = body;
    // With the same ID, the order is stored once. With another one, first check that the earlier order hasn't arrived.
    const isRepeated = readDraft(name)?.clientRequestId === clientRequestId;
    const arrived = isRepeated ? undefined : await findArrivedOrder(link, deviceToken);
    if (arrived) throw new HeldBackError(arrived);
    // Without a network, nothing is sent.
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
