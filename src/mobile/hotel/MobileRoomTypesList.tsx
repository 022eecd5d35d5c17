/*
 * Lists the room types as tappable records and opens the editing sheet for one of them or for a
 * new one. A single state value controls the sheet, and closing it resets that value.
 */
import { useState } from 'react';
import { hapticTap } from '../../core/native/haptics';
import { sortRoomTypes, type RoomType } from '../../hotel/hotelModel';
import { nightlyRate } from '../../hotel/rooms/roomsModel';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { MobileButton } from '../MobileButton';
import { MobileRoomTypeSheet } from './MobileRoomTypeSheet';
import { ROOM_TYPE_BILLING_LABELS } from './roomLabels';

/**
 * A type is marked as not on show only if `published` is exactly false. A type where the field is
 * absent gets no mark.
 */
export function MobileRoomTypesList({ types }: { types: RoomType[] }) {
  // Holds an id instead of the type itself. The sheet looks the type up in the current list, so it
  // gets fresh data after a reload and closes if the type is gone.
  const [opened, setOpened] = useState<number | 'new'>();
  return (
    <>
      {types.length === 0 ? (
        <EmptyNote>Nessuna tipologia ancora. Creane una per iniziare.</EmptyNote>
      ) : (
        <div className="records">
          {sortRoomTypes(types).map((type) => (
            <button
              key={type.id}
              type="button"
              className="record m-hotel__type"
              onClick={() => {
                // Gives the tap its feedback at once, before the sheet has rendered.
                hapticTap();
                setOpened(type.id);
              }}
            >
              <span className="record__main">
                <span className="record__title">{type.name}</span>
                <span className="record__detail">
                  {type.capacity} ospiti ·{' '}
                  {type.billingUnits.map((unit) => ROOM_TYPE_BILLING_LABELS[unit]).join(', ')}
                  {type.published === false && ' · non in vetrina'}
                </span>
              </span>
              <span className="record__figure">{nightlyRate(type)}</span>
            </button>
          ))}
        </div>
      )}
      <MobileButton block trailing="+" className="m-hotel__create" onClick={() => setOpened('new')}>
        Nuova tipologia
      </MobileButton>
      <MobileRoomTypeSheet
        target={opened === 'new' ? opened : types.find(({ id }) => id === opened)}
        onClose={() => setOpened(undefined)}
      />
    </>
  );
}
