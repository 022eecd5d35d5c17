/*
 * Holds together the two tabs, the expense form and one error notice. The view hook supplies the
 * tab, the day for a new expense and the reaction to a save, while the page itself keeps the error
 * and the expense being edited. Tabs and dialog get setters and callbacks from here, so they don't
 * need to know each other.
 */
import { useState } from 'react';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useFreshOnOpening } from '../../ui/reading/useFreshOnOpening';
import { Tabs } from '../../ui/Tabs';
import { ExpenseDocumentsPanel } from './ExpenseDocumentsPanel';
import { ExpenseFormModal } from './ExpenseFormModal';
import { expenseKeys } from './expensesApi';
import type { Expense } from './expensesModel';
import { ExpensesTab } from './ExpensesTab';
import { EXPENSE_TABS, useExpenseView, type ExpenseTab } from './useExpenseView';
import '../../styles/backoffice/expenses.css';

/** Shows the venue's running costs by month, and the documents that belong to them. */
export default function ExpensesPage() {
  useFreshOnOpening(expenseKeys);
  const view = useExpenseView();
  // Shared by both tabs, with the empty string meaning no notice. A message stays when the tab
  // changes, until it is closed or a tab reports an empty one.
  const [error, setError] = useState('');
  // Three states in one value: undefined keeps the dialog closed, 'new' opens it without an
  // expense, and an expense opens it for editing. The dialog is mounted only while this is set, so
  // the form state inside it starts over at each opening.
  const [edited, setEdited] = useState<Expense | 'new'>();
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Gestionale"
        title="💸 Spese e documenti"
        subtitle="Bollette, affitto, personale e ogni altra spesa del locale — più l'archivio di bolle, fatture e contratti. Alimenta la sezione «Economia e IVA» delle Statistiche."
        actions={
          <button type="button" className="button button--main" onClick={() => setEdited('new')}>
            + Nuova spesa
          </button>
        }
      />
      <Tabs<ExpenseTab>
        label="Spese e documenti"
        role="tablist"
        options={EXPENSE_TABS}
        value={view.tab}
        onChange={view.setTab}
      />
      {error && (
        <div className="notice notice--danger" role="alert">
          <p>{error}</p>
          <button type="button" className="button button--line" onClick={() => setError('')}>
            Chiudi
          </button>
        </div>
      )}
      {view.tab === 'expenses' ? (
        <ExpensesTab view={view} onEdit={setEdited} onError={setError} />
      ) : (
        <ExpenseDocumentsPanel onError={setError} />
      )}
      {edited && (
        <ExpenseFormModal
          expense={edited === 'new' ? undefined : edited}
          day={view.newDay}
          onClose={() => setEdited(undefined)}
          onSaved={view.tellWhere}
        />
      )}
    </AdminPageShell>
  );
}
