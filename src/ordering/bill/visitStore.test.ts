/*
 * Puts damaged text into the browser's storage, adds an order through the store and reads the
 * visit back. Sound entries must survive, and damaged ones must neither throw nor block the new
 * order.
 */
import { expect, it } from 'vitest';
import type { TableLink } from '../tableLink';
import { visitStore } from './visitStore';

const LINK = { slug: 'osteria', table: '4', qrToken: 'qr' } as TableLink;
const ORDER = { orderId: 7, orderType: 'TABLE', mode: 'NORMAL', guests: 1 } as const;
/**
 * Needs a current `ts`, because the store drops entries older than six hours.
 */
const stored = (fields = {}) => ({ ...ORDER, ts: Date.now(), ...fields });

it.each([
  ['truncated data', '{"orders":[{"ord', [8]],
  ['data that is not a record', 'null', [8]],
  [
    'damaged orders next to a valid one',
    JSON.stringify({ orders: [null, stored({ orderId: {} }), stored(), stored({ askedFor: 3 })], share: 1 }),
    [7, 8],
  ],
])('the visit survives %s', (_what, text, orderIds) => {
  // The key must equal the one that the store builds from LINK's table and QR token, or the
  // damaged text would never be read.
  localStorage.setItem('tableVisit:4:qr', text);
  visitStore.addOrder(LINK, { ...ORDER, orderId: 8 });
  const { orders, share } = visitStore.read(LINK);
  expect([orders.map(({ orderId }) => orderId), share]).toEqual([orderIds, undefined]);
});
