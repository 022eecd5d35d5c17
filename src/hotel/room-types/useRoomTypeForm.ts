import { useState } from 'react';
import { notKnown, byName } from '../../ui/lostAnswers';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { roomTypesQuery, listRoomTypes, roomKeys } from '../hotelApi';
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
  outcome: Omit<ActionOptions<[], unknown>, 'refresh'>,
) {
  const [typed, setTyped] = useState<Partial<RoomTypeForm>>({});
  const form = { ...roomTypeToForm(type), ...typed };

  async function save(): Promise<void> {
    const stored = type && ((await listRoomTypes()).find(({ id }) => id === type.id) ?? type);
    await saveRoomType(stored?.id, toBody({ ...roomTypeToForm(stored), ...typed }, stored));
  }

  return {
    form,
    change: (fields: Partial<RoomTypeForm>) => setTyped((now) => ({ ...now, ...fields })),
    saving: useAction(save, {
      ...outcome,
      ifLost: type
        ? undefined
        : { say: notKnown('la tipologia è stata creata'), find: byName(roomTypesQuery, form.name) },
      refresh: roomKeys,
    }),
  };
}

/** What a section of an editor needs. */
export type RoomTypeFields = Pick<ReturnType<typeof useRoomTypeForm>, 'form' | 'change'>;
