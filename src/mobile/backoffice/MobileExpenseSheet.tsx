/*
 * Creates or edits one expense in a mobile form sheet, and offers deletion for an existing one.
 * The shared form hook holds the fields and saves them, while this code adds vibration and decides
 * what happens afterwards. Saving closes the sheet and then reports the saved values, whereas
 * deleting just closes it.
 */
import { ExpenseFields } from '../../backoffice/expenses/ExpenseFields';
import { expenseKeys, expensesApi, expensesQuery } from '../../backoffice/expenses/expensesApi';
import { categoryName, type Expense, type ExpenseForm } from '../../backoffice/expenses/expensesModel';
import { useExpenseForm } from '../../backoffice/expenses/useExpenseForm';
import { monthPeriod } from '../../core/text/period';
import { FailureLine } from '../../ui/reading/FailureLine';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { FormSheet } from '../FormSheet';
import { hapticOutcome, IN_PLACE, withHaptics } from '../outcomes';
import { RemovalQuestion } from '../RemovalQuestion';

interface MobileExpenseSheetProps {
  /**
   * If absent, the sheet creates a new expense: the title changes and the delete part is left out.
   */
  expense?: Expense;
  /** The initial date of a new expense. */
  day: string;
  onClose: () => void;
  /**
   * Receives the saved form values, and is not called after a deletion.
   */
  onSaved: (saved: ExpenseForm) => void;
}

export function MobileExpenseSheet({ expense, day, onClose, onSaved }: MobileExpenseSheetProps) {
  const form = useExpenseForm({
    expense,
    day,
    ...IN_PLACE,
    failed: 'Salvataggio non riuscito.',
    // The order matters to the parent: it has been told to close the sheet before it hears what
    // was saved.
    onDone(saved) {
      onClose();
      onSaved(saved);
    },
  });
  // The save function comes after the spread, so it replaces the one from the hook, and FormSheet
  // saves with vibration. The fields get the form as the hook returned it.
  return (
    <FormSheet
      title={expense ? 'Modifica spesa' : 'Nuova spesa'}
      form={{ ...form, save: () => withHaptics(form.save()) }}
      onClose={onClose}
    >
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
  // The check must look at the month in which the expense is stored, so it uses the stored date
  // and not one just typed into the form. An expense dated 14 March is looked for in the list for
  // March, and the deletion is confirmed when no row there has its id.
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
