import { useState } from 'react';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useFreshOnOpening } from '../../ui/reading/useFreshOnOpening';
import { Tabs } from '../../ui/Tabs';
import { ExpenseDocumentsPanel } from './ExpenseDocumentsPanel';
import { ExpenseFormModal } from './ExpenseFormModal';
import { expenseKeys } from './expensesApi';
import { defaultExpenseDay, type Expense } from './expensesModel';
import { ExpensesTab } from './ExpensesTab';
import '../../styles/backoffice/expenses.css';

const TABS = [
  { id: 'expenses', label: 'Spese' },
  { id: 'documents', label: 'Documenti' },
] as const;
type Tab = (typeof TABS)[number]['id'];

/** The venue's running costs, month by month, and the papers behind them. */
export default function ExpensesPage() {
  useFreshOnOpening(expenseKeys);
  const [tab, setTab] = useState<Tab>('expenses');
  const [error, setError] = useState('');
  const [offset, setOffset] = useState(0);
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
      <Tabs<Tab> label="Spese e documenti" role="tablist" options={TABS} value={tab} onChange={setTab} />
      {error && (
        <div className="notice notice--danger" role="alert">
          <p>{error}</p>
          <button type="button" className="button button--line" onClick={() => setError('')}>
            Chiudi
          </button>
        </div>
      )}
      {tab === 'expenses' ? (
        <ExpensesTab offset={offset} onMonth={setOffset} onEdit={setEdited} onError={setError} />
      ) : (
        <ExpenseDocumentsPanel onError={setError} />
      )}
      {edited && (
        <ExpenseFormModal
          expense={edited === 'new' ? undefined : edited}
          day={defaultExpenseDay(offset)}
          onClose={() => setEdited(undefined)}
        />
      )}
    </AdminPageShell>
  );
}
