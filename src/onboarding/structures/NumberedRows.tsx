/*
 * Shows an editable table of numbered rows, with a box for adding ranges above it and the rows'
 * problems below it. The rows belong to the parent: adding, editing and removing build a new list
 * and pass it to `onChange`, and the props that come back feed the order, the counts and the
 * notices. State kept here only concerns the view: whether the table is expanded, which row was
 * added last, and the order held during focus. Edits find their row by ID, so the displayed order
 * may differ from the stored one.
 */
import { memo, useCallback, useState, type FocusEvent } from 'react';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { useLatestRef } from '../../core/useLatestRef';
import {
  exampleNumbers,
  highestNumberFirst,
  isUnsavedNumber,
  readNumbers,
  type NumberedRow,
} from './numberedRowsModel';
import {
  ColumnControl,
  isWrongAt,
  type Column,
  type NumberedRowsProps,
  type NumberedRowsTexts,
} from './NumberedRowsColumn';
import { RangeBox } from './RangeBox';
import { useCollapsibleTable } from './useCollapsibleTable';

const STRUCTURE_TABLE_VISIBLE_ROWS = 4;

/** A table of numbers, such as tables or rooms, which are added one by one or as a range. The highest comes first. */
export function NumberedRows<Row extends NumberedRow>(props: NumberedRowsProps<Row>) {
  const { texts, columns, rows, onChange, newRow, disabled } = props;
  const [isExpanded, setExpanded] = useState(false);
  const [addedId, setAddedId] = useState<string>();
  const frame = useCollapsibleTable(isExpanded);
  const order = useSteadyOrder(rows);
  // Duplicates are numbers from 1 up, so the 0 that replaces unreadable text in the `isRepeated`
  // test below never matches one. They are read from all rows, not just the visible ones, so a
  // clash with a collapsed row still marks the field.
  const { numbers, duplicates } = readNumbers(rows);
  const [, , example] = exampleNumbers(rows, texts.examples);
  // The cut comes after the sorting, so a collapsed table shows the four highest rows, with new
  // unnumbered ones on top.
  const shown = isExpanded ? order.rows : order.rows.slice(0, STRUCTURE_TABLE_VISIBLE_ROWS);

  function add(): void {
    // A column with options starts at its first one, because an empty value would show as no
    // choice. Text columns start empty.
    const values = columns.map(({ key, options }) => [key, options?.[0]?.value ?? '']);
    const row = newRow('', Object.fromEntries(values));
    // Remembering the ID lets the table tell the new row to take the focus when its field is first
    // mounted.
    setAddedId(row.id);
    onChange([...rows, row]);
  }
  // With hundreds of rows, typing must only render one of them, so the props of the others must not change.
  const latest = useLatestRef({ rows, onChange });
  const replace = useCallback(
    (id: string, replacement?: (row: Row) => Row) => {
      // A row whose render was skipped still calls this same function, so the list is read at the
      // time of the call. A list captured earlier would undo edits made since then.
      const now = latest.current;
      // An empty array drops the row, and any other result takes its place. With rows a, b and c,
      // `replace('b')` leaves a and c.
      now.onChange(now.rows.flatMap((row) => (row.id === id ? (replacement?.(row) ?? []) : [row])));
    },
    [latest],
  );

  return (
    <>
      <RangeBox {...props} />
      <div className="structures__head">
        <p className="help">{texts.tableHint}</p>
        <button type="button" className="button button--line" disabled={disabled} onClick={add}>
          {texts.add}
        </button>
      </div>
      {rows.length === 0 ? (
        <p className="blank">{texts.none}</p>
      ) : (
        <div ref={frame} className="structures__frame" {...order.holding}>
          <table className="structures__table">
            <thead>
              <tr>
                <th scope="col">{texts.numberTitle}</th>
                {columns.map(({ key, title }) => (
                  <th key={key} scope="col">
                    {title}
                  </th>
                ))}
                <th scope="col">
                  <span className="visually-hidden">Azioni</span>
                </th>
              </tr>
            </thead>
            <tbody>
              {shown.map((row) => (
                <TableRow
                  key={row.id}
                  texts={texts}
                  columns={columns}
                  disabled={disabled}
                  row={row}
                  example={example}
                  isRepeated={duplicates.includes(leadingInteger(row.number) ?? 0)}
                  isNew={row.id === addedId}
                  onReplace={replace}
                />
              ))}
            </tbody>
          </table>
        </div>
      )}
      {(rows.length > STRUCTURE_TABLE_VISIBLE_ROWS || numbers.length > 0) && (
        <div className="cluster">
          {rows.length > STRUCTURE_TABLE_VISIBLE_ROWS && (
            <button
              type="button"
              className="button button--quiet"
              aria-expanded={isExpanded}
              onClick={() => setExpanded(!isExpanded)}
            >
              {isExpanded ? '▲ Mostra meno' : `▼ ${texts.showAll} (${rows.length})`}
            </button>
          )}
          {numbers.length > 0 && (
            <p className="small soft" role="status">
              → {numbers.length} {texts.counted[numbers.length === 1 ? 0 : 1]}
            </p>
          )}
        </div>
      )}
      <NumberProblems {...props} />
    </>
  );
}

/** Keeps the rows in place while the focus is in the table, so that typing a number doesn't move its row away. */
function useSteadyOrder<Row extends NumberedRow>(rows: readonly Row[]) {
  // Row IDs in the order they had when the focus entered, or undefined while the focus is
  // elsewhere. Without this, typing "1" into a new row above tables 10 to 13 would sort it fifth,
  // outside the four visible rows, and its field would vanish.
  const [held, setHeld] = useState<string[]>();
  const sorted = highestNumberFirst(rows);
  const places = new Map(held?.map((id, place) => [id, place]));
  // Rows that were added after the order was held have no place and get -1, which puts them on
  // top. With a and b held, a new c gives c, a, b.
  const rankOf = ({ id }: Row) => places.get(id) ?? -1;
  return {
    rows: held ? sorted.toSorted((one, other) => rankOf(one) - rankOf(other)) : sorted,
    holding: {
      // Safari doesn't focus a clicked button. The table takes the focus instead, so that the rows don't move.
      tabIndex: -1,
      // React's focus event bubbles, so this also runs when the focus moves from one field to the
      // next. The order that is already held must win, or the rows would jump then.
      onFocus: () => setHeld((ids) => ids ?? sorted.map(({ id }) => id)),
      onBlur(event: FocusEvent) {
        // `relatedTarget` is the element that gets the focus. It is null if nothing on the page
        // does, and the order is then released too.
        if (!event.currentTarget.contains(event.relatedTarget)) setHeld(undefined);
      },
    },
  };
}

interface TableRowProps<Row> extends Pick<NumberedRowsProps<Row>, 'texts' | 'columns' | 'disabled'> {
  row: Row;
  /** A number that is still free. */
  example: string;
  isRepeated: boolean;
  /** True if the row was just added. It then gets the focus. */
  isNew: boolean;
  /** Removes the row if there is no replacement. */
  onReplace: (id: string, replacement?: (row: Row) => Row) => void;
}

function RowOfNumber<Row extends NumberedRow>(props: TableRowProps<Row>) {
  const { texts, columns, row, example, isRepeated, isNew, disabled, onReplace } = props;
  // The change is applied to the current row, not to the one last rendered, so other fields edited
  // in between keep their values.
  const change = (name: string, value: string) => onReplace(row.id, (now) => ({ ...now, [name]: value }));
  const name = `${texts.of} ${row.number.trim() || texts.unnumbered}`;
  return (
    <tr>
      <td>
        <input
          className="input num"
          inputMode="numeric"
          autoComplete="off"
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- the row was asked for just now
          autoFocus={isNew}
          placeholder={`es. ${example}`}
          aria-label={`Numero ${name}`}
          aria-invalid={isRepeated || isUnsavedNumber(row.number) || undefined}
          disabled={disabled}
          value={row.number}
          onChange={({ target }) => change('number', target.value)}
        />
      </td>
      {columns.map((column) => (
        <td key={column.key}>
          <ColumnControl
            column={column}
            withNone
            label={`${column.title} ${name}`}
            isWrong={isWrongAt(row, column)}
            disabled={disabled}
            value={row[column.key] as string}
            onChange={(value) => change(column.key, value)}
          />
        </td>
      ))}
      <td>
        <button
          type="button"
          className="button button--danger button--plain button--small"
          aria-label={`Rimuovi: ${texts.numberTitle.replace('N. ', '')} ${row.number.trim() || texts.unnumbered}`}
          disabled={disabled}
          onClick={() => onReplace(row.id)}
        >
          Rimuovi
        </button>
      </td>
    </tr>
  );
}

/**
 * `memo` skips a row whose props are all unchanged. Its type loses the `Row` parameter, which the
 * cast restores.
 */
const TableRow = memo(RowOfNumber) as typeof RowOfNumber;

interface NumberProblemsProps<Row> {
  texts: NumberedRowsTexts;
  columns?: readonly Column<Row>[];
  rows: readonly Row[];
}

/** Lists what prevents the rows from being saved, and the rows that a save would leave out. */
export function NumberProblems<Row extends NumberedRow>(props: NumberProblemsProps<Row>) {
  const { texts, columns = [], rows } = props;
  const { duplicates } = readNumbers(rows);
  const namesOf = (wrong: readonly Row[]) => wrong.map(({ number }) => number.trim()).join(', ');
  // For rows "07", "12B", "8" and an empty one this is "07, 12B". Without such rows it is an empty
  // string, which hides the notice.
  const unsaved = namesOf(rows.filter(({ number }) => isUnsavedNumber(number)));
  return (
    <>
      {duplicates.length > 0 && (
        <p className="notice notice--danger" role="alert">
          ⚠️ {texts.repeated}: {duplicates.join(', ')}. {texts.mustDiffer}
        </p>
      )}
      {unsaved && (
        <p className="notice notice--warning" role="status">
          ⚠️ Righe che non vengono salvate: {unsaved}. Scrivi il numero in sole cifre, senza zeri davanti.{' '}
          {texts.unsavedNote}
        </p>
      )}
      {columns.map((column) => {
        // Only rows with a number are listed, since the message names them by it. A column without
        // a `wrong` message shows no notice, though its fields are still marked.
        const unread = namesOf(rows.filter((row) => isWrongAt(row, column)));
        return (
          column.wrong &&
          unread && (
            <p key={column.key} className="notice notice--warning" role="status">
              ⚠️ {column.wrong} {unread}.
            </p>
          )
        );
      })}
    </>
  );
}
