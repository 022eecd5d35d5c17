import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { monthPeriod } from '../../core/text/period';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRowForm } from '../../ui/forms/useRowForm';
import { orSupplierGone, SUPPLIER_GONE } from '../inventory/supplierGone';
import { expenseItselfQuery, expenseKeys, expensesApi, expensesQuery } from './expensesApi';
import {
  expenseProblems,
  isSameExpense,
  toExpenseBody,
  toExpenseForm,
  type Expense,
  type ExpenseForm,
} from './expensesModel';

type RowOptions = Parameters<typeof useRowForm<Expense, ExpenseForm>>[0];

interface ExpenseFormOptions extends Pick<RowOptions, 'failed' | 'describe' | 'onFailed'> {
  /** None for a new one. */
  expense: Expense | undefined;
  /** The day on which a new one begins. */
  day: string;
  onDone: (saved: ExpenseForm) => void;
}

/** A new or an existing expense, on the desk and on the phone. */
export function useExpenseForm({ expense, day: today, onDone, ...options }: ExpenseFormOptions) {
  // Midnight doesn't move what is being written.
  const [day] = useState(today);
  const [typedDay, setTypedDay] = useState(expense?.expenseDate || day);
  // A new expense is looked for in the month for which it was written, which may not be the one on the screen.
  const month = expensesQuery(monthPeriod(typedDay));
  useQuery({ ...month, enabled: !expense });
  const list = expense ? expenseItselfQuery(expense, typedDay) : month;
  const sent = useRef<ExpenseForm>(undefined);
  const form = useRowForm<Expense, ExpenseForm>({
    ...options,
    list,
    keptAs: ['expenses'],
    row: expense,
    toForm: (stored) => toExpenseForm(stored, day),
    create: (typed) => expensesApi.create(toExpenseBody((sent.current = typed))),
    update: (id, typed) => expensesApi.update(id, toExpenseBody((sent.current = typed))),
    created: 'la spesa è stata registrata',
    matches: isSameExpense,
    refresh: expenseKeys,
    inPlace: true,
    // The expense itself has just been read: what isn't there is its supplier.
    describe: orSupplierGone(options.describe),
    onFailed(message, error) {
      if (message === SUPPLIER_GONE) refuse({ supplier: message });
      options.onFailed?.(message, error);
    },
    onDone: () => sent.current && onDone(sent.current),
  });
  const { errors, check, refuse, reset } = useFieldErrors<
    keyof ReturnType<typeof expenseProblems> | 'supplier'
  >(expenseProblems(form.form));
  return {
    ...form,
    error: errors.supplier ? undefined : form.error,
    errors,
    change(fields: Partial<ExpenseForm>): void {
      if (fields.expenseDate) setTypedDay(fields.expenseDate);
      if ('supplierId' in fields) reset();
      form.change(fields);
    },
    save: async () => check() && form.save(),
  };
}
