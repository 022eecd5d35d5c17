/*
 * Keeps the state of a room form and connects it to validation and saving. A stored room is turned
 * into text fields, edits go through `change`, and on saving the fields are checked before
 * `toBody` turns them into a request. The caller supplies `toBody`, so each screen can read its
 * own floor input.
 */
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRowForm } from '../../ui/forms/useRowForm';
import { hotelRoomsQuery, roomTypesQuery } from '../hotelApi';
import type { HotelRoom, HotelRoomBody, RoomType } from '../hotelModel';
import { saveRoom } from '../hotelWrites';
import type { EditorOutcome } from '../room-types/useRoomTypeForm';
import { chosenType } from './roomsModel';

export interface RoomForm {
  roomNumber: string;
  /** Empty if the room has no floor. */
  floor: string;
  /**
   * Undefined in a new room until the user picks a type; the first type is used meanwhile.
   */
  roomTypeId: number | undefined;
  notes: string;
}

/**
 * The default floor is for new rooms only. An existing room without a floor stays empty, and floor
 * 0 becomes "0".
 */
const roomToForm = (room?: HotelRoom, floor = ''): RoomForm => ({
  roomNumber: room?.roomNumber ?? '',
  floor: room ? String(room.floor ?? '') : floor,
  roomTypeId: room?.roomTypeId,
  notes: room?.notes ?? '',
});

interface RoomFormOptions extends EditorOutcome {
  types: RoomType[] | undefined;
  toBody: (form: RoomForm) => Omit<HotelRoomBody, 'roomTypeId'>;
  /** The initial floor of a new room. */
  floor?: string;
}

/** The form to edit a room, or to create one if `room` is undefined. */
export function useRoomForm(room: HotelRoom | undefined, options: RoomFormOptions) {
  const { types = [], toBody, floor, ...outcome } = options;
  async function save(id: number | undefined, form: RoomForm): Promise<void> {
    // Same fallback as `chosenType`, so the type saved is the one the dropdown shows. If there are
    // no types nothing is sent, but `check` has already stopped that case.
    const roomTypeId = form.roomTypeId ?? types[0]?.id;
    if (roomTypeId !== undefined) await saveRoom(id, { roomTypeId, ...toBody(form) });
  }
  const { form, change, ...saving } = useRowForm({
    ...outcome,
    list: hotelRoomsQuery,
    row: room,
    toForm: (stored) => roomToForm(stored, floor),
    create: (typed) => save(undefined, typed),
    update: save,
    created: 'la camera è stata creata',
    // Compares trimmed numbers, so " 101 " matches 101; upper and lower case still differ.
    matches: ({ roomNumber }, typed) => roomNumber.trim() === typed.roomNumber.trim(),
    refresh: [roomTypesQuery.queryKey],
  });
  const type = chosenType(types, form.roomTypeId);
  const { errors, check } = useFieldErrors({
    roomNumber: !form.roomNumber.trim() && 'Scrivi il numero della camera.',
    type: !type && 'Scegli una tipologia.',
  });
  // `save` must come after the spread to replace the unchecked one. It stops if `check` fails.
  return {
    form,
    type,
    change,
    errors,
    saving: { ...saving, save: async () => check() && saving.save() },
  };
}
