/*
 * Manages the tables of the venue: forms to add them, warnings about missing setup, cards in two
 * groups, and the history of orders. Only the card groups wait for the tables; the forms, notices
 * and history stand outside that `AsyncView` and stay usable meanwhile. The groups split the
 * tables by `active`, so each table is in exactly one. Rooms and events are extras that start out
 * as empty lists.
 */
import { useQuery } from '@tanstack/react-query';
import { usePageTitle } from '../../core/page/pageTitle';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AddTableForm } from './AddTableForm';
import { BulkTablesForm } from './BulkTablesForm';
import { GenerateTables } from './GenerateTables';
import { MissingPinNotice } from './MissingPinNotice';
import { OrderHistory } from './OrderHistory';
import { TableCards } from './TableAdminCard';
import { diningRoomsQuery, eventScopeOptionsQuery, nullCapacityCountQuery, tablesQuery } from './tablesApi';
import { byTableNumber, tableListSummary, type DiningRoom, type DiningTable } from './tablesModel';
import { useOrderBoard } from '../orders/useOrderBoard';
import type { CodeRenewalTexts } from './useTableActions';
import '../../styles/ui/notices.css';
import '../../styles/service/tables.css';

export default function TablesPage() {
  const tables = useQuery(tablesQuery);
  // Falls back to an empty list while loading or after a failure. The cards then leave out the
  // room dropdown instead of holding up the page.
  const rooms = useQuery(diningRoomsQuery).data ?? [];
  const events = useQuery(eventScopeOptionsQuery).data ?? [];
  usePageTitle('Tavoli');
  // Takes no callbacks, so this page passes no announcements for new orders. The board is used
  // only for the order history at the bottom.
  const board = useOrderBoard();

  return (
    <AdminPageShell className="tables-page">
      <AdminPageHeader
        eyebrow="Gestione sala"
        title={<>Tavoli {tables.data && <TableCount tables={tables.data} />}</>}
        marginBottom={20}
        actions={<GenerateTables />}
      />
      <MissingPinNotice />
      <CapacityWarning />
      <div className="table-forms">
        <AddTableForm rooms={rooms} events={events} />
        <BulkTablesForm />
      </div>
      <AsyncView
        query={tables}
        what="i tavoli"
        empty="Nessun tavolo ancora. Usa uno dei form sopra o «Genera con AI»."
      >
        {(all) => (
          <>
            <p className="help">
              I tavoli sono raggruppati per stato. Apri un riquadro per QR code, prenotazioni e gestione sala.
            </p>
            <TablesPanel title="Tavoli attivi" tables={all.filter(({ active }) => active)} rooms={rooms} />
            <TablesPanel
              title="Tavoli disattivati"
              variant="categories"
              tables={all.filter(({ active }) => !active)}
              rooms={rooms}
            />
          </>
        )}
      </AsyncView>
      <OrderHistory read={board.read} />
    </AdminPageShell>
  );
}

/**
 * With no tables the expression is false, which React renders as nothing, so the title stands
 * alone. With 12 tables, 2 of them inactive, it reads "10 attivi · 12 totali".
 */
const TableCount = ({ tables }: { tables: DiningTable[] }) =>
  tables.length > 0 && (
    <span className="state table-count num">
      {tables.filter(({ active }) => active).length} attivi · {tables.length} totali
    </span>
  );

/**
 * Warns about tables without a capacity, which the booking system can't see.
 */
function CapacityWarning() {
  // Counts as 0 until the answer is there, so the alert doesn't flash up while loading. The number
  // comes from its own query and isn't derived from the tables on the page.
  const { data: count = 0 } = useQuery(nullCapacityCountQuery);
  if (count === 0) return null;
  const about =
    count === 1
      ? '1 tavolo senza capienza configurata non è visibile al sistema di prenotazione.'
      : `${count} tavoli senza capienza configurata non sono visibili al sistema di prenotazione.`;
  return (
    <div className="notice notice--warning" role="alert">
      <p>{about} Imposta la capienza per renderli prenotabili.</p>
    </div>
  );
}

/**
 * Texts for renewing a QR code from this page, handed through `TableCards` to `useTableActions`.
 * The warning spells out that the printed code has to be replaced.
 */
const CODE_RENEWAL: CodeRenewalTexts = {
  question: (tableNumber) => `Rigenerare il QR del tavolo ${tableNumber}?`,
  warning:
    'Il QR già stampato smetterà di funzionare: dovrai scaricare quello nuovo, ristamparlo e sostituirlo fisicamente sul tavolo. Procedi solo se necessario.',
  // Parameters are passed by position, so the unused table number has to stay in front of the
  // address.
  done: (_tableNumber, address) => `QR rigenerato — URL: ${address} — Scarica il nuovo QR code.`,
};

interface TablesPanelProps {
  title: string;
  variant?: 'categories';
  tables: DiningTable[];
  rooms: DiningRoom[];
}

/**
 * Shows one group of tables, or nothing if it is empty, so a venue without inactive tables sees a
 * single panel.
 */
function TablesPanel({ title, variant, tables, rooms }: TablesPanelProps) {
  if (tables.length === 0) return null;
  // The cards are shown in the order given, and the summary gets the same sorted list. The copy
  // leaves the caller's array alone.
  const sorted = tables.toSorted(byTableNumber);
  return (
    <AdminCollapsiblePanel
      title={title}
      variant={variant}
      subtitle={tableListSummary(sorted)}
      count={tables.length}
      countAriaLabel={`${tables.length} ${title.toLowerCase()}`}
    >
      <TableCards tables={sorted} rooms={rooms} renewal={CODE_RENEWAL} />
    </AdminCollapsiblePanel>
  );
}
