import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it, vi } from 'vitest';
import { expensesApi } from './expensesApi';
import type { Expense } from './expensesModel';
import { useExpenseForm } from './useExpenseForm';

it('an expense that a colleague has moved over the year’s end is found there, and keeps its new day', async () => {
  const opened = {
    id: 3,
    category: 'AFFITTO',
    description: 'Affitto',
    amount: 900,
    vatRate: '22',
  } as Expense;
  opened.expenseDate = '2026-12-31';
  const stored = { ...opened, expenseDate: '2027-01-02' };
  vi.spyOn(expensesApi, 'list').mockImplementation(async (from, to) =>
    [stored].filter(({ expenseDate }) => expenseDate >= from && expenseDate <= to),
  );
  const update = vi.spyOn(expensesApi, 'update').mockResolvedValue(stored);
  const client = new QueryClient();
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const onDone = vi.fn<() => void>();
  const options = { expense: opened, day: '2026-12-31', failed: 'Non salvata.', onDone };
  const { result } = renderHook(() => useExpenseForm(options), { wrapper });
  act(() => result.current.change({ amount: 950 }));
  act(() => void result.current.save());
  await waitFor(() => expect(onDone).toHaveBeenCalled());
  expect(update).toHaveBeenCalledWith(3, expect.objectContaining({ amount: 950, expenseDate: '2027-01-02' }));
});
