import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { monthPeriod } from '../../core/text/period';
import { useRowForm } from '../../ui/forms/useRowForm';
import { expenseItselfQuery, expenseKeys, expensesApi, expensesQuery } from './expensesApi';
import { isSameExpense, toExpenseBody, toExpenseForm, type Expense, type ExpenseForm } from './expensesModel';

type RowOptions = Parameters<typeof useRowForm<Expense, ExpenseForm>>[0];

interface ExpenseFormOptions extends Pick<RowOptions, 'failed' | 'describe' | 'onFailed' | 'onDone'> {
  /** None for a new one. */
  expense: Expense | undefined;
  /** The day on which a new one begins. */
  day: string;
}

/** A new or an existing expense, on the desk and on the phone. */
export function useExpenseForm({ expense, day, ...options }: ExpenseFormOptions) {
  const [typedDay, setTypedDay] = useState(expense?.expenseDate || day);
  // A new expense is looked for in the month for which it was written, which may not be the one on the screen.
  const month = expensesQuery(monthPeriod(typedDay));
  useQuery({ ...month, enabled: !expense });
  const list = expense ? expenseItselfQuery(expense, typedDay) : month;
  const form = useRowForm<Expense, ExpenseForm>({
    list,
    row: expense,
    toForm: (stored) => toExpenseForm(stored, day),
    create: (typed) => expensesApi.create(toExpenseBody(typed)),
    update: (id, typed) => expensesApi.update(id, toExpenseBody(typed)),
    created: 'la spesa è stata registrata',
    isIt: isSameExpense,
    refresh: expenseKeys,
    inPlace: true,
    ...options,
  });
  const { description, amount, expenseDate } = form.form;
  return {
    ...form,
    change(fields: Partial<ExpenseForm>): void {
      if (fields.expenseDate) setTypedDay(fields.expenseDate);
      form.change(fields);
    },
    isComplete: description.trim() !== '' && amount !== undefined && expenseDate !== '',
  };
}
