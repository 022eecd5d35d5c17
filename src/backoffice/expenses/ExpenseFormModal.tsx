/*
 * Wraps the expense fields in a dialog for adding or editing an expense. The form hook holds the
 * values and does the saving; the same object drives both the dialog and the fields.
 */
import { useQuery } from '@tanstack/react-query';
import { FormDialog } from '../../ui/forms/FormDialog';
import { purchaseCostBasisQuery, purchaseCostHint, VAT_INCLUDED } from '../inventory/purchaseCostBasis';
import { ExpenseFields } from './ExpenseFields';
import { EXPENSE_CATEGORY_LABELS, EXPENSE_NOT_DONE, type Expense, type ExpenseForm } from './expensesModel';
import { useExpenseForm } from './useExpenseForm';

interface ExpenseFormModalProps {
  /**
   * Leave it out for a new expense: this also decides the dialog's title.
   */
  expense?: Expense;
  /** The initial date of a new expense. */
  day: string;
  onClose: () => void;
  onSaved: (saved: ExpenseForm) => void;
}

export function ExpenseFormModal({ expense, day, onClose, onSaved }: ExpenseFormModalProps) {
  const form = useExpenseForm({
    expense,
    day,
    failed: EXPENSE_NOT_DONE,
    // Closes the dialog first, then hands over the saved form, so the parent's reaction comes
    // after the closing.
    onDone(saved) {
      onClose();
      onSaved(saved);
    },
  });
  // Until the setting has loaded, or if it can't be read, costBasis is undefined and the
  // VAT-included text is shown.
  const { data: costBasis } = useQuery(purchaseCostBasisQuery);
  // Expenses include VAT, even if the venue enters the costs of its goods without it.
  const readAs = costBasis?.purchaseCostBasis === 'LORDO' ? purchaseCostHint(costBasis) : VAT_INCLUDED;
  return (
    <FormDialog wide title={expense ? 'Modifica spesa' : 'Nuova spesa'} form={form} onClose={onClose}>
      <ExpenseFields
        {...form}
        expense={expense}
        categoryLabel={(category) => EXPENSE_CATEGORY_LABELS[category]}
        requiredMark=" *"
      />
      <p className="help">
        {readAs} Aliquota 0% per personale, tasse e voci fuori campo. Le aliquote sono una stima da confermare
        col commercialista.
      </p>
    </FormDialog>
  );
}
