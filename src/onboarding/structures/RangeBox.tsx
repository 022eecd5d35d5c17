/*
 * Turns two typed ends and one value per column into new rows, which `withRange` appends to the
 * parent's list. Nothing reaches the parent until the button is pressed. Until then the ends, the
 * values and a possible refusal are local state, and a refused range leaves the typed text as it
 * was.
 */
import { useState } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import { useConstraintError } from '../../ui/fields/useConstraintError';
import { useNotAdded } from '../steps/useNotAdded';
import { exampleNumbers, withRange, type NumberedRow } from './numberedRowsModel';
import { ColumnControl, type Column, type NumberedRowsProps } from './NumberedRowsColumn';

const NOT_ADDED = 'Premi «+ Aggiungi in massa», oppure svuota i due numeri.';
const HALF_TYPED = "Manca un numero: scrivilo, oppure svuota anche l'altro.";
/**
 * The limits are those of `withRange`: 1 to 501 is accepted, as the ends are 500 apart, but 1 to
 * 502 is refused. Change both together.
 */
const NOT_A_RANGE = 'Servono due numeri da 1 in su, distanti al massimo 500.';

/** Adds a range of numbers at once, all with the same values. */
export function RangeBox<Row extends NumberedRow>(props: NumberedRowsProps<Row>) {
  const { texts, columns, rows, onChange, newRow, disabled } = props;
  const [ends, setEnds] = useState<[from: string, to: string]>(['', '']);
  const examples = exampleNumbers(rows, texts.examples);
  const [isRefused, setRefused] = useState(false);
  const filled = ends.filter((text) => text.trim()).length;
  const { field: lastEnd } = useNotAdded(filled > 0 && (filled === 2 ? NOT_ADDED : HALF_TYPED));
  const { problem, onInvalid } = useConstraintError();
  const wrong = isRefused ? NOT_A_RANGE : problem;
  const [typed, setTyped] = useState<Record<string, string>>({});
  // False for text columns, which have no options, and for a choice that is no longer offered.
  // `valueOf` then falls back to the first option, so that the value added is the one on display.
  const isChoosable = ({ key, options = [] }: Column<Row>) =>
    options.some(({ value }) => value === typed[key]);
  const valueOf = (column: Column<Row>) =>
    (column.options && !isChoosable(column) ? column.options[0]?.value : typed[column.key]) ?? '';

  function addRange(): void {
    const values = Object.fromEntries(columns.map((column) => [column.key, valueOf(column).trim()]));
    // Numbers that already have a row are skipped. With a row 3, the ends 5 and 1 append 1, 2, 4
    // and 5.
    const longer = withRange(rows, ends, (number) => newRow(number, values));
    setRefused(!longer);
    if (!longer) return;
    onChange(longer);
    setEnds(['', '']);
    // Keep the selected options for the next range.
    setTyped(Object.fromEntries(columns.filter(isChoosable).map(({ key }) => [key, typed[key] ?? ''])));
  }

  // Call this as a function, not as a component. A component defined here would be a new type on
  // every render, and its field would lose the focus at each keystroke.
  const end = (title: string, place: 0 | 1) => (
    <label className="field">
      <span className="field__label">{title}</span>
      <input
        ref={place === 1 ? lastEnd : undefined}
        className="input num"
        inputMode="numeric"
        autoComplete="off"
        placeholder={`es. ${examples[place]}`}
        aria-invalid={place === 1 && wrong ? true : undefined}
        onInvalid={onInvalid}
        disabled={disabled}
        value={ends[place]}
        onChange={({ target }) => {
          // The refusal was about the previous ends, so it no longer applies once either changes.
          setRefused(false);
          setEnds(ends.with(place, target.value) as typeof ends);
        }}
      />
    </label>
  );

  return (
    <div className="structures__range">
      <p className="help">{texts.bulkHint}</p>
      {end('Da n.', 0)}
      {end('A n.', 1)}
      {columns.map((column) => (
        <label key={column.key} className="field">
          <span className="field__label">{column.title}</span>
          <ColumnControl
            column={column}
            disabled={disabled}
            value={valueOf(column)}
            onChange={(value) => setTyped({ ...typed, [column.key]: value })}
          />
        </label>
      ))}
      <button
        type="button"
        className="button button--line"
        disabled={disabled || filled < 2}
        onClick={addRange}
      >
        + Aggiungi in massa
      </button>
      <FieldError>{wrong}</FieldError>
    </div>
  );
}
