/*
 * Shows the configured rooms and room types on two tabs, for roles with the permission to
 * configure them. Both queries run whichever tab is open, since the rooms tab needs the types too.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { hotelRoomsQuery, roomTypesQuery } from '../../hotel/hotelApi';
import { roomsSummary, roomTypesCountLabel } from '../../hotel/rooms/roomsModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { MobileRoomsList } from './MobileRoomsList';
import { MobileRoomTypesList } from './MobileRoomTypesList';
import { NoAccess } from './NoAccess';
import '../../styles/mobile/mobile-hotel.css';

/**
 * `as const` keeps the ids as literals. The type of `tab` is derived from them, and they must
 * match the keys of `subtitles`.
 */
const TABS = [
  { id: 'rooms', label: 'Camere' },
  { id: 'types', label: 'Tipologie' },
] as const;

export default function MobileHotelRoomsScreen() {
  return useAuth().hasPermission('HOTEL_ROOMS') ? (
    <House />
  ) : (
    <NoAccess title="Camere">
      Il tuo ruolo non ha il permesso «Camere» (configurazione). Chiedi al titolare di aggiungerlo dal
      pannello Team.
    </NoAccess>
  );
}

function House() {
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('rooms');
  const rooms = useQuery(hotelRoomsQuery);
  const types = useQuery(roomTypesQuery);
  // Both subtitles count the types, so neither appears before those are read. The one for rooms
  // waits for the rooms as well.
  const subtitles = types.data && {
    rooms: rooms.data && roomsSummary(rooms.data, types.data.length),
    types: roomTypesCountLabel(types.data.length),
  };
  useMobileHeader({ title: 'Camere', subtitle: subtitles?.[tab] });

  // The room list gets the whole `types` query and not its data, so rooms can appear while the
  // types are still loading.
  return (
    <>
      <MobileTabs label="Configurazione camere" options={TABS} value={tab} onChange={setTab} />
      {tab === 'rooms' ? (
        <AsyncView query={rooms} what="le camere">
          {(all) => <MobileRoomsList rooms={all} roomTypes={types} />}
        </AsyncView>
      ) : (
        <AsyncView query={types} what="le tipologie">
          {(all) => <MobileRoomTypesList types={all} />}
        </AsyncView>
      )}
    </>
  );
}
