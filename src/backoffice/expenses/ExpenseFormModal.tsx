import { useQuery } from '@tanstack/react-query';
import { Dialog } from '../../ui/dialogs/Dialog';
import { SelectField, TextAreaField, TextField } from '../../ui/fields/Field';
import { EuroField } from '../../ui/fields/NumberField';
import { purchaseCostBasisQuery, purchaseCostHint } from '../inventory/purchaseCostBasis';
import { ExpenseVatField } from './expenseChoices';
import {
  EXPENSE_CATEGORY_LABELS,
  EXPENSE_NOT_DONE,
  type Expense,
  type ExpenseCategory,
  type ExpenseForm,
} from './expensesModel';
import { SupplierField } from '../inventory/SupplierAndAreaField';
import { useExpenseForm } from './useExpenseForm';

interface ExpenseFormModalProps {
  expense?: Expense;
  /** The day on which a new one begins. */
  day: string;
  onClose: () => void;
  onSaved: (saved: ExpenseForm) => void;
}

export function ExpenseFormModal({ expense, day, onClose, onSaved }: ExpenseFormModalProps) {
  const { form, change, save, busy, error, supplierError, isComplete } = useExpenseForm({
    expense,
    day,
    failed: EXPENSE_NOT_DONE,
    onDone(saved) {
      onClose();
      onSaved(saved);
    },
  });
  const { data: costBasis } = useQuery(purchaseCostBasisQuery);
  // An expense counts with its VAT, also where the venue types the costs of its goods without.
  const readAs = costBasis?.purchaseCostBasis === 'NETTO' ? undefined : costBasis;
  return (
    <Dialog
      wide
      title={expense ? 'Modifica spesa' : 'Nuova spesa'}
      onClose={onClose}
      onSubmit={() => void save()}
      busy={busy}
      error={error}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button type="submit" className="button button--main" disabled={busy || !isComplete}>
            {busy ? 'Salvataggio…' : 'Salva'}
          </button>
        </>
      }
    >
      <div className="form-grid">
        <SelectField
          label="Categoria *"
          value={form.category}
          onChange={(category) => change({ category: category as ExpenseCategory })}
        >
          {Object.entries(EXPENSE_CATEGORY_LABELS).map(([code, label]) => (
            <option key={code} value={code}>
              {label}
            </option>
          ))}
        </SelectField>
        <TextField
          label="Descrizione *"
          placeholder="Es. Bolletta luce giugno"
          value={form.description}
          onChange={(description) => change({ description })}
        />
        <EuroField
          label="Importo € *"
          placeholder="Es. 245,80"
          min={0}
          value={form.amount}
          onChange={(amount) => change({ amount })}
        />
        <ExpenseVatField value={form.vatRate} onChange={(vatRate) => change({ vatRate })} />
        <TextField
          type="date"
          label="Data *"
          value={form.expenseDate}
          onChange={(expenseDate) => change({ expenseDate })}
        />
        <SupplierField
          label="Fornitore (opzionale)"
          value={form.supplierId}
          storedName={expense?.supplierName}
          error={supplierError}
          onChange={(supplierId) => change({ supplierId })}
        />
      </div>
      <TextAreaField label="Note" rows={2} value={form.notes} onChange={(notes) => change({ notes })} />
      <p className="help">
        {purchaseCostHint(readAs)} Aliquota 0% per personale, tasse e voci fuori campo. Le aliquote sono una
        stima da confermare col commercialista.
      </p>
    </Dialog>
  );
}
