/*
 * Lays out the inputs of a room form: number, floor, type and notes. It holds no state: values
 * come from `form`, and each edit goes to `change` as a patch with just the field concerned. The
 * floor input is passed in ready-made by the caller.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { AsyncView } from '../../ui/reading/AsyncView';
import type { RoomType } from '../hotelModel';
import { MAX_ROOM_NOTES_LENGTH, MAX_ROOM_NUMBER_LENGTH } from './roomsModel';
import { RoomTypeSelect } from './RoomTypeSelect';
import type { useRoomForm } from './useRoomForm';
import '../../styles/hotel/fields.css';

/**
 * Taken from the hook's return type, so renaming or retyping one of these values in `useRoomForm`
 * shows up here as a type error.
 */
interface RoomFieldsProps extends Pick<
  ReturnType<typeof useRoomForm>,
  'form' | 'type' | 'change' | 'errors'
> {
  /**
   * Should be the query whose list was given to `useRoomForm`, because `type` is looked up in that
   * list and has to be among the options shown here.
   */
  types: UseQueryResult<RoomType[]>;
  /** A text field on desktop, and a stepper on the phone. */
  floorField: ReactNode;
}

/** The fields of a room, on desktop and phone. */
export const RoomFields = ({ form, type, change, types, errors, floorField }: RoomFieldsProps) => (
  <>
    <div className="hotel-fields__pair">
      <TextField
        label="Numero camera"
        placeholder="es. 101, 2A"
        aria-required
        maxLength={MAX_ROOM_NUMBER_LENGTH}
        error={errors.roomNumber}
        value={form.roomNumber}
        onChange={(roomNumber) => change({ roomNumber })}
      />
      {floorField}
    </div>
    <AsyncView query={types} what="le tipologie">
      {(all) => (
        <RoomTypeSelect
          types={all}
          value={type}
          error={errors.type}
          onChange={(roomTypeId) => change({ roomTypeId })}
        />
      )}
    </AsyncView>
    <TextAreaField
      label="Note (opzionale)"
      rows={2}
      maxLength={MAX_ROOM_NOTES_LENGTH}
      value={form.notes}
      onChange={(notes) => change({ notes })}
    />
  </>
);
