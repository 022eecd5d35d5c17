/*
 * Shows tables as pages of cards, each with the facts of a table, a dropdown for its room and a
 * foldable set of actions. `TableCards` hands the rooms and the renewal texts on to each card
 * unchanged. Every card calls `useTableActions` for its own table, and all changes go through the
 * functions it returns. What a card shows comes from the `table` prop; only the fold and the room
 * being saved are local state.
 */
import { startTransition, useId, useOptimistic, useState } from 'react';
import { pluralize } from '../../core/text/values';
import { PagedList } from '../../ui/reading/PagedList';
import { OrderStatusChip } from '../orders/OrderStatusChip';
import { tableStatusLabel } from '../orders/orderStatus';
import { RoomField } from './RoomField';
import type { DiningRoom, DiningTable } from './tablesModel';
import { useTableActions, type CodeRenewalTexts } from './useTableActions';
import '../../styles/service/tables.css';

interface TableCardsProps {
  tables: readonly DiningTable[];
  rooms: readonly DiningRoom[];
  /**
   * The question, warning and final message for renewing a QR code. Each page brings its own
   * wording.
   */
  renewal: CodeRenewalTexts;
}

/**
 * Shows the tables in the order given, 36 to a page, so callers sort them first. Cards are keyed
 * by table id, which keeps an opened card open when the list is read again.
 */
export const TableCards = ({ tables, ...card }: TableCardsProps) => (
  <PagedList items={tables} size={36}>
    {(shown) => (
      <div className="table-cards">
        {shown.map((table) => (
          <TableAdminCard key={table.id} table={table} {...card} />
        ))}
      </div>
    )}
  </PagedList>
);

interface TableAdminCardProps extends Omit<TableCardsProps, 'tables'> {
  table: DiningTable;
}

/** Shows the setup of a table: its room, its QR code, and whether guests can sit there. */
export function TableAdminCard({ table, rooms, renewal }: TableAdminCardProps) {
  const { tableNumber, active } = table;
  // One `busy` flag covers the actions of this card. It disables the whole fieldset, so no second
  // action can be started from there while one runs.
  const actions = useTableActions(table, renewal);
  const [open, setOpen] = useState(false);
  // Ties the button to the fieldset it unfolds. A generated id is needed because many cards are on
  // the page at once. The fieldset is hidden rather than left out, so `aria-controls` always has a
  // target.
  const actionsId = useId();

  return (
    <article className={`table-card${active ? '' : ' table-card--inactive'}`}>
      <header className="table-card__head">
        <div className="table-card__picture" aria-hidden="true">
          <span>🪑</span>
          <b className="num">{tableNumber}</b>
        </div>
        {!active && <span className="table-card__inactive">INATTIVO</span>}
        <h3>Tavolo {tableNumber}</h3>
      </header>
      <TableFacts table={table} />
      {rooms.length > 0 && <TableRoom table={table} rooms={rooms} onMove={actions.moveToRoom} />}
      <footer className="table-card__foot">
        <span className="soft xs">{active ? 'Attivo' : 'Disattivato'}</span>
        <button
          type="button"
          className="button button--quiet button--small"
          aria-expanded={open}
          aria-controls={actionsId}
          onClick={() => setOpen(!open)}
        >
          {open ? 'Nascondi' : 'Azioni'}
          <span className="table-card__chevron" aria-hidden="true">
            ▾
          </span>
        </button>
      </footer>
      <fieldset id={actionsId} className="table-card__actions" hidden={!open} disabled={actions.busy}>
        <legend className="visually-hidden">Azioni del tavolo {tableNumber}</legend>
        <button type="button" className="button button--line" onClick={actions.downloadCode}>
          Scarica QR
        </button>
        <button type="button" className="button" onClick={actions.renewCode}>
          Rigenera QR
        </button>
        <button
          type="button"
          className="button"
          onClick={() => actions.takeReservations(!table.reservationsEnabled)}
        >
          {table.reservationsEnabled ? 'No prenot.' : 'Prenotazioni'}
        </button>
        <button type="button" className="button" onClick={() => actions.activate(!active)}>
          {active ? 'Disattiva' : 'Attiva'}
        </button>
        <button type="button" className="button button--danger" onClick={actions.remove}>
          Elimina
        </button>
      </fieldset>
    </article>
  );
}

/**
 * Lists what is known about a table, with a warning style for what needs attention. Only a
 * capacity of null counts as missing; 0 would be shown as a number. That reservations are off is
 * mentioned only for active tables.
 */
function TableFacts({ table }: { table: DiningTable }) {
  const { capacity, currentServiceStatus, roomName, menuEventTitle, active, reservationsEnabled } = table;
  return (
    <ul className="table-card__facts">
      {capacity === null ? (
        <li className="state state--warning">Senza capienza</li>
      ) : (
        <li className="state">{pluralize(capacity, 'posto', 'posti')}</li>
      )}
      <li>
        {currentServiceStatus ? (
          <OrderStatusChip status={currentServiceStatus} />
        ) : (
          <span className="state state--success">{tableStatusLabel(currentServiceStatus)}</span>
        )}
      </li>
      {roomName && <li className="state">{roomName}</li>}
      {menuEventTitle && <li className="state state--warning">{menuEventTitle}</li>}
      {active && !reservationsEnabled && <li className="state state--warning">Prenotazioni off</li>}
    </ul>
  );
}

interface TableRoomProps extends Pick<TableAdminCardProps, 'table' | 'rooms'> {
  /**
   * Must return a promise that settles when saving is over, since the chosen room is shown for
   * just that long.
   */
  onMove: (roomId: number | null) => Promise<unknown>;
}

/**
 * The dropdown for the room of a table. It shows a choice at once, while the room name among the
 * facts changes only with the table itself.
 */
function TableRoom({ table, rooms, onMove }: TableRoomProps) {
  // Shows the new room while it is being saved.
  const [roomId, showRoom] = useOptimistic(table.roomId);
  return (
    <RoomField
      label={<span className="visually-hidden">Sala del tavolo {table.tableNumber}</span>}
      rooms={rooms}
      value={roomId}
      onChange={(chosen) =>
        startTransition(async () => {
          // React accepts an optimistic value only inside a transition or action, and this call
          // has to come before the wait to be visible during it.
          showRoom(chosen);
          // Waiting keeps the transition open. When it ends, the dropdown goes back to
          // `table.roomId`: the new room if the tables have been updated by then, or the former
          // one if the move failed.
          await onMove(chosen);
        })
      }
    />
  );
}
