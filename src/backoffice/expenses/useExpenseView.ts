import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { parseIsoDate } from '../../core/text/dates';
import { toast } from '../../ui/notices';
import { useToday } from '../../ui/reading/useToday';
import { expensesQuery } from './expensesApi';
import { categoryName, expenseMonthRange, type ExpenseCategory, type ExpenseForm } from './expensesModel';

export const EXPENSE_TABS = [
  { id: 'expenses', label: 'Spese' },
  { id: 'documents', label: 'Documenti' },
] as const;
export type ExpenseTab = (typeof EXPENSE_TABS)[number]['id'];

/** What the expenses screen shows, on the desk and on the phone. */
export function useExpenseView() {
  const today = useToday();
  const [tab, setTab] = useState<ExpenseTab>('expenses');
  // A day and not "this month": whoever writes December's expenses at midnight goes on in December.
  const [day, setDay] = useState(today);
  const [category, setCategory] = useState<ExpenseCategory>();
  const monthAt = (offset: number) => expenseMonthRange(offset, parseIsoDate(day));
  const month = monthAt(0);
  const next = monthAt(1);
  const isPast = next.from <= today;
  const later = useQuery({
    ...expensesQuery({ from: next.from, to: monthAt(12).to }),
    enabled: !isPast,
  });

  return {
    tab,
    setTab,
    month,
    category,
    setCategory,
    /** The day on which a new expense begins. */
    newDay: today >= month.from && today <= month.to ? today : day,
    goBack: () => setDay(monthAt(-1).from),
    /** None where nothing comes: a month that has yet to begin is shown when something is written for it or after it. */
    goOn: isPast || later.data?.length ? () => setDay(next.from) : undefined,
    /** A saved expense that isn't in the list on the screen would be taken for lost, and typed again. */
    tellWhere(saved: Pick<ExpenseForm, 'expenseDate' | 'category'>): void {
      const { from, label } = expenseMonthRange(0, parseIsoDate(saved.expenseDate));
      const isInMonth = from === month.from && tab === 'expenses';
      if (isInMonth && (!category || category === saved.category)) return;
      const place = isInMonth ? `«${categoryName(saved.category)}»` : label;
      toast.success(`Spesa salvata in ${place}.`, {
        action: {
          label: 'Mostra',
          onClick() {
            setTab('expenses');
            setCategory(undefined);
            setDay(from);
          },
        },
      });
    },
  };
}
