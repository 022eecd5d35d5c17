/*
 * Runs the order hooks together against a fake server and checks what ends up on the screen, in
 * the query cache and in the requests sent. `kept` stands for the server's orders, `say` delivers
 * a stream event and `openStream` reports that the stream has opened. The hooks share one query
 * client through `wrapper`, so a step taken by `useOrderActions` shows in the list of
 * `useOrderBoard`. Unless a test calls `openStream`, `ordersSync` vouches for no order, and a
 * press therefore reads the order's status before it sends anything.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import * as eventStream from '../../core/stream/eventStream';
import * as allOrders from './allOrders';
import type { Order } from './ordersModel';
import { useItemDeliveries } from '../kitchen/useItemDeliveries';
import { useOrderActions } from './useOrderActions';
import { useOrderBoard } from './useOrderBoard';

/**
 * The id doubles as the table number, and the times are fixed, so two calls with the same
 * arguments give equal orders that `toEqual` can compare.
 */
const order = (id: number, fields: Partial<Order> = {}): Order => ({
  id,
  tableNumber: id,
  status: 'CONFIRMED',
  createdAt: '2026-03-05T20:00:00Z',
  updatedAt: '2026-03-05T20:00:00Z',
  items: [],
  total: 0,
  orderType: 'TABLE',
  ...fields,
});

let client: QueryClient;
/**
 * Looked up at each read, so a test changes the server's state by assigning a new list, without
 * another mock.
 */
let kept: Order[];
/** Sends an event from the server's stream. */
let say: (event: string, data: object) => void;
let openStream: () => void;

beforeEach(() => {
  client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  kept = [order(1)];
  vi.spyOn(apiClient, 'get').mockImplementation(async (path) => ({
    data: path.startsWith('/api/orders') ? kept : [],
  }));
  // Captures the board's handlers, so `say` and `openStream` work only once a board is rendered.
  // Data is turned into JSON because the handlers take the raw text of an event.
  vi.spyOn(eventStream, 'authenticatedSse').mockImplementation((_path, handlers, onOpen) => {
    say = (event, data) => act(() => handlers[event]?.(JSON.stringify(data)));
    openStream = () => act(() => onOpen?.());
    return () => undefined;
  });
});

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

/**
 * Waits for exactly one order, so `kept` must hold one when this is called. `states` reads the
 * latest render each time, which lets it be polled in `waitFor`.
 */
async function showBoard() {
  const onNewOrder = vi.fn<(order: Order) => void>();
  const { result } = renderHook(() => useOrderBoard({ onNewOrder }), { wrapper });
  await waitFor(() => expect(result.current.orders).toHaveLength(1));
  return { result, onNewOrder, states: () => result.current.orders.map(({ id, status }) => [id, status]) };
}

it('an event that arrives during a refresh is not lost', async () => {
  const { states, onNewOrder } = await showBoard();
  let answer = (_orders: Order[]) => {};
  // Holds back only the next read. The events below arrive while it is pending, and its answer
  // then knows neither order 2 nor the READY of order 1, so taking it over as it is would lose
  // both.
  vi.mocked(apiClient.get).mockReturnValueOnce(
    new Promise((resolve) => (answer = (data) => resolve({ data }))),
  );
  const reading = client.refetchQueries({ queryKey: ['orders'] });
  say('new-order', order(2, { status: 'PENDING' }));
  say('order-updated', { orderId: 1, status: 'READY' });
  await act(async () => {
    answer([order(1)]);
    await reading;
  });
  await waitFor(() =>
    expect(states()).toEqual([
      [2, 'PENDING'],
      [1, 'READY'],
    ]),
  );
  // The announcement comes after a short delay, hence the wait. The refresh must not add a second
  // one: the stream's order was already noted as known.
  await waitFor(() => expect(onNewOrder).toHaveBeenCalledOnce());
});

it('payments, which send no event, are refreshed even while new orders keep coming', async () => {
  // `waitFor` needs time to move on, so the fake clock also advances by itself.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const { result } = await showBoard();
  kept = [order(1, { paymentStatus: 'PAID' })];
  // The events come at about 20 and 40 seconds. A 30-second timer that each event restarted would
  // not have fired by then, while an independent one fires once in between.
  for (const id of [2, 3]) {
    await act(() => vi.advanceTimersByTimeAsync(20_000));
    say('new-order', order(id));
  }
  await waitFor(() => expect(result.current.orders.at(-1)?.paymentStatus).toBe('PAID'));
});

it('a deleted order, which sends no event, refreshes the tables', async () => {
  await showBoard();
  // Only a query that exists in the cache can be marked as invalidated.
  client.setQueryData(['tables'], []);
  // A closed order takes the place of the deleted one. The list still has one entry, so only the
  // number of open orders falls, from 1 to 0.
  kept = [order(0, { status: 'TABLE_CLEARED' })];
  await act(() => client.refetchQueries({ queryKey: ['orders'] }));
  await waitFor(() => expect(client.getQueryState(['tables'])?.isInvalidated).toBe(true));
});

it('a new status restarts the waiting time, and repeated or unrelated events do not change the order', async () => {
  await showBoard();
  const shown = () => client.getQueryData<Order[]>(['orders'])?.find(({ id }) => id === 1);
  const before = new Date().toISOString();
  say('order-updated', { orderId: 1, status: 'READY' });
  const changed = shown();
  // ISO strings in UTC sort by time, so comparing them as text is enough. A missing time becomes
  // an empty string and fails the check.
  expect((changed?.updatedAt ?? '') >= before).toBe(true);
  say('order-updated', { orderId: 1, status: 'READY' });
  say('new-order', order(2));
  // `toBe` demands the very same object, so even a copy with equal values would fail.
  expect(shown()).toBe(changed);
});

it('orders missed while the stream was down are loaded when it is back, and announced once', async () => {
  const { states, onNewOrder } = await showBoard();
  kept = [order(2), order(1, { status: 'DELIVERED' })];
  openStream();
  await waitFor(() =>
    expect(states()).toEqual([
      [2, 'CONFIRMED'],
      [1, 'DELIVERED'],
    ]),
  );
  await waitFor(() => expect(onNewOrder).toHaveBeenCalledExactlyOnceWith(order(2)));
  // The refresh has already announced order 2, so its late event is swallowed. Order 3 is news,
  // which makes two calls in all.
  say('new-order', order(2));
  say('new-order', order(3));
  await waitFor(() => expect(onNewOrder).toHaveBeenCalledTimes(2));
});

it('an old pending order is found once, without a sound, and survives later refreshes', async () => {
  // The pending order is more than a day old, because today's orders are kept in any case.
  const sent = (id: number) => new Date(Date.now() - (1600 - id) * 60_000).toISOString();
  const waiting = order(1, { status: 'PENDING', createdAt: sent(1), updatedAt: sent(1) });
  // Ids 500 down to 301, sent 1100 to 1299 minutes ago, so all within a day (1440 minutes). Order
  // 1 was sent 1599 minutes ago.
  kept = Array.from({ length: 200 }, (_, index) => 500 - index).map((id) =>
    order(id, { status: 'TABLE_CLEARED', createdAt: sent(id) }),
  );
  // The ordinary read answers with `kept`, which lacks the waiting order. It can only come from
  // here, and the single call expected below shows that later refreshes carry it over.
  const readAll = vi.spyOn(allOrders, 'readAllOrders').mockResolvedValue([...kept, waiting]);
  const onNewOrder = vi.fn<(order: Order) => void>();
  const { result } = renderHook(() => useOrderBoard({ onNewOrder }), { wrapper });
  await waitFor(() => expect(result.current.orders.at(-1)).toEqual(waiting));
  await act(() => client.refetchQueries({ queryKey: ['orders'] }));
  expect(result.current.orders).toEqual([...kept, waiting]);
  expect(readAll).toHaveBeenCalledOnce();
  expect(onNewOrder).not.toHaveBeenCalled();

  // Once it is closed, nothing holds the old order in the list, and the next refresh drops it.
  say('order-updated', { orderId: 1, status: 'TABLE_CLEARED' });
  await act(() => client.refetchQueries({ queryKey: ['orders'] }));
  expect(result.current.orders).toEqual(kept);
});

it('while the stream is down, pressing an outdated order sends nothing', async () => {
  const { states } = await showBoard();
  const request = vi.spyOn(apiClient, 'request');
  const { result } = renderHook(() => useOrderActions(order(1)), { wrapper });
  // The server moves on without an event, so both the screen and the pressed card still say
  // CONFIRMED.
  kept = [order(1, { status: 'TABLE_CLEARED' })];
  await act(() => result.current.move.run('READY'));
  await waitFor(() => expect(states()).toEqual([[1, 'TABLE_CLEARED']]));
  expect(request).not.toHaveBeenCalled();
});

it('without a network, a step is kept for later and shown at once, but a refused step changes nothing', async () => {
  const { states } = await showBoard();
  const keepForLater = vi.fn<() => Promise<boolean>>().mockResolvedValue(true);
  const onFailed = vi.fn<(message: string) => void>();
  const { result } = renderHook(() => useOrderActions(order(1), { keepForLater, onFailed }), { wrapper });

  // A refusal carries a response and is passed on as an error. The plain error after it has none
  // and counts as a lost network, which is when `keepForLater` is asked.
  const refusal = { response: { status: 403, data: { message: 'Non puoi.' } } };
  vi.spyOn(apiClient, 'request')
    .mockRejectedValueOnce(refusal)
    .mockRejectedValueOnce(new Error('no network'));
  await act(() => result.current.move.run('READY'));
  expect(onFailed).toHaveBeenCalledWith('Non puoi.', refusal);
  expect(states()).toEqual([[1, 'CONFIRMED']]);
  expect(keepForLater).not.toHaveBeenCalled();

  await act(() => result.current.move.run('READY'));
  await waitFor(() => expect(states()).toEqual([[1, 'READY']]));
});

it('after a lost answer, a press has succeeded if the orders show the change', async () => {
  await showBoard();
  const { result } = renderHook(() => useOrderActions(order(1)), { wrapper });
  // Changes the server's orders only when the request runs, so the check for a stale card before
  // it still finds CONFIRMED. Then it fails without a response, as if the answer had been lost.
  const doneUnheard = (now: Order[]) => async () => {
    kept = now;
    throw Object.assign(new Error(), { isAxiosError: true, config: { method: 'put' } });
  };
  vi.spyOn(apiClient, 'request').mockImplementationOnce(doneUnheard([order(1, { status: 'READY' })]));
  expect(await act(() => result.current.move.run('READY'))).toBe(true);
  // Here success means that the order can no longer be found. The delete must not be sent a second
  // time to find that out.
  vi.spyOn(apiClient, 'delete').mockImplementationOnce(doneUnheard([]));
  expect(await act(() => result.current.remove.run())).toBe(true);
  expect(apiClient.delete).toHaveBeenCalledOnce();
});

it('a late answer does not undo what colleagues did in the meantime', async () => {
  await showBoard();
  const { result } = renderHook(() => useOrderActions(order(1)), { wrapper });
  let answer = (_nothing: never) => {};
  vi.spyOn(apiClient, 'request').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  let moving: Promise<boolean> | undefined;
  // Not awaited, because the request stays open until `answer` is called, after colleagues have
  // taken the order to DELIVERED. The late step applies only to an order that is still CONFIRMED.
  act(() => void (moving = result.current.move.run('READY')));
  say('order-updated', { orderId: 1, status: 'READY' });
  say('order-updated', { orderId: 1, status: 'DELIVERED' });
  await act(async () => {
    answer({} as never);
    await moving;
  });
  expect(client.getQueryData<Order[]>(['orders'])?.map(({ status }) => status)).toEqual(['DELIVERED']);
});

it('typed quantities stay until they are saved, and every line is sent', async () => {
  const items = [1, 2].map((id) => ({ id, dishId: id, dishName: '', dishPrice: 1, quantity: 3 }));
  const put = vi.spyOn(apiClient, 'put').mockResolvedValue({ data: undefined });
  const { result, rerender } = renderHook(({ shown }) => useItemDeliveries(shown), {
    wrapper,
    initialProps: { shown: order(1, { items }) },
  });
  // Only 3 were ordered, so the 7 is cut to 3. The new data then brings 1 for both lines, but
  // replaces only the line nobody typed in.
  act(() => result.current.set(items[0]!, 7));
  rerender({ shown: order(1, { items: items.map((item) => ({ ...item, deliveredQuantity: 1 })) }) });
  expect(result.current.delivered).toEqual({ 1: 3, 2: 1 });

  await act(() => result.current.save());
  expect(put).toHaveBeenCalledExactlyOnceWith('/api/orders/1/item-deliveries', {
    items: [
      { orderItemId: 1, deliveredQuantity: 3 },
      { orderItemId: 2, deliveredQuantity: 1 },
    ],
  });
  // After saving, the typed 3 is dropped and the order's own value, still 1 in these props, shows
  // again.
  expect(result.current.delivered).toEqual({ 1: 1, 2: 1 });
});

it('saving keeps what another station has recorded since the last refresh', async () => {
  const line = (id: number, deliveredQuantity = 0) => {
    return { id, dishId: id, dishName: '', dishPrice: 1, quantity: 3, deliveredQuantity };
  };
  kept = [order(1, { items: [line(1), line(2, 3)] })];
  const put = vi.spyOn(apiClient, 'put').mockResolvedValue({ data: undefined });
  const shown = order(1, { items: [line(1), line(2)] });
  const { result } = renderHook(() => useItemDeliveries(shown), { wrapper });
  act(() => result.current.set(shown.items[0]!, 2));
  await act(() => result.current.save());
  expect(put).toHaveBeenCalledExactlyOnceWith('/api/orders/1/item-deliveries', {
    items: [
      { orderItemId: 1, deliveredQuantity: 2 },
      { orderItemId: 2, deliveredQuantity: 3 },
    ],
  });
});
