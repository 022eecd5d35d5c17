/*
 * Checks that an order whose first attempt got no answer stays stored as unanswered when its
 * repeat is refused.
 */
import { expect, it } from 'vitest';
import { HttpError } from '../../core/http/send';
import { readDraft } from '../../core/session/drafts';
import { mockServer, NO_NETWORK } from '../../testing/mockServer';
import { unansweredOrderName } from './orderTerms';
import { sendTableOrder } from './sendTableOrder';

it('a takeaway order keeps its pickup time, and stays unconfirmed if only the retry was refused', async () => {
  const link = { slug: 'osteria', table: '12', qrToken: 'abc' };
  const terms = { orderType: 'TAKEAWAY', requestedTime: '2026-03-05T20:00' } as const;
  const answers = [NO_NETWORK, { status: 409 }] as const;
  // Looks up the answer by the request's position: the first gets no network, the second a 409.
  const asked = mockServer(({ body }) => answers[asked.findIndex((one) => one.body === body)] ?? {});
  const cart = [{ key: '1', dishId: 1, dishName: 'Margherita', price: 8, quantity: 1 }];
  const send = () =>
    sendTableOrder({ link, pin: '1', terms, cart, mode: 'NORMAL', guestCount: undefined, deviceToken: '' });
  await expect(send()).rejects.toBeInstanceOf(HttpError);
  await expect(send()).rejects.toBeInstanceOf(HttpError);
  expect(asked.map(({ body }) => body)).toMatchObject([terms, terms]);
  // The refusal concerns the repeat only. The first attempt may have arrived, so its draft must
  // remain for findArrivedOrder.
  expect(readDraft(unansweredOrderName(link))).toBeDefined();
});
