import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateIt } from '../../core/text/dates';
import { hotelRoomsQuery } from '../../hotel/hotelApi';
import { buildStaysBoardTiles, staysBoardSummary } from '../../hotel/stays/roomTiles';
import type { HotelStay } from '../../hotel/stays/staysModel';
import { useStaysBoard } from '../../hotel/stays/useStaysBoard';
import { AsyncView, EmptyNote } from '../../ui/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { MobileTile } from '../MobileTile';
import { floorLabel } from './receptionParts';
import { MobilePendingBookingSheet, MobileRoomStaySheet } from './staySheets';

export function MobileStaysBoard() {
  const board = useStaysBoard();
  const rooms = useQuery(hotelRoomsQuery);
  const [opened, setOpened] = useState<{ roomId?: number; stayId?: number }>({});
  const close = () => setOpened({});
  const tiles =
    board.data && rooms.data && buildStaysBoardTiles(rooms.data, board.data, new Date(board.dataUpdatedAt));
  const pending = board.data?.pendingConfirmation ?? [];
  const openTile = tiles?.find(({ room }) => room.id === opened.roomId);
  const openBooking = pending.find(({ id }) => id === opened.stayId);
  useMobileHeader({ title: 'Camere', subtitle: tiles && staysBoardSummary(tiles, pending.length) });

  return (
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
          {pending.length > 0 && (
            <section className="reception__column" aria-label="Prenotazioni da confermare">
              <h2>
                Da confermare <span className="state state--violet num">{pending.length}</span>
              </h2>
              <p className="help">
                Prenotazioni senza pagamento né caparra: valgono dopo la vostra telefonata.
              </p>
              <ul className="records">
                {pending.map((stay) => (
                  <PendingRow key={stay.id} stay={stay} onOpen={() => setOpened({ stayId: stay.id })} />
                ))}
              </ul>
            </section>
          )}
          {all.length === 0 && (
            <EmptyNote>Nessuna camera configurata. Si aggiungono dal gestionale, in «Camere».</EmptyNote>
          )}
          <div className="m-grid m-hotel__board">
            {all.map(({ room, stay, state, tone }) => (
              <MobileTile
                key={room.id}
                title={room.roomNumber}
                value={stay?.guestName ?? floorLabel(room.floor)}
                state={state}
                tone={tone}
                ariaLabel={[`Camera ${room.roomNumber}`, state, stay?.guestName].filter(Boolean).join(', ')}
                onClick={() => setOpened({ roomId: room.id })}
              />
            ))}
          </div>
          <p className="help">
            Bordo grigio = libera · grigio scuro = in casa · ambra = arriva o parte oggi · rosso = partenza in
            ritardo o fuori servizio
          </p>
          {openTile && <MobileRoomStaySheet tile={openTile} onClose={close} />}
          {openBooking && <MobilePendingBookingSheet stay={openBooking} onClose={close} />}
        </>
      )}
    </AsyncView>
  );
}

const dayAndMonth = (instant: string) => formatDateIt(instant).slice(0, 5);

function PendingRow({
  stay: { guestName, guestPhone, roomNumber, checkinAt, checkoutAt },
  onOpen,
}: {
  stay: HotelStay;
  onOpen: () => void;
}) {
  const phone = guestPhone ? `telefono ${guestPhone}` : 'senza telefono';
  return (
    <li>
      <button
        type="button"
        className="record m-hotel__booking"
        aria-label={`Prenotazione di ${guestName}, camera ${roomNumber}, arrivo ${dayAndMonth(checkinAt)}, ${phone}`}
        onClick={onOpen}
      >
        <span className="record__main">
          <span className="record__title">{guestName}</span>
          <span className="soft">
            camera {roomNumber} · dal {dayAndMonth(checkinAt)} al {dayAndMonth(checkoutAt)}
          </span>
          <span className="soft">{guestPhone || 'nessun telefono'}</span>
        </span>
        <span aria-hidden="true">›</span>
      </button>
    </li>
  );
}
