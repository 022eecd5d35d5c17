/*
 * Shows the expenses of one month or the document archive, depending on the chosen tab. A shared
 * view hook holds the tab, the month and the steps between months, and the month selects the
 * query. This screen adds the error line and the sheet that is open. Tapping a row or the add
 * button sets the sheet's target, and a save is reported back to the view hook.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AdminPermissionGuard } from '../../admin/navigation/AdminPermissionGuard';
import { expenseKeys, expensesQuery } from '../../backoffice/expenses/expensesApi';
import {
  categoryName,
  totalOf,
  totalsByCategory,
  type Expense,
} from '../../backoffice/expenses/expensesModel';
import { EXPENSE_TABS, useExpenseView, type ExpenseTab } from '../../backoffice/expenses/useExpenseView';
import { hapticTap } from '../../core/native/haptics';
import { formatEuro } from '../../core/text/money';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { useFreshOnOpening } from '../../ui/reading/useFreshOnOpening';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { MobileExpenseDocuments } from './MobileExpenseDocuments';
import { MobileExpenseSheet } from './MobileExpenseSheet';
import '../../styles/mobile/mobile-rows.css';
import '../../styles/mobile/mobile-books.css';

/** Shows a month's expenses, or the archive of documents. */
export default function MobileExpensesScreen() {
  // The guard decides whether the inner screen is mounted, so none of its hooks run before the
  // guard renders it.
  return (
    <AdminPermissionGuard>
      <ExpensesScreen />
    </AdminPermissionGuard>
  );
}

function ExpensesScreen() {
  const view = useExpenseView();
  const { tab, month } = view;
  // Kept above both tabs because the document archive reports its errors here. An empty string
  // means no error.
  const [error, setError] = useState('');
  // Holds three cases in one value: undefined for no sheet, 'new' for an empty form, or the
  // expense to edit. The sheet itself knows nothing of 'new' and gets undefined as its expense
  // instead.
  const [target, setTarget] = useState<Expense | 'new'>();
  // Hooks cannot be skipped, so the month is also read while the archive is shown.
  const read = useQuery(expensesQuery(month));
  useFreshOnOpening(expenseKeys);
  // Undefined until the month is loaded, so the header waits for real figures. It is formatted
  // text, so a total of zero does not count as missing in the test below.
  const total = read.data && formatEuro(totalOf(read.data));
  useMobileHeader({
    title: 'Spese e documenti',
    subtitle: tab === 'expenses' && total ? `${month.label} · ${total}` : undefined,
  });

  // The month's first day is the key of the expense list, so changing month mounts a new list and
  // does not carry over how far the old one was paged. The sheet stands outside the tab branches,
  // since its state belongs to the screen.
  return (
    <div className="stack">
      <MobileTabs<ExpenseTab>
        label="Spese o documenti"
        options={EXPENSE_TABS}
        value={tab}
        onChange={(chosen) => {
          // An error belongs to the tab where it arose, so it must not stay on the screen after
          // the switch.
          setError('');
          view.setTab(chosen);
        }}
      />
      <FailureLine>{error}</FailureLine>
      {tab === 'documents' ? (
        <MobileExpenseDocuments onError={setError} />
      ) : (
        <>
          <MonthBar {...view} />
          <AsyncView query={read} what="le spese" empty={`Nessuna spesa registrata in ${month.label}.`}>
            {(expenses) => <MonthExpenses key={month.from} expenses={expenses} onOpen={setTarget} />}
          </AsyncView>
          <div className="m-books__add">
            <MobileButton variant="ghost" block onClick={() => setTarget('new')}>
              + Nuova spesa
            </MobileButton>
          </div>
        </>
      )}
      {target && (
        <MobileExpenseSheet
          expense={target === 'new' ? undefined : target}
          day={view.newDay}
          onClose={() => setTarget(undefined)}
          onSaved={view.tellWhere}
        />
      )}
    </div>
  );
}

/**
 * Taken from the hook's return type, so a change to the hook shows up here as a type error.
 */
type MonthBarProps = Pick<ReturnType<typeof useExpenseView>, 'month' | 'goBack' | 'goOn'>;

/**
 * The hook leaves goOn out when there is no later month to go to, and its absence is what disables
 * the forward button. Going back has no such limit here.
 */
const MonthBar = ({ month, goBack, goOn }: MonthBarProps) => (
  <div className="m-books__month">
    <MobileButton variant="secondary" aria-label="Mese precedente" onClick={goBack}>
      ←
    </MobileButton>
    <b>{month.label}</b>
    <MobileButton variant="secondary" aria-label="Mese successivo" disabled={!goOn} onClick={goOn}>
      →
    </MobileButton>
  </div>
);

/**
 * The totals are computed from the whole month, while the rows below are paged. With more expenses
 * than one page holds, the totals therefore exceed the sum of the visible rows. Each button's
 * label repeats description, amount and category, because an aria-label replaces the inner text
 * for screen readers.
 */
const MonthExpenses = ({ expenses, onOpen }: { expenses: Expense[]; onOpen: (expense: Expense) => void }) => (
  <>
    <ul className="m-books__totals" aria-label="Totali per categoria">
      {totalsByCategory(expenses).map(([category, total]) => (
        <li key={category}>
          {categoryName(category)} · {formatEuro(total)}
        </li>
      ))}
    </ul>
    <PagedList items={expenses}>
      {(rows) => (
        <ul className="records m-rows">
          {rows.map((expense) => (
            <li key={expense.id}>
              <button
                type="button"
                className="record"
                aria-label={`${expense.description}, ${formatEuro(expense.amount)}, ${categoryName(expense.category)}`}
                onClick={() => {
                  hapticTap();
                  // Passes the expense itself and not its id, so the sheet keeps the values from
                  // the moment of the tap, even if the list is refreshed meanwhile.
                  onOpen(expense);
                }}
              >
                <span className="record__main">
                  <span className="record__title as-typed">{expense.description}</span>
                  <span className="record__detail">{categoryName(expense.category)}</span>
                </span>
                <span className="record__figure">{formatEuro(expense.amount)}</span>
              </button>
            </li>
          ))}
        </ul>
      )}
    </PagedList>
  </>
);
