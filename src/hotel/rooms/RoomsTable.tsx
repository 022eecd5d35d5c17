/*
 * Renders the given rooms as table rows, in the order received, with buttons to change the status,
 * edit or delete. The first two open a dialog that gets the row's room; deletion asks for
 * confirmation and then runs an action owned by the table. Filtering and the empty case are left
 * to the parent.
 */
import { useOpenDialog } from '../../ui/dialogs/DialogHost';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useAction } from '../../ui/writing/useAction';
import { roomKeys } from '../hotelApi';
import type { HotelRoom } from '../hotelModel';
import { isRoomGone, removeRoom } from '../hotelWrites';
import { HotelRoomDialog } from './HotelRoomDialog';
import { HOUSEKEEPING_BADGES, ROOM_STATUS_BADGES, type Badge } from './roomsModel';
import { RoomStatusDialog } from './RoomStatusDialog';

export function RoomsTable({ rooms }: { rooms: HotelRoom[] }) {
  const openDialog = useOpenDialog();
  const confirm = useConfirm();
  // One action serves all rows, so while a deletion is busy the delete button of every row is
  // disabled and a second one cannot be started from here. It refreshes all of `roomKeys`, where
  // the status dialog names just the rooms query.
  const removal = useAction(removeRoom, {
    isDone: isRoomGone,
    refresh: roomKeys,
    done: 'Camera eliminata.',
    failed: 'Errore eliminazione.',
  });

  // The floor is tested by type, not by truthiness, so that floor 0 is shown as "P0"; a missing
  // floor gives a dash. The type name uses `||` instead, so an empty name gives a dash too. The
  // row's `data-tone` follows the room status, not the housekeeping status. The removal is passed
  // to `confirm` as a callback instead of being called in the click handler, so the click itself
  // deletes nothing.
  return (
    <div className="data-table hotel-rooms__table">
      <table>
        <thead>
          <tr>
            {['Camera', 'Piano', 'Tipologia', 'Stato', 'Pulizia'].map((column) => (
              <th key={column} scope="col">
                {column}
              </th>
            ))}
            <th scope="col">
              <span className="visually-hidden">Azioni</span>
            </th>
          </tr>
        </thead>
        <tbody>
          {rooms.map((room) => (
            <tr key={room.id} data-tone={ROOM_STATUS_BADGES[room.status].tone}>
              <th scope="row" className="num">
                {room.roomNumber}
              </th>
              <td className="num">{typeof room.floor === 'number' ? `P${room.floor}` : '—'}</td>
              <td>{room.roomTypeName || '—'}</td>
              <td>
                <StateBadge {...ROOM_STATUS_BADGES[room.status]} />
              </td>
              <td>
                <StateBadge {...HOUSEKEEPING_BADGES[room.housekeepingStatus]} />
              </td>
              <td className="amount">
                <button
                  type="button"
                  className="button button--small button--quiet"
                  onClick={() => openDialog((close) => <RoomStatusDialog room={room} onClose={close} />)}
                >
                  Stato
                </button>
                <button
                  type="button"
                  className="button button--small button--plain"
                  onClick={() => openDialog((close) => <HotelRoomDialog room={room} onClose={close} />)}
                >
                  Modifica
                </button>
                <button
                  type="button"
                  className="button button--small button--plain button--danger"
                  disabled={removal.busy}
                  onClick={() =>
                    confirm({ title: `Eliminare camera ${room.roomNumber}?`, confirm: 'Elimina' }, () =>
                      removal.run(room.id),
                    )
                  }
                >
                  Elimina
                </button>
              </td>
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}

/**
 * The tone becomes part of the class name, for example `state--warning`, so a new tone in `Badge`
 * also needs a style of that name.
 */
const StateBadge = ({ label, tone }: Badge) => <span className={`state state--${tone}`}>{label}</span>;
