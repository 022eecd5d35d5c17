import { useQuery } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { SaveOrCancel } from '../../ui/forms/SaveOrCancel';
import { roomTypesQuery } from '../hotelApi';
import type { HotelRoom } from '../hotelModel';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { MAX_ROOM_NUMBER_LENGTH } from './roomsModel';
import { RoomTypeSelect } from './RoomTypeSelect';
import { useRoomForm, type RoomForm } from './useRoomForm';

const toBody = ({ roomNumber, floor, notes }: RoomForm) => ({
  roomNumber,
  floor: leadingInteger(floor),
  notes,
});

/** Without a room it makes a new one. */
export function HotelRoomDialog({ room, onClose }: { room?: HotelRoom; onClose: () => void }) {
  const types = useQuery(roomTypesQuery);
  const { form, type, change, saving } = useRoomForm(room, {
    types: types.data,
    toBody,
    done: room ? 'Camera aggiornata.' : 'Camera creata.',
    failed: 'Errore salvataggio.',
    inPlace: true,
    onDone: onClose,
  });
  const { busy, error } = saving;

  const { errors, check } = useFieldErrors({
    roomNumber: !form.roomNumber.trim() && 'Scrivi il numero della camera.',
    type: !type && 'Scegli una tipologia.',
  });

  function submit(): void {
    if (check() && type) void saving.save();
  }

  return (
    <Dialog
      title={room ? `Modifica camera ${room.roomNumber}` : 'Nuova camera'}
      busy={busy}
      error={error}
      onClose={onClose}
      onSubmit={submit}
      actions={
        <SaveOrCancel
          label={busy ? 'Salvataggio...' : 'Salva'}
          disabled={!types.data?.length}
          onCancel={onClose}
        />
      }
    >
      {types.data?.length === 0 && (
        <div className="notice notice--warning">
          <p>
            Nessuna tipologia. Vai al tab <strong>Tipologie</strong> e crea almeno una tipologia.
          </p>
        </div>
      )}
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
        <NumberTextField
          label="Piano"
          placeholder="es. 1"
          value={form.floor}
          onChange={(floor) => change({ floor })}
        />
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
        value={form.notes}
        onChange={(notes) => change({ notes })}
      />
    </Dialog>
  );
}
