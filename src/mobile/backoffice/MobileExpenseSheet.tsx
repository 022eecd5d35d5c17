import { ExpenseVatField } from '../../backoffice/expenses/expenseChoices';
import { expenseKeys, expensesApi, expensesQuery } from '../../backoffice/expenses/expensesApi';
import {
  categoryName,
  EXPENSE_CATEGORIES,
  type Expense,
  type ExpenseCategory,
  type ExpenseForm,
} from '../../backoffice/expenses/expensesModel';
import { SupplierField } from '../../backoffice/inventory/SupplierAndAreaField';
import { useExpenseForm } from '../../backoffice/expenses/useExpenseForm';
import { hapticFeedback } from '../../core/native/haptics';
import { monthPeriod } from '../../core/text/period';
import { FailureLine } from '../../ui/reading/FailureLine';
import { SelectField, TextAreaField, TextField } from '../../ui/fields/Field';
import { EuroField } from '../../ui/fields/NumberField';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { hapticOutcome } from '../outcomes';
import { useMobileWrite } from '../useMobileWrite';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';

interface MobileExpenseSheetProps {
  expense?: Expense;
  /** The day on which a new one begins. */
  day: string;
  onClose: () => void;
  onSaved: (saved: ExpenseForm) => void;
}

export const MobileExpenseSheet = (props: MobileExpenseSheetProps) => (
  <MobileSheet open title={props.expense ? 'Modifica spesa' : 'Nuova spesa'} onClose={props.onClose}>
    <MobileExpenseEditor {...props} />
  </MobileSheet>
);

function MobileExpenseEditor({ expense, day, onClose, onSaved }: MobileExpenseSheetProps) {
  const { form, change, save, busy, error, supplierError, isComplete } = useExpenseForm({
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
    <div className="stack">
      <FailureLine>{error}</FailureLine>
      <SelectField
        label="Categoria"
        value={form.category}
        onChange={(category) => change({ category: category as ExpenseCategory })}
      >
        {EXPENSE_CATEGORIES.map((category) => (
          <option key={category} value={category}>
            {categoryName(category)}
          </option>
        ))}
      </SelectField>
      <TextField
        label="Descrizione"
        placeholder="Es. Bolletta luce giugno"
        value={form.description}
        onChange={(description) => change({ description })}
      />
      <div className="m-books__row">
        <EuroField
          label="Importo €"
          placeholder="245,80"
          min={0}
          value={form.amount}
          onChange={(amount) => change({ amount })}
        />
        <ExpenseVatField value={form.vatRate} onChange={(vatRate) => change({ vatRate })} />
        <TextField
          type="date"
          label="Data"
          value={form.expenseDate}
          onChange={(expenseDate) => change({ expenseDate })}
        />
      </div>
      <SupplierField
        label="Fornitore (opzionale)"
        value={form.supplierId}
        storedName={expense?.supplierName}
        error={supplierError}
        onChange={(supplierId) => change({ supplierId })}
      />
      <TextAreaField label="Note" rows={2} value={form.notes} onChange={(notes) => change({ notes })} />
      <p className="help">
        Importo IVA inclusa. 0% per personale, tasse e voci fuori campo — le aliquote sono una stima da
        confermare col commercialista.
      </p>
      <MobileButton size="hot" block disabled={busy || !isComplete} onClick={() => void save()}>
        {busy ? 'Salvataggio…' : 'Salva'}
      </MobileButton>
      {expense && <DeleteExpense expense={expense} onDone={onClose} />}
    </div>
  );
}

function DeleteExpense({ expense, onDone }: { expense: Expense; onDone: () => void }) {
  const removing = useMobileWrite(async () => void (await expensesApi.remove(expense.id)), {
    failed: 'Eliminazione non riuscita.',
    haptic: 'tap',
    refresh: expenseKeys,
    isDone: confirmedBy(expensesQuery(monthPeriod(expense.expenseDate)), (rows) =>
      rows.every(({ id }) => id !== expense.id),
    ),
    onDone,
  });
  return (
    <>
      {removing.problem}
      <MobileButton variant="danger" block disabled={removing.busy} onClick={removing.run}>
        {removing.busy ? 'Eliminazione…' : 'Elimina spesa'}
      </MobileButton>
    </>
  );
}
