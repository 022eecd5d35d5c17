/*
 * Runs the expense form and the expenses view as hooks, with a query client of their own and a
 * stubbed `expensesApi`. The stubs play the server: a `stored` value stands for what others have
 * changed meanwhile, and a flag can make reads fail. The tests cover the cases in which time
 * passes or an answer is lost between opening the form and saving it.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import { useState, type PropsWithChildren } from 'react';
import { expect, it, vi } from 'vitest';
import { HttpError } from '../../core/http/send';
import { expensesApi } from './expensesApi';
import type { Expense } from './expensesModel';
import { useExpenseForm } from './useExpenseForm';
import { useExpenseView } from './useExpenseView';

function Queries({ children }: PropsWithChildren) {
  // The client is kept in state, because a new one on each render would start with an empty cache
  // and lose the lists already read.
  const [client] = useState(() => new QueryClient());
  return <QueryClientProvider client={client}>{children}</QueryClientProvider>;
}

it('an expense that a colleague has moved to the next year is found there, and keeps its new date', async () => {
  const opened = {
    id: 3,
    category: 'AFFITTO',
    description: 'Affitto',
    amount: 900,
    vatRate: '22',
  } as Expense;
  opened.expenseDate = '2026-12-31';
  // What the server holds differs from what the form opened with: the date is now in January 2027,
  // outside the month of the opened expense.
  const stored = { ...opened, expenseDate: '2027-01-02' };
  // Dates in ISO form sort like text, so comparing strings is enough. A request for December 2026
  // alone gets an empty list, and the expense appears only if the requested period reaches 2
  // January 2027.
  vi.spyOn(expensesApi, 'list').mockImplementation(async (from, to) =>
    [stored].filter(({ expenseDate }) => expenseDate >= from && expenseDate <= to),
  );
  const update = vi.spyOn(expensesApi, 'update').mockResolvedValue(stored);
  const onDone = vi.fn<() => void>();
  const options = { expense: opened, day: '2026-12-31', failed: 'Non salvata.', onDone };
  const { result } = renderHook(() => useExpenseForm(options), { wrapper: Queries });
  act(() => result.current.change({ amount: 950 }));
  act(() => void result.current.save());
  await waitFor(() => expect(onDone).toHaveBeenCalled());
  // The amount comes from the user and the date from the stored expense. Sending the opened date
  // would undo the colleague's change.
  expect(update).toHaveBeenCalledWith(3, expect.objectContaining({ amount: 950, expenseDate: '2027-01-02' }));
});

it('a new expense keeps its date at midnight, and its text when the user chooses another month', () => {
  vi.spyOn(expensesApi, 'list').mockResolvedValue([]);
  const options = { expense: undefined, failed: 'Non salvata.', onDone: () => undefined };
  const { result, rerender } = renderHook((day: string) => useExpenseForm({ ...options, day }), {
    wrapper: Queries,
    initialProps: '2026-12-31',
  });
  act(() => result.current.change({ description: 'Affitto' }));
  // A new `day` on the same mounted hook is what the form sees when midnight passes.
  rerender('2027-01-01');
  expect(result.current.form).toMatchObject({ description: 'Affitto', expenseDate: '2026-12-31' });
  // A date in another month makes the form read another list. The typed description must survive
  // that change.
  act(() => result.current.change({ expenseDate: '2027-02-01' }));
  expect(result.current.form).toMatchObject({ description: 'Affitto', expenseDate: '2027-02-01' });
});

it('after a lost answer, a new expense is stored only once, and keeps the amount that a colleague has corrected', async () => {
  let stored: Expense[] = [];
  let isDown = false;
  vi.spyOn(expensesApi, 'list').mockImplementation(async () =>
    isDown ? Promise.reject(new Error()) : stored,
  );
  // The expense is stored, but with 1200 instead of the 1000 that was sent, as if a colleague had
  // corrected it at once. Then the answer is lost, and `isDown` makes later reads of the list fail
  // too, so the form can't find out what happened.
  const create = vi.spyOn(expensesApi, 'create').mockImplementation(async (body) => {
    stored = [{ ...body, id: 4, amount: 1200 } as Expense];
    isDown = true;
    throw new HttpError('', { url: '', method: 'POST' });
  });
  const update = vi.spyOn(expensesApi, 'update').mockResolvedValue({} as Expense);
  const onDone = vi.fn<() => void>();
  const options = { expense: undefined, day: '2026-12-01', failed: 'Non salvata.', onDone };
  const { result } = renderHook(() => useExpenseForm(options), { wrapper: Queries });
  // The empty list has to arrive before the first attempt, so that the form starts from a known
  // state without the expense.
  await waitFor(() => expect(expensesApi.list).toHaveResolvedWith([]));
  // The fake clock moves on to the next timer by itself, so waits inside the save end without real
  // delay and without a manual advance.
  vi.useFakeTimers().setTimerTickMode('nextTimerAsync');
  act(() => result.current.change({ category: 'AFFITTO', description: 'Affitto', amount: 1000 }));
  await act(() => result.current.save());
  expect(result.current.error).toContain('Non sappiamo');

  // Now the list can be read again and contains the expense with id 4. The second save must find
  // it there and update it instead of creating another.
  isDown = false;
  act(() => result.current.change({ notes: 'dicembre' }));
  await act(() => result.current.save());
  expect(onDone).toHaveBeenCalled();
  expect(create).toHaveBeenCalledOnce();
  // The user typed 1000 but didn't touch the amount after the first attempt, so the stored 1200
  // wins. The note is new and is sent.
  expect(update).toHaveBeenCalledExactlyOnceWith(
    4,
    expect.objectContaining({ amount: 1200, notes: 'dicembre' }),
  );
  vi.useRealTimers();
});

it('December stays on the screen after it ends, and future months only open if there are expenses', async () => {
  // In Italian time this is 23:58 on 31 December, so the 180 seconds below lead to 00:01 on 1
  // January. `setTimeout` isn't faked and keeps running normally.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval'], now: new Date('2026-12-31T22:58:00Z') });
  const rent = { id: 1, expenseDate: '2027-02-01' } as Expense;
  const list = vi.spyOn(expensesApi, 'list').mockResolvedValue([]);
  const { result } = renderHook(useExpenseView, { wrapper: Queries });
  expect(result.current.goOn).toBeUndefined();
  act(() => void vi.advanceTimersByTime(180_000));
  expect(result.current).toMatchObject({ month: { from: '2026-12-01' }, newDay: '2026-12-31' });

  // January has begun, so `goOn` exists whatever the list holds. From January on, the next month
  // is in the future, and `goOn` depends on the rent that the list now returns.
  list.mockResolvedValue([rent]);
  act(() => result.current.goOn?.());
  expect(result.current).toMatchObject({ month: { from: '2027-01-01' }, newDay: '2027-01-01' });
  await vi.waitFor(() => expect(result.current.goOn).toBeDefined());
  vi.useRealTimers();
});
