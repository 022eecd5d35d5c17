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

/** The state of the expenses screen, on desktop and phone. */
export function useExpenseView() {
  const today = useToday();
  const [tab, setTab] = useState<ExpenseTab>('expenses');
  // A day and not "this month": if midnight ends December while the user enters its expenses, December stays open.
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
    /** The initial date of a new expense. */
    newDay: today >= month.from && today <= month.to ? today : day,
    goBack: () => setDay(monthAt(-1).from),
    /** Undefined if there is nothing to go to: a future month is only shown if it or a later one has expenses. */
    goOn: isPast || later.data?.length ? () => setDay(next.from) : undefined,
    /** Says where a saved expense is if the list doesn't show it. Otherwise the user may enter it again. */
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
