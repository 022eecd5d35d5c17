/*
 * Lays out the inputs of one expense without holding any state. Values come from form and messages
 * from errors, and an input reports a new value by passing change an object with just its own
 * field. The caller therefore has to merge that part into the form: typing an amount sends {
 * amount } and says nothing about the other fields.
 */
import { DropdownField, TextAreaField, TextField } from '../../ui/fields/Field';
import { EuroField } from '../../ui/fields/NumberField';
import { SupplierField } from '../inventory/SupplierAndAreaField';
import { EXPENSE_CATEGORIES, EXPENSE_VAT_RATES, type Expense, type ExpenseCategory } from './expensesModel';
import type { useExpenseForm } from './useExpenseForm';

/**
 * The three picked props keep the types that useExpenseForm returns, so a change to the form there
 * shows up here as a type error. The result of that hook can be spread straight into this
 * component.
 */
interface ExpenseFieldsProps extends Pick<ReturnType<typeof useExpenseForm>, 'form' | 'change' | 'errors'> {
  /**
   * Undefined for a new expense. Its supplier name is the one thing read from it; the supplier
   * field gets that name along with the chosen id. What the user edits is in form.
   */
  expense: Expense | undefined;
  /**
   * Affects the visible text of an option only. The value that goes to change remains the category
   * code.
   */
  categoryLabel: (category: ExpenseCategory) => string;
  /** Added to the labels of required fields. */
  requiredMark?: string;
}

/** The fields of an expense, on desktop and phone. */
export const ExpenseFields = ({
  form,
  change,
  errors,
  expense,
  categoryLabel,
  requiredMark = '',
}: ExpenseFieldsProps) => (
  <>
    <div className="form-grid">
      <DropdownField
        label={`Categoria${requiredMark}`}
        value={form.category}
        onChange={(category) => change({ category })}
      >
        {EXPENSE_CATEGORIES.map((category) => (
          <option key={category} value={category}>
            {categoryLabel(category)}
          </option>
        ))}
      </DropdownField>
      <TextField
        label={`Descrizione${requiredMark}`}
        placeholder="Es. Bolletta luce giugno"
        error={errors.description}
        value={form.description}
        onChange={(description) => change({ description })}
      />
      <div className="form-pair">
        <EuroField
          label={`Importo €${requiredMark}`}
          placeholder="Es. 245,80"
          // Allow negative amounts for credit notes: an iPhone's number pad has no minus.
          inputMode="text"
          error={errors.amount}
          value={form.amount}
          onChange={(amount) => change({ amount })}
        />
        <DropdownField label="IVA" value={form.vatRate} onChange={(vatRate) => change({ vatRate })}>
          {EXPENSE_VAT_RATES.map((rate) => (
            <option key={rate} value={rate}>
              {rate}%
            </option>
          ))}
        </DropdownField>
      </div>
      <TextField
        type="date"
        label={`Data${requiredMark}`}
        error={errors.expenseDate}
        value={form.expenseDate}
        onChange={(expenseDate) => change({ expenseDate })}
      />
      <SupplierField
        label="Fornitore (opzionale)"
        value={form.supplierId}
        storedName={expense?.supplierName}
        error={errors.supplier}
        onChange={(supplierId) => change({ supplierId })}
      />
    </div>
    <TextAreaField label="Note" rows={2} value={form.notes} onChange={(notes) => change({ notes })} />
  </>
);
