/*
 * Shows the rooms as cards on a board with one column per housekeeping status. Dropping a card on
 * another column and pressing its button both lead to the same move function, which marks the move
 * as pending, sends it and reports the outcome in a toast. The columns are drawn from the cached
 * list with the pending moves laid over it, while polling and followHousekeeping keep that list up
 * to date.
 */
import {
  DndContext,
  DragOverlay,
  MouseSensor,
  pointerWithin,
  TouchSensor,
  useDroppable,
  useSensor,
  useSensors,
} from '@dnd-kit/core';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState, type PropsWithChildren } from 'react';
import { isAnswerLost, serverMessage } from '../../core/http/errors';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { retryUntilAnswered, OUTCOME_NOT_KNOWN } from '../../ui/writing/unconfirmedWrites';
import { BoardSection } from '../BoardSection';
import { HOUSEKEEPING_STATUSES, type HotelRoom, type HousekeepingStatus } from '../hotelModel';
import { followHousekeeping, housekeepingQuery, isRoomAt, moveRoom } from './housekeepingApi';
import { HOUSEKEEPING_NEXT_STATUS } from './housekeepingModel';
import { DraggableRoomCard, RoomCard } from './RoomCard';

/**
 * The title heads the column. The singular form ends the message about one moved room, as in
 * "Camera 101 → Pulita".
 */
const COLUMNS = {
  DIRTY: { title: 'Da pulire', singular: 'Da pulire', tone: 'danger' },
  CLEANING: { title: 'In pulizia', singular: 'In pulizia', tone: 'warning' },
  CLEAN: { title: 'Pulite', singular: 'Pulita', tone: 'success' },
  INSPECTED: { title: 'Ispezionate', singular: 'Ispezionata', tone: 'info' },
};

/**
 * The mouse has to move 8 pixels before a drag starts, so that a plain click still reaches the
 * card's button.
 */
const MOUSE = { activationConstraint: { distance: 8 } };
/**
 * A finger has to rest for 250 ms without straying more than 8 pixels. A quicker swipe starts no
 * drag, which leaves it free to scroll the page.
 */
const TOUCH = { activationConstraint: { delay: 250, tolerance: 8 } };

export default function HotelHousekeepingPage() {
  // Polling every 30 seconds picks up changes that didn't arrive through followHousekeeping.
  const rooms = useQuery({ ...housekeepingQuery, refetchInterval: 30_000 });
  // The empty list makes this run once per mount, and whatever followHousekeeping returns becomes
  // the effect's cleanup.
  useEffect(followHousekeeping, []);
  return (
    <AdminPageShell eventsAdmin board>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Pulizie camere"
        subtitle="Stato pulizia camere in tempo reale"
      />
      <AsyncView
        query={rooms}
        what="le camere"
        loading="Caricamento camere…"
        failed="Errore nel caricamento delle camere"
        empty="Nessuna camera configurata."
      >
        {(all) => <Board rooms={all} />}
      </AsyncView>
    </AdminPageShell>
  );
}

/** Shows pending moves on top of the cached list, so that a refresh can't move a card back. */
function useMoves() {
  const client = useQueryClient();
  // Maps a room's id to the status it is moving to. Undefined means that no move is pending.
  const [moves, setMoves] = useState<Record<number, HousekeepingStatus | undefined>>({});
  async function move(room: HotelRoom, target: HousekeepingStatus) {
    const { id, roomNumber, housekeepingStatus } = room;
    // A room has one pending move at a time, and a drop on its own column sends nothing.
    if (moves[id] || target === housekeepingStatus) return;
    setMoves((now) => ({ ...now, [id]: target }));
    let reason = "Errore nell'aggiornamento dello stato";
    // Offline, nothing is sent. If the network is lost later, the request may still have arrived.
    const mayArrive = navigator.onLine;
    const isMoved = await moveRoom(room, target).then(
      () => true,
      (error) => {
        reason = serverMessage(error, reason);
        // If the answer was lost, a fresh read shows whether the room was moved.
        return mayArrive && isAnswerLost(error) && retryUntilAnswered(() => isRoomAt(client, room, target));
      },
    );
    // False means that the room wasn't moved, so the reason is shown. If the result is neither
    // true nor false, the toast says that the outcome isn't known.
    if (isMoved) toast.success(`Camera ${roomNumber} → ${COLUMNS[target].singular}`);
    else toast.error(isMoved === false ? reason : OUTCOME_NOT_KNOWN);
    // Cleared after a failure too: the card goes back to the status in the cached list, and the
    // room can be moved again.
    setMoves((now) => ({ ...now, [id]: undefined }));
  }
  return { moves, move };
}

function Board({ rooms }: { rooms: HotelRoom[] }) {
  const { moves, move } = useMoves();
  const sensors = useSensors(useSensor(MouseSensor, MOUSE), useSensor(TouchSensor, TOUCH));
  const [draggedId, setDraggedId] = useState<unknown>();
  // A room cached as DIRTY with a pending move to CLEANING is already drawn and counted in the
  // second column.
  const shown = rooms.map((room) => ({
    ...room,
    housekeepingStatus: moves[room.id] ?? room.housekeepingStatus,
  }));
  // Looked up again on each render, so the dragged copy shows refreshed data. If the room has left
  // the list, this is undefined and a drop does nothing.
  const dragged = shown.find(({ id }) => id === draggedId);

  return (
    <DndContext
      sensors={sensors}
      collisionDetection={pointerWithin}
      onDragStart={({ active }) => setDraggedId(active.id)}
      onDragCancel={() => setDraggedId(undefined)}
      onDragEnd={({ over }) => {
        setDraggedId(undefined);
        // Outside the columns, over is null and the card stays where it was. Otherwise its id is
        // the status under which Column registered itself as a drop target.
        if (dragged && over) void move(dragged, over.id as HousekeepingStatus);
      }}
    >
      <div className="hotel-board">
        <p className="help">
          🖱️ Trascina una card in un'altra colonna per cambiare stato, oppure usa il pulsante per il passo
          successivo.
        </p>
        <div className="hotel-board__columns">
          {HOUSEKEEPING_STATUSES.map((status) => {
            const here = shown.filter(({ housekeepingStatus }) => housekeepingStatus === status);
            return (
              <Column key={status} status={status} count={here.length}>
                {here.map((room) => (
                  <DraggableRoomCard
                    key={room.id}
                    room={room}
                    busy={Boolean(moves[room.id])}
                    onStep={() => void move(room, HOUSEKEEPING_NEXT_STATUS[status])}
                  />
                ))}
              </Column>
            );
          })}
        </div>
      </div>
      <DragOverlay dropAnimation={null}>{dragged && <RoomCard room={dragged} inert />}</DragOverlay>
    </DndContext>
  );
}

function Column({
  status,
  count,
  children,
}: PropsWithChildren<{ status: HousekeepingStatus; count: number }>) {
  const { setNodeRef, isOver } = useDroppable({ id: status });
  const { title, tone } = COLUMNS[status];
  return (
    <BoardSection
      ref={setNodeRef}
      title={title}
      tone={tone}
      count={count}
      empty="Trascina qui una camera"
      data-status={status}
      data-over={isOver || undefined}
    >
      {children}
    </BoardSection>
  );
}
