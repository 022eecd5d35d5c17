import { DropdownField, TextField } from '../../ui/fields/Field';
import { Options } from '../../ui/fields/Options';
import { SupplierField } from '../inventory/SupplierAndAreaField';
import { EXPENSE_DOCUMENT_TYPE_LABELS } from './expensesModel';
import type { useExpenseUpload } from './useExpenseUpload';

/** The fields of a document for the archive, on desktop and phone. */
export const ExpenseDocumentFields = ({ upload }: { upload: ReturnType<typeof useExpenseUpload> }) => (
  <>
    <DropdownField label="Tipo" value={upload.type} onChange={upload.setType}>
      <Options of={EXPENSE_DOCUMENT_TYPE_LABELS} />
    </DropdownField>
    <SupplierField label="Fornitore (opzionale)" value={upload.supplierId} onChange={upload.setSupplierId} />
    <TextField label="Nota" placeholder="Nota (opzionale)" value={upload.note} onChange={upload.setNote} />
  </>
);
