/*
 * Offers two controlled dropdowns, for the VAT rate and for the document type, which keep no state
 * and report choices through onChange.
 */
import { SelectField } from '../../ui/fields/Field';
import { EXPENSE_DOCUMENT_TYPE_LABELS, EXPENSE_VAT_RATES, type ExpenseDocumentType } from './expensesModel';

/** What is chosen from a short list, on the desk and on the phone. */

interface ChoiceProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

/**
 * The rate is handled as a string, without the percent sign that the option shows.
 */
export const ExpenseVatField = (choice: ChoiceProps<string>) => (
  <SelectField label="IVA" {...choice}>
    {EXPENSE_VAT_RATES.map((rate) => (
      <option key={rate} value={rate}>
        {rate}%
      </option>
    ))}
  </SelectField>
);

/**
 * The options are built from the keys of the label table, which is what the cast to the document
 * type relies on.
 */
export const DocumentTypeField = ({ value, onChange }: ChoiceProps<ExpenseDocumentType>) => (
  <SelectField label="Tipo" value={value} onChange={(type) => onChange(type as ExpenseDocumentType)}>
    {Object.entries(EXPENSE_DOCUMENT_TYPE_LABELS).map(([code, label]) => (
      <option key={code} value={code}>
        {label}
      </option>
    ))}
  </SelectField>
);
