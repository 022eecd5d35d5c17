import { useRef, useState } from 'react';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { listRoomTypes, roomKeys } from '../hotelApi';
import type { RoomType, RoomTypeBody } from '../hotelModel';
import { saveRoomType } from '../houseWrites';
import { roomTypeToForm, type RoomTypeForm } from './roomTypeForm';

/**
 * A room type being edited; a new one where none is given. A save replaces the whole record, so what was
 * typed is laid over a fresh read: what somebody changed meanwhile on another device stays.
 */
export function useRoomTypeForm(
  type: RoomType | undefined,
  toBody: (form: RoomTypeForm, stored?: RoomType) => RoomTypeBody,
  outcome: Omit<ActionOptions<[], void>, 'refresh'>,
) {
  const [typed, setTyped] = useState<Partial<RoomTypeForm>>({});
  const form = { ...roomTypeToForm(type), ...typed };
  // A creation may have worked though its answer was lost. The next attempt then finds what it made.
  const isOwnCreation = useRef<(candidate: RoomType) => boolean>(() => false);

  async function save(): Promise<void> {
    const types = await listRoomTypes();
    const stored = type
      ? (types.find(({ id }) => id === type.id) ?? type)
      : types.find(isOwnCreation.current);
    if (!stored)
      isOwnCreation.current = ({ id, name }) =>
        name.trim() === form.name.trim() && types.every((old) => old.id !== id);
    await saveRoomType(stored?.id, toBody({ ...roomTypeToForm(stored), ...typed }, stored));
  }

  return {
    form,
    change: (fields: Partial<RoomTypeForm>) => setTyped((now) => ({ ...now, ...fields })),
    saving: useAction(save, { ...outcome, refresh: roomKeys }),
  };
}

/** What a section of an editor needs. */
export type RoomTypeFields = Pick<ReturnType<typeof useRoomTypeForm>, 'form' | 'change'>;
