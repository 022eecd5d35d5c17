/*
 * Lets the user pick a dining room or none, translating between the room id or null outside and
 * the strings of a dropdown inside. The empty string stands for null and is tested before
 * `Number`, which would turn it into room 0.
 */
import type { ReactNode } from 'react';
import { DropdownField } from '../../ui/fields/Field';
import { diningRoomLabel, type DiningRoom } from './tablesModel';

interface RoomFieldProps {
  label: ReactNode;
  rooms: readonly DiningRoom[];
  value: number | null;
  onChange: (roomId: number | null) => void;
}

export const RoomField = ({ label, rooms, value, onChange }: RoomFieldProps) => (
  <DropdownField
    label={label}
    value={value ?? ''}
    onChange={(chosen) => onChange(chosen === '' ? null : Number(chosen))}
  >
    <option value="">Nessuna sala</option>
    {rooms.map((room) => (
      <option key={room.id} value={room.id}>
        {diningRoomLabel(room)}
      </option>
    ))}
  </DropdownField>
);
