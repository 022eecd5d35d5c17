import type { NumberedRow } from './numberedRowsModel';

/** A column beside the number: a text field, or a choice of `options`. */
export interface Column<Row> {
  key: Exclude<keyof Row, keyof NumberedRow> & string;
  title: string;
  placeholder?: string;
  inputMode?: 'numeric' | 'decimal';
  options?: { value: string; label: string }[];
  /** Returns whether a row with this value can't be saved, or only without the value. */
  isWrong: (value: string) => boolean;
  /** The message about wrong values, which ends with the numbers of their rows. */
  wrong?: string;
}

/** Ignores rows without a number, because they are still being filled in. */
export const isWrongAt = <Row extends NumberedRow>(row: Row, { key, isWrong }: Column<Row>) =>
  row.number.trim() !== '' && isWrong(row[key] as string);

export interface NumberedRowsTexts {
  bulkHint: string;
  /** Placeholders for both ends of a range, and for a single number. */
  examples: [from: string, to: string, one: string];
  tableHint: string;
  add: string;
  none: string;
  numberTitle: string;
  /** For example "Mostra tutti". */
  showAll: string;
  counted: [one: string, many: string];
  repeated: string;
  mustDiffer: string;
  /** For screen readers, for example "del tavolo 12" or "del tavolo nuovo". */
  of: string;
  unnumbered: string;
  /** Explains what happens to an existing record with such a number. */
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
  /** Adds an option for no choice. */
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
