import { useRowForm } from '../../ui/forms/useRowForm';
import { hotelRoomsQuery, roomTypesQuery } from '../hotelApi';
import type { RoomType } from '../hotelModel';
import { saveRoomType } from '../hotelWrites';
import { roomTypeBody, roomTypeToForm, type RoomTypeEditorName, type RoomTypeForm } from './roomTypeForm';

/** What an editor says and does when its save has ended. */
export interface EditorOutcome {
  failed: string;
  done?: string;
  inPlace?: boolean;
  describe?: (error: unknown, fallback: string) => string;
  onFailed?: (message: string) => void;
  onDone: () => void;
}

/** A room type being edited in one of the three editors; a new one where none is given. */
export function useRoomTypeForm(
  editor: RoomTypeEditorName,
  type: RoomType | undefined,
  outcome: EditorOutcome,
  hasBands = false,
) {
  const save = (form: RoomTypeForm, stored?: RoomType) =>
    saveRoomType(stored?.id, roomTypeBody(editor, form, stored, hasBands));
  const { form, change, ...saving } = useRowForm({
    ...outcome,
    list: roomTypesQuery,
    row: type,
    toForm: roomTypeToForm,
    create: (typed) => save(typed),
    update: (_, typed, stored) => save(typed, stored),
    created: 'la tipologia è stata creata',
    refresh: [hotelRoomsQuery.queryKey],
  });
  return { form, change, saving };
}

/** What a section of an editor needs. */
export type RoomTypeFields = Pick<ReturnType<typeof useRoomTypeForm>, 'form' | 'change'>;
