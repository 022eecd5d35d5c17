import { useRowForm } from '../../ui/forms/useRowForm';
import { hotelRoomsQuery, roomTypesQuery } from '../hotelApi';
import type { RoomType } from '../hotelModel';
import { saveRoomType } from '../hotelWrites';
import { roomTypeBody, roomTypeToForm, type RoomTypeEditorName, type RoomTypeForm } from './roomTypeForm';

/** The messages and callbacks for the end of a save. */
export interface EditorOutcome {
  failed: string;
  done?: string;
  inPlace?: boolean;
  describe?: (error: unknown, fallback: string) => string;
  onFailed?: (message: string) => void;
  onDone: () => void;
}

/** The form of one of the three room type editors. Creates a room type if `type` is undefined. */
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

/** The props of an editor's section. */
export type RoomTypeFields = Pick<ReturnType<typeof useRoomTypeForm>, 'form' | 'change'>;
