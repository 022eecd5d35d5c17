/*
 * Draws a room as a card with its number, floor, type and a button for the next housekeeping step.
 * DraggableRoomCard adds the drag listeners and the faded look to the plain RoomCard, which the
 * board also uses alone for the copy under the pointer.
 */
import { useDraggable } from '@dnd-kit/core';
import type { ComponentProps } from 'react';
import { joinWithDots } from '../../core/text/values';
import { floorLabel, type HotelRoom } from '../hotelModel';
import { HOUSEKEEPING_ACTION_LABELS } from './housekeepingModel';

interface RoomCardProps extends ComponentProps<'div'> {
  room: HotelRoom;
  busy?: boolean;
  onStep?: () => void;
}

export function DraggableRoomCard(card: RoomCardProps) {
  // A busy card can't be dragged, so no second move starts while the first is being saved.
  const { setNodeRef, listeners, isDragging } = useDraggable({ id: card.room.id, disabled: card.busy });
  return (
    <RoomCard {...card} {...listeners} ref={setNodeRef} data-faded={isDragging || card.busy || undefined} />
  );
}

/**
 * The ref, listeners and other props are spread first on the outer div, so a caller can't replace
 * the class, role, label or title set here.
 */
export function RoomCard({ room, busy, onStep, ...card }: RoomCardProps) {
  const isInspected = room.housekeepingStatus === 'INSPECTED';
  const step = `${isInspected ? '↺' : '→'} ${HOUSEKEEPING_ACTION_LABELS[room.housekeepingStatus]}`;
  return (
    <div
      {...card}
      className="hotel-board__card hotel-board__room"
      role="group"
      aria-label={`Camera ${room.roomNumber}`}
      title="Trascina la card in un'altra colonna per cambiare stato"
    >
      <h3>Camera {room.roomNumber}</h3>
      <p className="soft">
        {isInspected && <span className="hotel-board__done">Completata · </span>}
        {joinWithDots(floorLabel(room.floor), room.roomTypeName)}
      </p>
      <button
        type="button"
        className={`button button--small button--${isInspected ? 'plain' : 'quiet'}`}
        disabled={busy}
        onClick={onStep}
      >
        {busy ? 'Salvataggio…' : step}
      </button>
    </div>
  );
}
