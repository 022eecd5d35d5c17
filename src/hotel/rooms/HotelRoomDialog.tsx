/*
 * Shows the dialog that creates or edits a single room. `useRoomForm` owns the typed values and
 * the saving, `toBody` shapes them into the request, and `RoomFields` draws the inputs, with the
 * floor field passed in from here. The room types are loaded first, because the form can't be
 * completed without one.
 */
import { useQuery } from '@tanstack/react-query';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { NumberTextField } from '../../ui/fields/NumberField';
import { FormDialog } from '../../ui/forms/FormDialog';
import { roomTypesQuery } from '../hotelApi';
import type { HotelRoom } from '../hotelModel';
import { RoomFields } from './RoomFields';
import { useRoomForm, type RoomForm } from './useRoomForm';

/**
 * The floor is typed as text and becomes a number only here; room number and notes are passed on
 * as typed.
 */
const toBody = ({ roomNumber, floor, notes }: RoomForm) => ({
  roomNumber,
  floor: leadingInteger(floor),
  notes,
});

/** Edits a room, or creates one if `room` is undefined. */
export function HotelRoomDialog({ room, onClose }: { room?: HotelRoom; onClose: () => void }) {
  const types = useQuery(roomTypesQuery);
  // `saving` drives the dialog, and the rest goes on to `RoomFields` as props.
  const { saving, ...fields } = useRoomForm(room, {
    types: types.data,
    toBody,
    done: room ? 'Camera aggiornata.' : 'Camera creata.',
    failed: 'Errore salvataggio.',
    inPlace: true,
    onDone: onClose,
  });
  const { form, change } = fields;

  // The form counts as incomplete while the types are loading, if they failed to load, or if there
  // are none. The notice is stricter: it needs a loaded, empty list, so it doesn't flash up during
  // loading.
  return (
    <FormDialog
      title={room ? `Modifica camera ${room.roomNumber}` : 'Nuova camera'}
      form={saving}
      busyLabel="Salvataggio..."
      isIncomplete={!types.data?.length}
      onClose={onClose}
    >
      {types.data?.length === 0 && (
        <div className="notice notice--warning">
          <p>
            Nessuna tipologia. Vai al tab <strong>Tipologie</strong> e crea almeno una tipologia.
          </p>
        </div>
      )}
      <RoomFields
        {...fields}
        types={types}
        floorField={
          <NumberTextField
            label="Piano"
            // Allow negative floors for basements: an iPhone's number pad has no minus.
            inputMode="text"
            placeholder="es. 1"
            value={form.floor}
            onChange={(floor) => change({ floor })}
          />
        }
      />
    </FormDialog>
  );
}
