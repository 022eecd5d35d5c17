/*
 * Shows the expenses of one month with their total, the sums by category and a paged table. The
 * month and the category come from the page's view, and one query reads the whole month; the
 * category filter is applied here, without another request. Editing is passed up to the page,
 * while deleting is done by a button in the row, which confirms, removes and refreshes by itself.
 */
import { useQuery } from '@tanstack/react-query';
import { formatDayMonthIt } from '../../core/text/dates';
import { formatEuro } from '../../core/text/money';
import { monthPeriod } from '../../core/text/period';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { DataTable } from '../../ui/DataTable';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { Options } from '../../ui/fields/Options';
import { expenseKeys, expensesApi, expensesQuery } from './expensesApi';
import {
  EXPENSE_CATEGORY_LABELS,
  EXPENSE_NOT_DONE,
  totalOf,
  totalsByCategory,
  type Expense,
  type ExpenseCategory,
} from './expensesModel';
import type { useExpenseView } from './useExpenseView';

interface ExpensesTabProps {
  /**
   * Owned by the page, so the chosen month and category outlast this component when the other tab
   * is open.
   */
  view: ReturnType<typeof useExpenseView>;
  onEdit: (expense: Expense) => void;
  onError: (message: string) => void;
}

export function ExpensesTab({ view, onEdit, onError }: ExpensesTabProps) {
  const { month, category, setCategory } = view;
  const read = useQuery(expensesQuery(month));
  // Stays undefined until the month is read, which differs from an empty list: the total is hidden
  // while it is undefined, but an empty category shows a total of zero.
  const shown = read.data?.filter((expense) => !category || expense.category === category);

  // The total adds up all the filtered expenses, not just the rows on the current page. The
  // category chips use the unfiltered month and appear only while no category is chosen; clicking
  // one sets the filter and so hides them. The list's key contains the month and the category, so
  // changing either one mounts a new PagedList and the old page position is not carried over. A
  // missing goOn disables the button for the next month.
  return (
    <>
      <div className="tools">
        <button
          type="button"
          className="button button--line button--icon"
          aria-label="Mese precedente"
          onClick={view.goBack}
        >
          ←
        </button>
        <b className="expenses__month">{month.label}</b>
        <button
          type="button"
          className="button button--line button--icon"
          aria-label="Mese successivo"
          disabled={!view.goOn}
          onClick={view.goOn}
        >
          →
        </button>
        <select
          className="input"
          aria-label="Categoria"
          value={category ?? ''}
          onChange={({ target }) => setCategory((target.value || undefined) as ExpenseCategory | undefined)}
        >
          <option value="">Tutte le categorie</option>
          <Options of={EXPENSE_CATEGORY_LABELS} />
        </select>
        {shown && (
          <span className="tools__end">
            Totale: <b className="num">{formatEuro(totalOf(shown))}</b>
          </span>
        )}
      </div>
      {!category && read.data && read.data.length > 0 && (
        <div className="cluster">
          {totalsByCategory(read.data).map(([code, total]) => (
            <button key={code} type="button" className="chip" onClick={() => setCategory(code)}>
              {EXPENSE_CATEGORY_LABELS[code] ?? code} · {formatEuro(total)}
            </button>
          ))}
        </div>
      )}
      <AsyncView query={read} what="le spese">
        {() =>
          shown && shown.length > 0 ? (
            <PagedList key={`${month.from} ${category}`} items={shown} size={100}>
              {(rows) => <ExpensesTable expenses={rows} onEdit={onEdit} onError={onError} />}
            </PagedList>
          ) : (
            <EmptyNote>
              <p>
                💸 Nessuna spesa registrata in {month.label}. Registra bollette, affitto e le altre uscite: le
                ritroverai nel conto economico stimato delle Statistiche.
              </p>
            </EmptyNote>
          )
        }
      </AsyncView>
      <p className="help">
        Importi <b>IVA inclusa</b>; l'aliquota serve solo alla stima dello scorporo (usa 0% per personale e
        voci fuori campo IVA). Gli acquisti degli ingredienti NON vanno inseriti qui: arrivano da soli dai
        carichi del Magazzino.
      </p>
    </>
  );
}

/**
 * The rows are read-only because they are a slice of the list that the query shares with other
 * readers.
 */
type TableProps = Pick<ExpensesTabProps, 'onEdit' | 'onError'> & { expenses: readonly Expense[] };

/**
 * Draws just the rows it is given, in their order. A category code without a label is shown as it
 * is, and an empty supplier name becomes a dash.
 */
const ExpensesTable = ({ expenses, onEdit, onError }: TableProps) => (
  <DataTable
    className="data-table--acts"
    label="Spese del mese"
    columns={['Data', 'Categoria', 'Descrizione', 'Fornitore', 'IVA', { amount: 'Importo' }, 'Azioni']}
  >
    {expenses.map((expense) => (
      <tr key={expense.id}>
        <td className="num expenses__day">{formatDayMonthIt(expense.expenseDate)}</td>
        <td className="expenses__kind">{EXPENSE_CATEGORY_LABELS[expense.category] ?? expense.category}</td>
        <td className="expenses__text as-typed">{expense.description}</td>
        <td className="as-typed">{expense.supplierName || '—'}</td>
        <td className="num">{expense.vatRate}%</td>
        <td className="amount">
          <b>{formatEuro(expense.amount)}</b>
        </td>
        <td>
          <div className="expenses__actions">
            <button
              type="button"
              className="button button--line button--small"
              aria-label={`Modifica ${expense.description}`}
              onClick={() => onEdit(expense)}
            >
              Modifica
            </button>
            <ExpenseDeleteButton expense={expense} onError={onError} />
          </div>
        </td>
      </tr>
    ))}
  </DataTable>
);

/**
 * A component per row, so that each expense has its own action and its own busy state. Deleting
 * one expense disables that row's button and leaves the others usable.
 */
function ExpenseDeleteButton({ expense, onError }: { expense: Expense; onError: (message: string) => void }) {
  const confirm = useConfirm();
  // The check for whether the removal happened reads the month of the expense's own date and looks
  // for its id. For expense 7, a list with ids 5 and 9 means it is gone, while 5, 7 and 9 means it
  // is still there. An empty list also counts as gone, since every is true for no rows, so
  // removing the last expense of a month can be confirmed too. The void drops the server's answer,
  // which nothing here uses.
  const removing = useAction(async () => void (await expensesApi.remove(expense.id)), {
    failed: EXPENSE_NOT_DONE,
    refresh: expenseKeys,
    isDone: confirmedBy(expensesQuery(monthPeriod(expense.expenseDate)), (rows) =>
      rows.every(({ id }) => id !== expense.id),
    ),
    onFailed: onError,
    // Takes down the notice of an earlier failed attempt.
    onStored: () => onError(''),
  });
  // The click doesn't delete anything itself: removing.run is handed to the confirmation dialog as
  // the step to take after the user agrees. The description is part of the question and of the
  // button's label, so that rows can be told apart.
  return (
    <button
      type="button"
      className="button button--plain button--danger button--small"
      aria-label={`Elimina ${expense.description}`}
      disabled={removing.busy}
      onClick={() =>
        confirm({ title: `Eliminare la spesa «${expense.description}»?`, confirm: 'Elimina' }, removing.run)
      }
    >
      Elimina
    </button>
  );
}
