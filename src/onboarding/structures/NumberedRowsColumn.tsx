import type { NumberedRow } from './numberedRowsModel';

/** What a row has beside its number: typed, or chosen from `options`. */
export interface Column<Row> {
  key: Exclude<keyof Row, keyof NumberedRow> & string;
  title: string;
  placeholder?: string;
  inputMode?: 'numeric' | 'decimal';
  options?: { value: string; label: string }[];
  /** Whether the row could not be saved with this value, or only without it. */
  isWrong: (value: string) => boolean;
  /** What is said of the rows for which it is, before their numbers. */
  wrong?: string;
}

/** A row without a number is still being begun. */
export const isWrongAt = <Row extends NumberedRow>(row: Row, { key, isWrong }: Column<Row>) =>
  row.number.trim() !== '' && isWrong(row[key] as string);

export interface NumberedRowsTexts {
  bulkHint: string;
  /** Examples for the two ends of a range, and for one number. */
  examples: [from: string, to: string, one: string];
  tableHint: string;
  add: string;
  none: string;
  numberTitle: string;
  /** "Mostra tutti". */
  showAll: string;
  counted: [one: string, many: string];
  repeated: string;
  mustDiffer: string;
  /** For screen readers: "del tavolo 12", "del tavolo nuovo". */
  of: string;
  unnumbered: string;
  /** What becomes of a record that has such a number already. */
  unsavedNote?: string;
}

export interface NumberedRowsProps<Row> {
  texts: NumberedRowsTexts;
  columns: readonly Column<Row>[];
  rows: Row[];
  onChange: (rows: Row[]) => void;
  newRow: (number: string, values: Record<string, string>) => Row;
  disabled: boolean;
}

interface ColumnControlProps<Row> {
  column: Column<Row>;
  value: string;
  onChange: (value: string) => void;
  disabled: boolean;
  id?: string;
  label?: string;
  isWrong?: boolean;
  /** A choice may be taken back. */
  withNone?: boolean;
}

export function ColumnControl<Row>({ column, value, onChange, isWrong, ...rest }: ColumnControlProps<Row>) {
  const { label, withNone, ...attributes } = rest;
  const shared = {
    ...attributes,
    'aria-label': label,
    'aria-invalid': isWrong || undefined,
  };
  if (!column.options)
    return (
      <input
        {...shared}
        className="input num"
        inputMode={column.inputMode}
        autoComplete="off"
        placeholder={column.placeholder}
        value={value}
        onChange={({ target }) => onChange(target.value)}
      />
    );
  return (
    <select {...shared} className="input" value={value} onChange={({ target }) => onChange(target.value)}>
      {withNone && <option value="">— scegli —</option>}
      {column.options.map((option) => (
        <option key={option.value} value={option.value}>
          {option.label}
        </option>
      ))}
    </select>
  );
}
