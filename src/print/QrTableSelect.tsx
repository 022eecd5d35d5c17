/*
 * Shows tables in groups by scope and translates between the text value of a select and a nullable
 * numeric id.
 */
import { DropdownField } from '../ui/fields/Field';
import { formatQrTableLabel, groupQrTablesByScope, type QrTable } from './printDesign';

interface QrTableSelectProps {
  tables: readonly QrTable[];
  /**
   * Null becomes the empty text, and only then is the dash offered.
   */
  value: number | null;
  /**
   * Number('7') || null gives 7, while the empty text gives 0 and therefore null.
   */
  onChange: (id: number | null) => void;
  disabled?: boolean;
  error?: string;
}

/** A choice of the venue's tables, grouped by room. */
export const QrTableSelect = ({ tables, value, onChange, disabled, error }: QrTableSelectProps) => (
  <DropdownField
    label="Tavolo"
    disabled={disabled}
    error={error}
    value={String(value ?? '')}
    onChange={(id) => onChange(Number(id) || null)}
  >
    {value === null && <option value="">—</option>}
    {groupQrTablesByScope(tables).map((scope) => (
      <optgroup key={scope.scopeLabel} label={scope.scopeLabel}>
        {scope.tables.map((table) => (
          <option key={table.id} value={table.id}>
            {formatQrTableLabel(table)}
          </option>
        ))}
      </optgroup>
    ))}
  </DropdownField>
);
