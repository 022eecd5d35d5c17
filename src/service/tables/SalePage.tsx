/*
 * Shows the dining rooms in two parts: the live view of the tables on top, and the setup of rooms
 * and tables below. The tables are read first because everything depends on them. The rooms have
 * their own `AsyncView` further in, so the live view doesn't wait for them. The setup then spreads
 * the tables over one panel per room, plus one for tables without a room.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { pluralize, groupBy } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { AddTableForm } from './AddTableForm';
import { DiningRoomsCard } from './DiningRoomsCard';
import { LiveDiningRoom } from './LiveDiningRoom';
import { ManualOrderDialog } from '../manual-order/ManualOrderDialog';
import { useOrderRights } from '../orders/orderRights';
import { announceGuestFinished, announceNewOrder } from '../orders/orderNotices';
import { TableCards } from './TableAdminCard';
import { diningRoomsQuery, tablesQuery } from './tablesApi';
import { byTableNumber, type DiningRoom, type DiningTable } from './tablesModel';
import { useOrderBoard } from '../orders/useOrderBoard';
import type { CodeRenewalTexts } from './useTableActions';
import '../../styles/service/tables.css';

/** The dining rooms: their tables live, and the setup of rooms and tables. */
export default function SalePage() {
  const tables = useQuery(tablesQuery);
  const rooms = useQuery(diningRoomsQuery);
  // Called at the top of the page, and not in the live view, so orders are followed while tables
  // or rooms are still loading. The two callbacks announce new orders and guests who have
  // finished.
  const board = useOrderBoard({ onNewOrder: announceNewOrder, onGuestFinished: announceGuestFinished });

  return (
    <AdminPageShell board>
      <AdminPageHeader eyebrow="Gestione sala" title="Sale" marginBottom={20} actions={<TakeOrder />} />
      <AsyncView query={tables} what="i tavoli">
        {(allTables) => (
          <>
            <LiveDiningRoom tables={allTables} board={board} />
            <AsyncView query={rooms} what="le sale">
              {(allRooms) => (
                <>
                  <div className="table-forms">
                    <DiningRoomsCard rooms={allRooms} tables={allTables} />
                    <AddTableForm rooms={allRooms} announce />
                  </div>
                  <RoomPanels rooms={allRooms} tables={allTables} />
                </>
              )}
            </AsyncView>
          </>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}

/**
 * Offers to enter an order by hand, but only to members who may take orders.
 */
function TakeOrder() {
  const [open, setOpen] = useState(false);
  // The state hook stands above this return because hooks must run in the same order on every
  // render, also when the right to take orders changes. The dialog is mounted only while open, so
  // any state it holds is dropped on closing.
  if (!useOrderRights().mayTake) return null;
  return (
    <>
      <button type="button" className="button button--line" onClick={() => setOpen(true)}>
        + Nuovo ordine manuale
      </button>
      {open && <ManualOrderDialog onClose={() => setOpen(false)} />}
    </>
  );
}

/**
 * Texts for renewing a QR code from this page. They travel through `TableCards` to
 * `useTableActions`. The message at the end leaves out the new address, which `done` can also
 * receive.
 */
const CODE_RENEWAL: CodeRenewalTexts = {
  question: (tableNumber) => `Rigenerare il QR code per il tavolo ${tableNumber}?`,
  warning: 'Il QR precedente non sarà più valido.',
  done: (tableNumber) => `QR del tavolo ${tableNumber} rigenerato. Scarica il nuovo QR code.`,
};

interface RoomPanelsProps {
  rooms: readonly DiningRoom[];
  tables: readonly DiningTable[];
}

/**
 * Shows a panel for each room, also for empty ones, so that a new room is visible before it has
 * tables.
 */
function RoomPanels({ rooms, tables }: RoomPanelsProps) {
  // Without tables, one hint replaces all panels, even if rooms exist.
  if (tables.length === 0)
    return (
      <EmptyNote>
        <p>
          Nessun tavolo ancora. Usa il form sopra o vai in <Link to="/admin/tables">Tavoli</Link> per
          generarli con AI.
        </p>
      </EmptyNote>
    );

  // Sorted before grouping, because the groups are shown as they come and not sorted again.
  // `toSorted` leaves the caller's array as it was.
  const byRoom = groupBy(tables.toSorted(byTableNumber), ({ roomId }) => roomId);
  // Tables without a room have null as their `roomId`, so null is a key like any other. With
  // tables 1 and 2 in room 7 and table 3 in none, room 7 gets two cards and the last panel gets
  // one.
  const roomless = byRoom.get(null) ?? [];
  return (
    <>
      {rooms.map(({ id, name }) => {
        // A room that no table refers to has no group. The empty list stands in for it, which
        // closes the panel and shows the hint.
        const inRoom = byRoom.get(id) ?? [];
        return (
          <AdminCollapsiblePanel
            key={id}
            defaultOpen={inRoom.length > 0}
            title={`🏠 ${name}`}
            subtitle={
              inRoom.length > 0 ? pluralize(inRoom.length, 'tavolo', 'tavoli') : 'Nessun tavolo assegnato'
            }
            count={inRoom.length}
            countAriaLabel={`${inRoom.length} tavoli in ${name}`}
          >
            {inRoom.length > 0 ? (
              <TableCards tables={inRoom} rooms={rooms} renewal={CODE_RENEWAL} />
            ) : (
              <p>Nessun tavolo in questa sala. Aggiungine uno con il form sopra.</p>
            )}
          </AdminCollapsiblePanel>
        );
      })}
      {roomless.length > 0 && (
        <AdminCollapsiblePanel
          defaultOpen
          variant="categories"
          title="Tavoli senza sala"
          subtitle={`${pluralize(roomless.length, 'tavolo', 'tavoli')} non assegnati`}
          count={roomless.length}
          countAriaLabel={`${roomless.length} tavoli senza sala`}
        >
          <TableCards tables={roomless} rooms={rooms} renewal={CODE_RENEWAL} />
        </AdminCollapsiblePanel>
      )}
    </>
  );
}
