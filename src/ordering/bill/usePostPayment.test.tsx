/*
 * Runs the payment-tracking hook against a mocked server with fake timers, and checks what a guest
 * sees after coming back from a card payment. Before each test, an unconfirmed payment is stored
 * on the phone. Tests without such a record must forget it before they call `arrive`, which sets
 * the address, renders the hook and lets the first answers in. After that, tests move the clock or
 * call the hook's actions, and then read its result, the stores or the recorded requests.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { HashRouter } from 'react-router';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { NO_NETWORK, mockServer, type Asked } from '../../testing/mockServer';
import { EMPTY_INVOICE_REQUEST } from '../../cassa/fiscal/invoiceRequest';
import { postPaymentStore } from './postPaymentStore';
import { usePostPayment } from './usePostPayment';
import { visitStore } from './visitStore';

const LINK = { slug: 'osteria', table: '12', qrToken: 'abc' };
/**
 * The part after `#`. A `session_id` goes in front of it, in the normal query string, while an
 * appended `&paid=1` ends up inside the hash.
 */
const ROUTE = '#/r/osteria/order?t=12&qr=abc';
/**
 * The pending fiscal choice is what makes the phase 'choice' instead of 'main'.
 */
const PAID = { paid: true, fiscalChoicePending: true, invoiceEligible: true };

let client: QueryClient;
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>
    <HashRouter useTransitions={false}>{children}</HashRouter>
  </QueryClientProvider>
);

const MARKER = { paymentRequestId: 7, mode: 'NORMAL', coverCount: 1, confirmed: false } as const;

/**
 * Advancing asynchronously also lets promises settle between timers, so even `pass(0)` delivers
 * answers that are ready.
 */
const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

beforeEach(() => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  client = new QueryClient();
  localStorage.clear();
  // Needs the fake clock from above, because `ts` identifies the payment that the hook follows.
  postPaymentStore.write(LINK, { ...MARKER, ts: Date.now() });
});

/** Opens the page at this address. `answer` returns the server's answer to the nth request. */
async function arrive(
  address: string,
  answer: (count: number, asked: Asked) => object | typeof NO_NETWORK,
  sharedIds: number[] = [],
) {
  window.history.replaceState(null, '', address);
  // Counts all requests together, so a verification also uses up a number.
  let count = 0;
  const asked = mockServer((question) => {
    count += 1;
    const data = answer(count, question);
    return data === NO_NETWORK ? NO_NETWORK : { data };
  });
  const { result } = renderHook(() => usePostPayment(LINK, 'telefono', sharedIds), {
    wrapper,
    reactStrictMode: false,
  });
  await pass(0);
  return { result, asked };
}

// The status only becomes paid once the verification has arrived. Reaching 'choice' without
// advancing the clock therefore shows that the session is verified before the first status read.
it('confirms a payment with the session ID from the URL, and then removes that from the URL', async () => {
  const verified: unknown[] = [];
  const { result } = await arrive(`/?session_id=s1${ROUTE}&paid=1`, (_count, { path, body }) => {
    if (path.endsWith('/verify-table-payment')) verified.push(body);
    return verified.length > 0 ? PAID : { paid: false };
  });
  expect(result.current.phase).toBe('choice');
  expect(window.location.href).toMatch(/\/#\/r\/osteria\/order\?t=12&qr=abc$/);
  expect(verified).toEqual([{ sessionId: 's1', tableId: 12, qrToken: 'abc' }]);
});

// Two table orders form one bill, so both are marked. A table order and a takeaway order are two
// bills, and as it isn't known which one was paid, `isPaid` stays undefined for both.
it.each([
  ['the only open bill still counts as paid', ['TABLE', 'TABLE'], [true, true]],
  ['neither of two open bills counts as paid', ['TABLE', 'TAKEAWAY'], [undefined, undefined]],
] as const)('if the phone has lost its record of the payment, %s', async (_what, orderTypes, paid) => {
  postPaymentStore.forget(LINK);
  for (const [orderId, orderType] of orderTypes.entries())
    visitStore.addOrder(LINK, { orderId, orderType, mode: 'NORMAL', guests: 1 });
  await arrive(`/?session_id=${orderTypes.join('-')}${ROUTE}&paid=1`, () => ({ paid: true }));
  expect(visitStore.read(LINK).orders.map(({ isPaid }) => isPaid)).toEqual(paid);
});

it('a share counts as paid even if the return opens in a browser without any record of it', async () => {
  postPaymentStore.forget(LINK);
  // With no orders on the phone, the shared order 31 is what makes this payment count as a share.
  await arrive(`/?session_id=share${ROUTE}&paid=1`, () => ({ paid: true }), [31]);
  expect(visitStore.read(LINK).share).toMatchObject({ isPaid: true, orderIds: [31] });
});

// A network failure isn't a 404, so the hook keeps its refetch interval. The 16 seconds leave time
// for the next read.
it('without a network, the outcome is unknown, and checked again automatically', async () => {
  let isOnline = false;
  const { result } = await arrive(`/${ROUTE}&paid=1`, () => (isOnline ? PAID : NO_NETWORK));
  await pass(11);
  expect(result.current).toMatchObject({ phase: undefined, outcome: 'unknown' });
  isOnline = true;
  await pass(16);
  expect(result.current).toMatchObject({ phase: 'choice', outcome: 'paid' });
});

// Without `paid=1` nothing promises a payment, so the status is read once and its answer counts
// immediately.
it.each([
  ['paid before closing the window', PAID, { phase: 'choice', outcome: 'paid' }],
  ['went back without paying', { paid: false }, { phase: undefined, outcome: 'unpaid' }],
])('a guest who %s sees the outcome when opening the page again', async (_how, answer, expected) => {
  const { result } = await arrive(`/${ROUTE}`, () => answer);
  expect(result.current).toMatchObject(expected);
});

// The query doesn't retry, so the first failure shows at once and the second request comes from
// the refetch interval.
it('after a failed read, a payment whose window was closed is checked again', async () => {
  const { result } = await arrive(`/${ROUTE}`, (count) => (count === 1 ? NO_NETWORK : PAID));
  expect(result.current.outcome).toBe('unknown');
  await pass(16);
  expect(result.current.outcome).toBe('paid');
});

it('an abandoned payment is not mistaken for the previous one', async () => {
  const { result } = await arrive(`/${ROUTE}&paid=1`, (count) => (count === 1 ? PAID : { paid: false }));
  act(() => result.current.decline());
  act(() => result.current.backToMenu());
  // The new ID gives the query another key, so the paid answer cached for payment 7 can't be used
  // for payment 8.
  postPaymentStore.write(LINK, { ...MARKER, paymentRequestId: 8, ts: Date.now() });
  // The guest comes back with the browser's Back button, which restores the page as it was.
  act(() => void window.dispatchEvent(new Event('pageshow')));
  // `pageshow` only has an effect because `backToMenu` has cleared the ended state, which turns
  // off looking again.
  await pass(1);
  expect(result.current).toMatchObject({ phase: undefined, outcome: 'unpaid' });
});

/**
 * The spaces around the VAT number check that it is trimmed before it is sent.
 */
const invoice = { ...EMPTY_INVOICE_REQUEST, wantInvoice: true, invoiceVat: ' 01234567897 ' };

it('guests can request an invoice in addition to the receipt', async () => {
  const { result, asked } = await arrive(`/${ROUTE}`, () => PAID);
  await act(() => result.current.requestInvoice(invoice, 'io@posta.example'));
  expect(asked.find(({ method }) => method === 'POST')?.body).toMatchObject({ invoiceVat: '01234567897' });
  expect(result.current.doneKind).toBe('invoice');
});

it('an invoice instead of the receipt ends the visit, and the phone forgets the payment', async () => {
  const { result, asked } = await arrive(`/${ROUTE}`, () => PAID);
  await act(() => result.current.chooseDocument('INVOICE', invoice, ' io@posta.example '));
  // The body has no `deviceToken`: in mode NORMAL it comes from the store, not from the 'telefono'
  // passed to the hook.
  expect(asked.find(({ method }) => method === 'POST')?.body).toEqual({
    tableId: 12,
    qrToken: 'abc',
    paymentRequestId: 7,
    choice: 'INVOICE',
    invoiceVat: '01234567897',
    customerEmail: 'io@posta.example',
  });
  expect(result.current).toMatchObject({ phase: 'done', doneKind: 'invoice' });
  expect(postPaymentStore.read(LINK)).toBeUndefined();
  // The payment is already forgotten, so only the ended state still holds the phase at 'done'.
  // Clearing it brings back the normal page.
  act(() => result.current.backToMenu());
  expect(result.current.phase).toBeUndefined();
});
