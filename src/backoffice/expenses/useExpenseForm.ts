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
  /** Undefined for a new expense. */
  expense: Expense | undefined;
  /** The initial date of a new expense. */
  day: string;
  onDone: (saved: ExpenseForm) => void;
}

/** The form of a new or an existing expense, on desktop and phone. */
export function useExpenseForm({ expense, day: today, onDone, ...options }: ExpenseFormOptions) {
  // Keeps the initial date if midnight passes while the user is typing.
  const [day] = useState(today);
  const [typedDay, setTypedDay] = useState(expense?.expenseDate || day);
  // After a lost answer, a new expense is searched for in its own month, which may not be the one on the screen.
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
    // The expense itself was just read, so only its supplier can be missing.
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
