/*
 * Shows the hotel's rooms in a table, with status counters, a search bar for longer lists, and a
 * button to add a room. The rooms and the room types are read separately, so the list does not
 * wait for the types. The chosen filter is kept here and first cut down by `usableFilter`; the
 * counters, the bar and the table all work from that result. The controls hand back a whole new
 * filter, which replaces the stored one.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { useOpenDialog } from '../../ui/dialogs/DialogHost';
import { hotelRoomsQuery, roomTypesQuery } from '../hotelApi';
import { HotelRoomDialog } from './HotelRoomDialog';
import { RoomFilterBar, StatusCounters } from './RoomFilters';
import { filterRooms, needsSearch, NO_FILTER, usableFilter } from './roomsModel';
import { RoomsTable } from './RoomsTable';

export function HotelRoomsTab() {
  const read = useQuery(hotelRoomsQuery);
  const types = useQuery(roomTypesQuery);
  const openDialog = useOpenDialog();
  const [chosen, setFilter] = useState(NO_FILTER);
  const rooms = read.data ?? [];
  // Derived on each render instead of stored, so a dropped search can come back. With 9 rooms and
  // a search for "10", deleting one room leaves 8: the bar goes and the search is ignored. Adding
  // a ninth room applies it again, unless a counter was pressed meanwhile, because that stores the
  // reduced filter.
  const filter = usableFilter(chosen, rooms);
  const shown = filterRooms(rooms, filter);

  return (
    <section className="stack">
      <div className="tools">
        <h2 className="hotel-rooms__title">
          Camere {rooms.length > 0 && <span className="small soft num">{rooms.length}</span>}
        </h2>
        <StatusCounters rooms={rooms} filter={filter} onChange={setFilter} />
        <button
          type="button"
          className="button button--main tools__end"
          onClick={() => openDialog((close) => <HotelRoomDialog onClose={close} />)}
        >
          + Nuova camera
        </button>
      </div>
      {needsSearch(rooms) && <RoomFilterBar types={types.data} filter={filter} onChange={setFilter} />}
      <AsyncView
        query={read}
        what="le camere"
        loading="Caricamento camere..."
        empty="Nessuna camera ancora. Crea prima una tipologia, poi aggiungi le camere."
      >
        {() =>
          shown.length > 0 ? (
            <RoomsTable rooms={shown} />
          ) : (
            <EmptyNote>Nessuna camera corrisponde ai filtri selezionati.</EmptyNote>
          )
        }
      </AsyncView>
      {shown.length < rooms.length && (
        <p className="help" role="status">
          {shown.length} di {rooms.length} camere
        </p>
      )}
    </section>
  );
}
