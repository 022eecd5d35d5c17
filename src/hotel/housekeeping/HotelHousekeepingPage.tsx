import {
  DndContext,
  DragOverlay,
  MouseSensor,
  pointerWithin,
  TouchSensor,
  useDraggable,
  useDroppable,
  useSensor,
  useSensors,
} from '@dnd-kit/core';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState, type ComponentProps, type PropsWithChildren } from 'react';
import { toast } from 'sonner';
import { AsyncView } from '../../ui/AsyncView';
import { dropSecondTap } from '../../ui/dropSecondTap';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { BoardColumnFrame } from '../BoardColumnFrame';
import { HOUSEKEEPING_STATUSES, type HotelRoom, type HousekeepingStatus } from '../hotelModel';
import {
  followHousekeeping,
  HOUSEKEEPING_STEPS,
  housekeepingQuery,
  setHousekeepingStatus,
} from './housekeepingApi';

const COLUMNS = {
  DIRTY: { title: 'Da pulire', singular: 'Da pulire', tone: 'danger' },
  CLEANING: { title: 'In pulizia', singular: 'In pulizia', tone: 'warning' },
  CLEAN: { title: 'Pulite', singular: 'Pulita', tone: 'success' },
  INSPECTED: { title: 'Ispezionate', singular: 'Ispezionata', tone: 'info' },
};

const MOUSE = { activationConstraint: { distance: 8 } };
const TOUCH = { activationConstraint: { delay: 250, tolerance: 8 } };

export default function HotelHousekeepingPage() {
  const rooms = useQuery({ ...housekeepingQuery, refetchInterval: 30_000 });
  useEffect(followHousekeeping, []);
  return (
    <AdminPageShell eventsAdmin>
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

/** A move on its way lies over the list: no read throws the card back, and a refused one leaves no trace. */
function useMoves() {
  const [moves, setMoves] = useState<Record<number, HousekeepingStatus | undefined>>({});
  async function move({ id, roomNumber, housekeepingStatus }: HotelRoom, target: HousekeepingStatus) {
    if (moves[id] || target === housekeepingStatus) return;
    setMoves((now) => ({ ...now, [id]: target }));
    try {
      await setHousekeepingStatus(id, target);
      toast.success(`Camera ${roomNumber} → ${COLUMNS[target].singular}`);
    } catch {
      toast.error("Errore nell'aggiornamento dello stato");
    }
    setMoves((now) => ({ ...now, [id]: undefined }));
  }
  return { moves, move };
}

function Board({ rooms }: { rooms: HotelRoom[] }) {
  const { moves, move } = useMoves();
  const sensors = useSensors(useSensor(MouseSensor, MOUSE), useSensor(TouchSensor, TOUCH));
  const [draggedId, setDraggedId] = useState<unknown>();
  const shown = rooms.map((room) => ({
    ...room,
    housekeepingStatus: moves[room.id] ?? room.housekeepingStatus,
  }));
  const dragged = shown.find(({ id }) => id === draggedId);

  return (
    <DndContext
      sensors={sensors}
      collisionDetection={pointerWithin}
      onDragStart={({ active }) => setDraggedId(active.id)}
      onDragCancel={() => setDraggedId(undefined)}
      onDragEnd={({ over }) => {
        setDraggedId(undefined);
        if (dragged && over) void move(dragged, over.id as HousekeepingStatus);
      }}
    >
      <div className="stack">
        <p className="help">
          🖱️ Trascina una card in un'altra colonna per cambiare stato, oppure usa il pulsante per il passo
          successivo.
        </p>
        <div className="reception__board" onClickCapture={dropSecondTap}>
          {HOUSEKEEPING_STATUSES.map((status) => {
            const here = shown.filter(({ housekeepingStatus }) => housekeepingStatus === status);
            return (
              <Column key={status} status={status} count={here.length}>
                {here.map((room) => (
                  <DraggableRoom
                    key={room.id}
                    room={room}
                    busy={Boolean(moves[room.id])}
                    onStep={() => void move(room, HOUSEKEEPING_STEPS[status].next)}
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
    <BoardColumnFrame
      ref={setNodeRef}
      title={title}
      tone={tone}
      count={count}
      data-over={isOver || undefined}
    >
      {count === 0 ? (
        <p className="reception__none">Trascina qui una camera</p>
      ) : (
        <div className="reception__rooms">{children}</div>
      )}
    </BoardColumnFrame>
  );
}

interface RoomCardProps extends ComponentProps<'div'> {
  room: HotelRoom;
  busy?: boolean;
  onStep?: () => void;
}

function DraggableRoom(card: RoomCardProps) {
  const { setNodeRef, listeners, isDragging } = useDraggable({ id: card.room.id, disabled: card.busy });
  return (
    <RoomCard {...card} {...listeners} ref={setNodeRef} data-faded={isDragging || card.busy || undefined} />
  );
}

function RoomCard({ room, busy, onStep, ...card }: RoomCardProps) {
  const isInspected = room.housekeepingStatus === 'INSPECTED';
  const step = `${isInspected ? '↺' : '→'} ${HOUSEKEEPING_STEPS[room.housekeepingStatus].label}`;
  return (
    <div
      {...card}
      className="reception__card reception__room"
      role="group"
      aria-label={`Camera ${room.roomNumber}`}
      title="Trascina la card in un'altra colonna per cambiare stato"
    >
      <div className="cluster">
        <h3>Camera {room.roomNumber}</h3>
        {isInspected && <span className="state state--info">Completata</span>}
      </div>
      <p className="soft">
        {[typeof room.floor === 'number' && `Piano ${room.floor}`, room.roomTypeName]
          .filter(Boolean)
          .join(' · ')}
      </p>
      <button
        type="button"
        className={`button button--small button--${isInspected ? 'quiet' : 'line'}`}
        disabled={busy}
        onClick={onStep}
      >
        {busy ? 'Salvataggio…' : step}
      </button>
    </div>
  );
}
