/*
 * Shows a phone the hotel's rooms as tiles, with the bookings that still need confirming listed
 * above them. Stays and rooms come from two queries that are merged on render: the grid needs
 * both, the pending bookings just the stays. A press stores nothing but an id, and its sheet is
 * looked up again in the newest data, so an open sheet follows each refresh and goes away if its
 * room or booking does.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateIt } from '../../core/text/dates';
import { BoardSection } from '../../hotel/BoardSection';
import { hotelRoomsQuery } from '../../hotel/hotelApi';
import { floorLabel } from '../../hotel/hotelModel';
import {
  buildStaysBoardTiles,
  ROOM_TILE_STATES,
  staysBoardSummary,
  type RoomBoardTile,
} from '../../hotel/stays/roomTiles';
import type { HotelStay } from '../../hotel/stays/staysModel';
import { useStaysBoard } from '../../hotel/stays/useStaysBoard';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { RoomGrid, type RoomGridTile } from './RoomGrid';
import { MobilePendingBookingSheet, MobileRoomStaySheet } from './staySheets';

/**
 * Calls itself for the guest who leaves on the day another one arrives, and ends at a tile without
 * a leaving one. A tile without a stay gets no guestName, so the grid shows the floor in its
 * place.
 */
const toGridTile = ({ room, stay, state, tone, leaving }: RoomBoardTile): RoomGridTile => ({
  roomId: room.id,
  roomNumber: room.roomNumber,
  guestName: stay?.guestName,
  floor: floorLabel(room.floor),
  state,
  tone,
  leaving: leaving && toGridTile(leaving),
});

export function MobileStaysBoard() {
  const board = useStaysBoard();
  // Refresh as often as the board does: a room that has been cleaned in the meantime is free.
  const rooms = useQuery({ ...hotelRoomsQuery, refetchInterval: 60_000 });
  // At most one of the ids is set, because each press replaces the whole object: { roomId: 7 }
  // opens a room, { stayId: 12 } a booking, and {} neither.
  const [opened, setOpened] = useState<{ roomId?: number; stayId?: number }>({});
  const close = () => setOpened({});
  // Stays undefined until both queries have data; an empty list of rooms is truthy and gets past
  // this check. The time is that of the last successful fetch of the stays, not of the render, so
  // the tiles match the moment their data describes.
  const tiles =
    board.data && rooms.data && buildStaysBoardTiles(rooms.data, board.data, new Date(board.dataUpdatedAt));
  const pending = board.data?.pendingConfirmation ?? [];
  const openTile = tiles?.find(({ room }) => room.id === opened.roomId);
  const openBooking = pending.find(({ id }) => id === opened.stayId);
  useMobileHeader({ title: 'Camere', subtitle: tiles && staysBoardSummary(tiles, pending.length) });

  return (
    <>
      {pending.length > 0 && (
        <BoardSection
          title="Da confermare"
          aria-label="Prenotazioni da confermare"
          count={pending.length}
          tone="violet"
          hint="Prenotazioni senza pagamento né caparra: valgono dopo la vostra telefonata."
        >
          {pending.map((stay) => (
            <PendingRow key={stay.id} stay={stay} onOpen={() => setOpened({ stayId: stay.id })} />
          ))}
        </BoardSection>
      )}
      {openBooking && <MobilePendingBookingSheet stay={openBooking} onClose={close} />}
      <AsyncView
        query={{
          data: tiles,
          error: board.error ?? rooms.error,
          refetch: () => [board.refetch(), rooms.refetch()],
        }}
        what="i soggiorni"
      >
        {(all) => (
          <>
            {all.length === 0 && (
              <EmptyNote>Nessuna camera configurata. Si aggiungono dal gestionale, in «Camere».</EmptyNote>
            )}
            <RoomGrid
              tiles={all.map(toGridTile)}
              states={ROOM_TILE_STATES}
              onOpen={(roomId) => setOpened({ roomId })}
            />
            <p className="help">
              Bordo grigio = libera · grigio scuro = in casa · ambra = arriva o parte oggi · rosso = partenza
              in ritardo o fuori servizio
            </p>
            <p className="help">Le prenotazioni dei prossimi giorni sono nel gestionale, in «Soggiorni».</p>
            {openTile && <MobileRoomStaySheet tile={openTile} onClose={close} />}
          </>
        )}
      </AsyncView>
    </>
  );
}

/**
 * Relies on a date text that starts with a two-digit day and month: dd/mm/yyyy becomes dd/mm.
 */
const dayAndMonth = (instant: string) => formatDateIt(instant).slice(0, 5);

function PendingRow({
  stay: { guestName, guestPhone, roomNumber, checkinAt, checkoutAt },
  onOpen,
}: {
  stay: HotelStay;
  onOpen: () => void;
}) {
  // Goes into the aria-label, which replaces the button's visible text for screen readers, so the
  // number has to be repeated there.
  const phone = guestPhone ? `telefono ${guestPhone}` : 'senza telefono';
  return (
    <button
      type="button"
      className="hotel-board__card m-hotel__booking"
      aria-label={`Prenotazione di ${guestName}, camera ${roomNumber}, arrivo ${dayAndMonth(checkinAt)}, ${phone}`}
      onClick={onOpen}
    >
      <strong className="small">{guestName}</strong>
      <span className="small num">{guestPhone ? `☎ ${guestPhone}` : 'nessun telefono'}</span>
      <span className="soft">
        camera {roomNumber} · dal {dayAndMonth(checkinAt)} al {dayAndMonth(checkoutAt)}
      </span>
    </button>
  );
}
