/*
 * Runs the order-taking hook against a mocked server, mainly to prove that a lost answer never
 * leads to a second order. Each test queues the server's answers, sits down at a table, changes
 * the cart and sends it, then compares the logged requests with what the waiter is told. The draft
 * outlives the hook, so leaving and sitting down again at the same table acts as a reload of the
 * app. What decides most cases is whether a retry has the same body as the stored request, and so
 * keeps its clientRequestId.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import * as haptics from '../../core/native/haptics';
import { StaffAuthContext, type StaffAuth } from '../../core/session/staffSession';
import { NO_NETWORK, mockServer, type Asked } from '../../testing/mockServer';
import type { Dish } from '../../menu/dishes/dishesModel';
import type { ManualOrderPayload } from '../../service/orders/ordersApi';
import type { Order } from '../../service/orders/ordersModel';
import type { TableTile } from '../../service/tables/tableTiles';
import { startOutboxSync } from '../outbox/outbox';
import { useComanda } from './useComanda';

/**
 * Without active orders, the hook asks for covers. DINING already has order 7, so there it leaves
 * them out unless the draft was tried as a first order.
 */
const FREE = { tableId: 30, tableNumber: 3, activeOrders: [] as Order[] } as TableTile;
const DINING = { ...FREE, activeOrders: [{ id: 7 } as Order] };
const TART = { id: 1, name: 'Crostata', price: 8.1 } as Dish;
/**
 * The expected unit price is 8.3, but 8.1 + 0.2 gives 8.299999999999999 in floating point, so the
 * cart has to round the sum.
 */
const WITH_CREAM = { modifiers: [{ modifierId: 5, quantity: 1 }], labels: ['panna'], surcharge: 0.2 };

type Answer = object | typeof NO_NETWORK;

let log: Asked[];
/** The server's answers to the next orders, and to the step that sends them to the kitchen. */
let orders: Answer[];
let step: Answer;
let leftFor: string[];

beforeEach(() => {
  vi.spyOn(haptics, 'hapticFeedback').mockReturnValue(true);
  localStorage.clear();
  orders = [];
  step = {};
  leftFor = [];
  // Reads fail as if there were no network. Each POST takes the next answer from the list, and
  // once that is empty it succeeds with id 9 and no status, which the hook treats as PENDING.
  // Other methods, such as the PUT that confirms an order, get the step answer.
  log = mockServer(({ method }) => {
    if (method === 'GET') return NO_NETWORK;
    return method === 'POST' ? (orders.shift() ?? { data: { id: 9 } }) : step;
  });
});

const wrapper = ({ children }: PropsWithChildren) => (
  <StaffAuthContext value={{ me: { email: 'sala@osteria.example' } } as StaffAuth}>
    <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
  </StaffAuthContext>
);

async function sitAt(table: TableTile) {
  const { result, rerender, unmount } = renderHook((shown) => useComanda(shown, () => leftFor.push('sala')), {
    wrapper,
    initialProps: table,
  });
  // The hook stays locked until the draft has been read, so a change made earlier could get lost.
  await waitFor(() => expect(result.current.isLocked).toBe(false));
  return {
    comanda: result,
    show: rerender,
    leave: unmount,
    // Reads the current result at the time of the call, so that each change starts from the cart
    // the last one left.
    does: (what: (comanda: typeof result.current) => void) => act(async () => what(result.current)),
    // The hook stays busy until the handover to the kitchen is over too, so both requests are in
    // the log when this resolves.
    async send(): Promise<void> {
      act(() => result.current.send());
      await waitFor(() => expect(result.current.isSending).toBe(false));
    },
  };
}
const sent = () =>
  log.filter(({ method }) => method === 'POST').map(({ body }) => body as ManualOrderPayload);

it('equal dishes share a line, and the kitchen gets their options, notes and covers', async () => {
  const { comanda, does, send } = await sitAt(FREE);
  for (const choice of [undefined, WITH_CREAM, undefined, WITH_CREAM])
    await does((now) => now.add(TART, choice));
  expect(comanda.current.cart).toMatchObject([
    { quantity: 2, unitPrice: 8.1 },
    { quantity: 2, unitPrice: 8.3 },
  ]);
  // Notes are trimmed, and one with nothing but spaces is left out of the payload.
  await does((now) => now.setNote(now.cart[0]!.key, '  tiepida '));
  await does((now) => now.setNote(now.cart[1]!.key, '  '));
  await does((now) => now.setGuestCount(2));
  await send();

  expect(sent()).toEqual([
    {
      tableId: 30,
      guestCount: 2,
      items: [
        { dishId: 1, quantity: 2, note: 'tiepida' },
        { dishId: 1, quantity: 2, modifiers: WITH_CREAM.modifiers },
      ],
      clientRequestId: expect.any(String),
    },
  ]);
  expect(log).toContainEqual(
    expect.objectContaining({ path: '/api/orders/9/status', body: { status: 'CONFIRMED' } }),
  );
  expect(comanda.current.cart).toEqual([]);
  expect(leftFor).toEqual(['sala']);
});

it('a retry after a lost answer sends the same order, even if the table already has it', async () => {
  // The first two attempts share one id. Quantity 2 changes the body, so the third gets a new id,
  // and the fourth repeats it.
  orders = [NO_NETWORK, { status: 500 }, NO_NETWORK, { data: { id: 9, status: 'READY' } }];
  const { comanda, does, send, show } = await sitAt(FREE);
  await does((now) => now.add(TART));
  await does((now) => now.setGuestCount(2));
  await send();
  show(DINING);
  await send();
  await does((now) => now.setQuantity('1', 2));
  await send();
  expect(comanda.current.problem).toContain('Non sappiamo se la comanda è arrivata');
  expect(comanda.current.areCoversFixed).toBe(true);
  // With another quantity, it counts as a new order.
  await does((now) => now.setQuantity('1', 3));
  expect(comanda.current.problem).toContain('due volte');
  // Quantity 3 was never sent, so the stored request still has quantity 2. Going back to it makes
  // the bodies equal again, and the old id is reused.
  await does((now) => now.setQuantity('1', 2));
  await send();

  const [first, second, third, fourth] = sent();
  expect(second).toEqual(first);
  expect(third!.clientRequestId).not.toBe(first!.clientRequestId);
  expect(fourth).toEqual(third);
  // The kitchen has already moved the order on.
  expect(log.filter(({ method }) => method === 'PUT')).toEqual([]);
  expect(leftFor).toEqual(['sala']);
});

it('a refusal says nothing about the attempt before it, even after a reload', async () => {
  orders = [NO_NETWORK, { status: 409 }, { status: 409 }];
  const { does, send, leave } = await sitAt(DINING);
  await does((now) => now.add(TART));
  await send();
  // This changed order gets its own id and is refused. The hook then restores the request of the
  // lost attempt, so quantity 1 matches it again after the reload.
  await does((now) => now.setQuantity('1', 2));
  await send();
  await does((now) => now.setQuantity('1', 1));
  leave();
  const reloaded = await sitAt(DINING);
  await reloaded.send();
  expect(reloaded.comanda.current.problem).toContain("Inviala di nuovo così com'è");
  await reloaded.send();

  const [first, changed, ...retries] = sent();
  expect(changed!.clientRequestId).not.toBe(first!.clientRequestId);
  expect(retries).toEqual([first, first]);
});

it('a dish that has run out can be removed, even after a lost answer', async () => {
  orders = [NO_NETWORK, { status: 409, data: { message: 'La crostata è finita.' } }];
  const { comanda, does, send } = await sitAt(DINING);
  await does((now) => now.add(TART));
  await send();
  expect(comanda.current.isRefused).toBe(false);
  await send();
  expect(comanda.current.isRefused).toBe(true);
  // The server's reason comes before the doubt about the first attempt. This text differs from the
  // doubt alone, which is why isRefused is true here and was false after the lost answer.
  expect(comanda.current.problem).toBe('La crostata è finita. Non sappiamo se la comanda è arrivata.');
});

it('a retry of the second course leaves out the covers of the first, even after a reload', async () => {
  orders = [{ data: { id: 9, status: 'PENDING' } }, NO_NETWORK, NO_NETWORK];
  const { does, send, show } = await sitAt(FREE);
  await does((now) => now.add(TART));
  await does((now) => now.setGuestCount(2));
  await send();
  show(DINING);
  await does((now) => now.add(TART));
  await send();
  await send();
  const reloaded = await sitAt(DINING);
  expect(reloaded.comanda.current.cart).toMatchObject([{ quantity: 1 }]);
  expect(reloaded.comanda.current.problem).toContain("Inviala di nuovo così com'è");
  await reloaded.send();

  const [first, second, ...retries] = sent();
  expect(second!.clientRequestId).not.toBe(first!.clientRequestId);
  // If the covers got into a retry, its body would change and it would get a new id, so this
  // equality would fail.
  expect(retries).toEqual([second, second]);
});

it('an unsent order is kept for its table until other guests sit there', async () => {
  const before = await sitAt(DINING);
  await before.does((now) => now.add(TART));
  before.leave();
  // The system closes the app in the background.
  sessionStorage.clear();
  const cartAt = async (table: TableTile) => {
    const { comanda, leave } = await sitAt(table);
    const { length } = comanda.current.cart;
    leave();
    return length;
  };
  // Another table id finds nothing, and neither does the same table once it has order 8 instead of
  // 7, which stands for new guests.
  expect(await cartAt({ ...DINING, tableId: 31 })).toBe(0);
  expect(await cartAt(DINING)).toBe(1);
  expect(await cartAt({ ...DINING, activeOrders: [{ id: 8 } as Order] })).toBe(0);
});

it('an order that found no connection is kept all evening, and shows its time', async () => {
  // Only Date is faked, because waitFor needs real timers to poll.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-05T20:05:00+01:00') });
  onTestFinished(() => void vi.useRealTimers());
  orders = [NO_NETWORK];
  const { does, send, leave } = await sitAt(FREE);
  await does((now) => now.add(TART));
  await send();
  leave();
  vi.setSystemTime(new Date('2026-03-05T23:30:00+01:00'));
  const { comanda } = await sitAt(FREE);
  expect(comanda.current.cart).toHaveLength(1);
  // The time is that of the failed attempt, not 23:30 when the table is opened again.
  expect(comanda.current.problem).toContain('Comanda delle 20:05');
});

it.each<[string, Answer, boolean, string]>([
  ['the role may not send it to the kitchen', { status: 403 }, true, 'il tuo ruolo non può farla avanzare'],
  ['the network fails', NO_NETWORK, true, 'è in coda e parte da sé'],
  ['the network fails and nothing can be queued', NO_NETWORK, false, 'possono accettarla loro'],
])('if %s, the order still exists, and a notice explains its status', async (_case, answer, isKept, text) => {
  // Steps can only be queued while the outbox runs for a member. Without it, the same network
  // failure ends as offline instead of queued.
  const stop = isKept ? startOutboxSync({ email: 'sala@osteria.example', restaurantId: 1 }) : () => undefined;
  step = answer;
  const { comanda, does, send } = await sitAt(DINING);
  await does((now) => now.add(TART));
  await send();
  expect(comanda.current).toMatchObject({ cart: [], notice: expect.stringContaining(text) });
  // The waiter stays on the screen, because only a completed handover leaves it and the notice
  // must be read.
  expect(leftFor).toEqual([]);
  stop();
});
