import { useQuery } from '@tanstack/react-query';
import { SelectField } from '../../ui/fields/Field';
import { suppliersQuery } from '../inventory/inventoryApi';

interface SupplierFieldProps {
  label: string;
  value: number | null;
  onChange: (supplierId: number | null) => void;
}

/** One of the warehouse's suppliers, or none. */
export function SupplierField({ label, value, onChange }: SupplierFieldProps) {
  const { data: suppliers = [], isError } = useQuery(suppliersQuery);
  return (
    <SelectField
      label={label}
      error={isError && 'I fornitori non si sono caricati.'}
      value={value ?? ''}
      onChange={(id) => onChange(id ? Number(id) : null)}
    >
      <option value="">Nessun fornitore</option>
      {/* Until the list is there, the stored choice must not look like none. */}
      {value !== null && !suppliers.some(({ id }) => id === value) && (
        <option value={value}>Fornitore n° {value}</option>
      )}
      {suppliers.map(({ id, name }) => (
        <option key={id} value={id}>
          {name}
        </option>
      ))}
    </SelectField>
  );
}
