import { ExpenseFields } from '../../backoffice/expenses/ExpenseFields';
import { expenseKeys, expensesApi, expensesQuery } from '../../backoffice/expenses/expensesApi';
import { categoryName, type Expense, type ExpenseForm } from '../../backoffice/expenses/expensesModel';
import { useExpenseForm } from '../../backoffice/expenses/useExpenseForm';
import { hapticFeedback } from '../../core/native/haptics';
import { monthPeriod } from '../../core/text/period';
import { FailureLine } from '../../ui/reading/FailureLine';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { FormSheet } from '../FormSheet';
import { hapticOutcome } from '../outcomes';
import { RemovalQuestion } from '../RemovalQuestion';

interface MobileExpenseSheetProps {
  expense?: Expense;
  /** The initial date of a new expense. */
  day: string;
  onClose: () => void;
  onSaved: (saved: ExpenseForm) => void;
}

export function MobileExpenseSheet({ expense, day, onClose, onSaved }: MobileExpenseSheetProps) {
  const form = useExpenseForm({
    expense,
    day,
    ...hapticOutcome('Salvataggio non riuscito.'),
    onDone(saved) {
      hapticFeedback('success');
      onClose();
      onSaved(saved);
    },
  });
  return (
    <FormSheet title={expense ? 'Modifica spesa' : 'Nuova spesa'} form={form} onClose={onClose}>
      <ExpenseFields {...form} expense={expense} categoryLabel={categoryName} />
      <p className="help">
        Importo IVA inclusa. 0% per personale, tasse e voci fuori campo — le aliquote sono una stima da
        confermare col commercialista.
      </p>
      {expense && <DeleteExpense expense={expense} onDone={onClose} />}
    </FormSheet>
  );
}

function DeleteExpense({ expense, onDone }: { expense: Expense; onDone: () => void }) {
  const removing = useAction(async () => void (await expensesApi.remove(expense.id)), {
    ...hapticOutcome('Eliminazione non riuscita.', onDone, 'tap'),
    refresh: expenseKeys,
    isDone: confirmedBy(expensesQuery(monthPeriod(expense.expenseDate)), (rows) =>
      rows.every(({ id }) => id !== expense.id),
    ),
  });
  return (
    <>
      <FailureLine>{removing.error}</FailureLine>
      <RemovalQuestion
        label="Elimina spesa"
        question={`Eliminare la spesa «${expense.description}»?`}
        busy={removing.busy}
        onRemove={() => void removing.run()}
      />
    </>
  );
}
