/*
 * Draws the two sets of controls that edit a room filter: status chips with counts, and a bar with
 * search, type and reset. Neither keeps state. Each change builds a complete filter from the
 * current one and sends it to `onChange`, so the parent must pass the new filter back for the
 * controls to follow.
 */
import type { HotelRoom, RoomType } from '../hotelModel';
import { countByStatus, NO_FILTER, ROOM_STATUS_BADGES, type RoomFilter } from './roomsModel';
import { Options } from '../../ui/fields/Options';

interface FilterProps {
  filter: RoomFilter;
  /**
   * Receives the full filter, not a patch: a control has to spread the current filter, or the
   * other criteria are lost.
   */
  onChange: (filter: RoomFilter) => void;
}

/** Counts all rooms, regardless of the filters. */
export function StatusCounters({ rooms, filter, onChange }: FilterProps & { rooms: HotelRoom[] }) {
  return countByStatus(rooms).map(({ status, count }) => {
    const { label, tone } = ROOM_STATUS_BADGES[status];
    // The chip works as a toggle. With OCCUPIED active, pressing it again sets the status to
    // undefined, while pressing the AVAILABLE chip replaces it, as just one status can be active
    // at a time.
    const isActive = filter.status === status;
    return (
      <button
        key={status}
        type="button"
        className="chip hotel-rooms__counter num"
        data-tone={tone}
        aria-pressed={isActive}
        title={isActive ? 'Rimuovi filtro' : `Filtra: ${label}`}
        onClick={() => onChange({ ...filter, status: isActive ? undefined : status })}
      >
        {count} {label.toLowerCase()}
      </button>
    );
  });
}

/**
 * `types` may be undefined while they load; the dropdown appears from two types on, as one type
 * leaves nothing to choose. Option values are strings, so "7" is turned back into 7, and the empty
 * option into undefined.
 */
export function RoomFilterBar({ types = [], filter, onChange }: FilterProps & { types?: RoomType[] }) {
  // Includes the status, although its chips are outside this bar, because the reset button clears
  // that as well.
  const isFiltered = filter.status !== undefined || filter.roomTypeId !== undefined || filter.search !== '';
  return (
    <div className="tools">
      <input
        type="search"
        className="input"
        placeholder="Cerca per numero camera…"
        aria-label="Cerca per numero camera"
        value={filter.search}
        onChange={({ target }) => onChange({ ...filter, search: target.value })}
      />
      {types.length > 1 && (
        <select
          className="input"
          aria-label="Filtra per tipologia"
          value={filter.roomTypeId ?? ''}
          onChange={({ target }) =>
            onChange({ ...filter, roomTypeId: target.value ? Number(target.value) : undefined })
          }
        >
          <option value="">Tutte le tipologie</option>
          <Options of={types} />
        </select>
      )}
      {isFiltered && (
        <button type="button" className="button button--quiet" onClick={() => onChange(NO_FILTER)}>
          Azzera filtri
        </button>
      )}
    </div>
  );
}
