import type { MiddlewareHandler } from 'hono';

/** How the platform answers the reads of a window, which asks for it in a header. */
export type Answers = 'whole' | 'refused' | 'thinned';
export const ANSWERS_HEADER = 'X-Walk-Answers';

/** Never refused, because no screen would open without them. */
const SESSION_READS = /^\/api\/(csrf|(customer\/)?auth\/)/;

/** The only fields that a server must send for orders, bills and bookings. Even an order's total may be missing. */
const FIELDS: Record<string, string> = {
  '/api/orders':
    'id tableNumber status createdAt updatedAt items paymentStatus orderType requestedTime source isKiosk kioskQueueNumber guestCount ayceMode ayceTableTotal menuEventId menuEventTitle reservationId customerNotes customerAllergens',
  '/api/restaurant/cassa':
    'id status requestedAt tableNumber orderType requestedTime reservationId reservationDate reservationTime guestsCount splitSessionId sessionMode coverCount splitPaidCovers splitGuestCount paymentMethod total caparraAlreadyPaidCents tipAmountCents discountCents notes receiptStatus',
  '/api/reservations':
    'id guestName status reservationDate reservationTime guestsCount guestPhone guestEmail notes tableId tableNumber menuEventId menuEventTitle fixedMenuName menuChoiceTiming selectedDishes paymentRequestId paymentStatus paymentMethod amountPaidCents caparraCents tipAmountCents discountCents receiptStatus',
  '/api/beach/reservations':
    'id umbrellaId umbrellaNumber umbrellaRowLabel reservationDate endDate guestName guestPhone guestEmail lettiniRequested status paymentMode depositCents',
  '/api/beach/orders':
    'id umbrellaId umbrellaNumber umbrellaRowLabel status createdAt totalCents discountCents guestNote items',
};

/** Returns the value as a careless server may send it: empty texts and lists as null, and null fields left out. */
function thin(value: unknown): unknown {
  if (Array.isArray(value)) return value.map((item, index) => thin(index % 2 ? withoutLists(item) : item));
  if (value === null || typeof value !== 'object') return value;
  const sent = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(sent.map(([name, field]) => [name, isEmpty(field) ? null : thin(field)]));
}

const isEmpty = (field: unknown) => field === '' || (Array.isArray(field) && field.length === 0);

/** Sets a record's lists to null. This is done to every second one, because the demo's lists are rarely empty. */
function withoutLists(item: unknown): unknown {
  if (item === null || typeof item !== 'object' || Array.isArray(item)) return item;
  const fields = Object.entries(item).map(([name, field]) => [name, Array.isArray(field) ? null : field]);
  return Object.fromEntries(fields);
}

function thinAnswer(path: string, answer: unknown): unknown {
  const fields = FIELDS[path]?.split(' ');
  if (!fields || !Array.isArray(answer)) return thin(answer);
  const known = ([name]: [string, unknown]) => fields.includes(name);
  return thin(answer.map((record: object) => Object.fromEntries(Object.entries(record).filter(known))));
}

export const answerAsAsked: MiddlewareHandler = async (context, next) => {
  const { method, path } = context.req;
  const answers = method === 'GET' ? context.req.header(ANSWERS_HEADER) : undefined;
  if (answers === 'refused' && !SESSION_READS.test(path)) return context.json({}, 503);
  await next();
  if (answers === 'thinned' && context.res.headers.get('Content-Type')?.startsWith('application/json')) {
    context.res = Response.json(thinAnswer(path, await context.res.json()), context.res);
  }
  return undefined;
};
