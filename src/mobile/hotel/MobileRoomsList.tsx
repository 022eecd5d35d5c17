/*
 * Shows the rooms as a grid of tiles and opens the room sheet for a tapped tile or a new room. The
 * room types are passed through to the sheet and also decide which hint an empty list gives.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { sortRoomsByNumber, type HotelRoom, type RoomType } from '../../hotel/hotelModel';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { MobileButton } from '../MobileButton';
import { MobileTile } from '../MobileTile';
import { MobileRoomSheet } from './MobileRoomSheet';
import { haveNames, ROOM_STATUS_LABELS, ROOM_STATUS_TONES } from './roomLabels';

export function MobileRoomsList({
  rooms,
  roomTypes,
}: {
  rooms: HotelRoom[];
  roomTypes: UseQueryResult<RoomType[]>;
}) {
  // `'new'` and numeric ids share one state. An id with no match in `rooms` yields undefined, so
  // the sheet vanishes once its room has been removed.
  const [opened, setOpened] = useState<number | 'new'>();
  // With no rooms, the hint to create a type first needs a loaded, empty type list. While types
  // are still loading, the plain text appears. `haveNames` looks at the whole list, so the tiles
  // share one layout.
  return (
    <>
      {rooms.length === 0 && (
        <EmptyNote>
          {roomTypes.data?.length === 0
            ? 'Crea prima una tipologia nella tab «Tipologie».'
            : 'Nessuna camera ancora.'}
        </EmptyNote>
      )}
      <div className={`m-grid m-hotel__rooms ${haveNames(rooms) ? 'm-grid--names' : ''}`}>
        {sortRoomsByNumber(rooms).map(({ id, roomNumber, roomTypeName, status }) => (
          <MobileTile
            key={id}
            title={roomNumber}
            value={roomTypeName}
            state={ROOM_STATUS_LABELS[status]}
            tone={ROOM_STATUS_TONES[status]}
            ariaLabel={`Camera ${roomNumber}, ${ROOM_STATUS_LABELS[status]}`}
            onClick={() => setOpened(id)}
          />
        ))}
      </div>
      <MobileButton block trailing="+" className="m-hotel__create" onClick={() => setOpened('new')}>
        Nuova camera
      </MobileButton>
      <MobileRoomSheet
        target={opened === 'new' ? opened : rooms.find(({ id }) => id === opened)}
        roomTypes={roomTypes}
        onClose={() => setOpened(undefined)}
      />
    </>
  );
}
