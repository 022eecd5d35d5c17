/*
 * Dropdown to pick a room's type, showing each type's name with its nightly rate. The selected
 * type comes from the parent, and the chosen option's string value is returned as a number.
 */
import { DropdownField } from '../../ui/fields/Field';
import type { RoomType } from '../hotelModel';
import { nightlyRate } from './roomsModel';

interface RoomTypeSelectProps {
  types: RoomType[];
  /** Undefined if there are no types, or if the room's type was deleted. */
  value: RoomType | undefined;
  onChange: (roomTypeId: number) => void;
  error?: string;
}

/**
 * Without a value, an extra empty option makes the missing type visible instead of leaving the
 * first type looking selected. It disappears once a type is chosen, so a room cannot be set back
 * to none.
 */
export function RoomTypeSelect({ types, value, onChange, error }: RoomTypeSelectProps) {
  return (
    <DropdownField
      label="Tipologia"
      error={error}
      disabled={types.length === 0}
      value={value?.id ?? ''}
      onChange={(id) => onChange(Number(id))}
    >
      {!value && <option value="">— nessuna tipologia —</option>}
      {types.map((type) => (
        <option key={type.id} value={type.id}>
          {type.name} — {nightlyRate(type)}
        </option>
      ))}
    </DropdownField>
  );
}
