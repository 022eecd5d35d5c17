/*
 * Lists the dining rooms and lets staff add, rename, reorder, switch on or off and delete them.
 * The card remembers which room is being edited and swaps that row for a form, while a second form
 * below the list creates rooms. Rows and forms each run their own writes, and these refresh the
 * same table queries, through which the changes come back as new props.
 */
import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { NumberField } from '../../ui/fields/NumberField';
import { focusFirstField } from '../../ui/focusFirstField';
import { useAction } from '../../ui/writing/useAction';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRowForm } from '../../ui/forms/useRowForm';
import {
  createDiningRoom,
  deleteDiningRoom,
  diningRoomsQuery,
  setDiningRoomActive,
  tableKeys,
  updateDiningRoom,
} from './tablesApi';
import type { DiningRoom, DiningTable } from './tablesModel';
import '../../styles/service/tables.css';

interface DiningRoomsCardProps {
  rooms: readonly DiningRoom[];
  tables: readonly DiningTable[];
}

export function DiningRoomsCard({ rooms, tables }: DiningRoomsCardProps) {
  // A single id means that at most one room is edited at a time. Choosing another room replaces
  // the open form with its row, and undefined means that no form is open in the list.
  const [editedId, setEditedId] = useState<number>();
  // The form inside the list gets a room and edits it. The one at the end gets none and creates a
  // new one, so it is there even when the list is empty.
  return (
    <section className="card" aria-labelledby="gestisci-sale">
      <h2 id="gestisci-sale">Gestisci sale</h2>
      {rooms.length > 0 && (
        <ul className="rooms">
          {rooms.map((room) => (
            <li key={room.id}>
              {room.id === editedId ? (
                <RoomForm room={room} onClose={() => setEditedId(undefined)} />
              ) : (
                <RoomRow
                  room={room}
                  tableCount={tables.filter(({ roomId }) => roomId === room.id).length}
                  onEdit={() => setEditedId(room.id)}
                />
              )}
            </li>
          ))}
        </ul>
      )}
      <RoomForm />
    </section>
  );
}

/** Shows the same message for every failure, whatever reason the server gives. */
const roomWrite = (failed: string) => ({
  failed,
  refresh: tableKeys,
  describe: () => failed,
});

interface RoomRowProps {
  room: DiningRoom;
  /**
   * How many tables are assigned to the room. The row leaves the count out when it is 0.
   */
  tableCount: number;
  onEdit: () => void;
}

/**
 * Both writes share the fieldset, so while one runs, all buttons of the row are disabled,
 * including the one for editing. That prevents deleting a room while its state is still being
 * changed.
 */
function RoomRow({ room: { id, name, active }, tableCount, onEdit }: RoomRowProps) {
  const confirm = useConfirm();
  const activate = useAction(
    setDiningRoomActive,
    roomWrite('Errore durante la modifica dello stato della sala.'),
  );
  // Unlike switching a room on or off, which shows in the row itself, deleting makes the row
  // disappear. The notice therefore names the room.
  const remove = useAction(deleteDiningRoom, {
    ...roomWrite("Errore durante l'eliminazione della sala."),
    done: `Sala "${name}" eliminata.`,
  });

  // Switching sends the opposite of the shown state at once, as it can be undone with the same
  // button. Deleting runs only from the callback of the confirmation.
  return (
    <fieldset className="rooms__row" disabled={activate.busy || remove.busy}>
      <legend className="visually-hidden">{name}</legend>
      <p className={active ? undefined : 'rooms__inactive'}>
        <b>{name}</b>
        <span className={active ? 'state state--success' : 'state'}>{active ? 'Attiva' : 'Inattiva'}</span>
        {tableCount > 0 && <span className="soft small num">{tableCount} tavoli</span>}
      </p>
      <button type="button" className="button button--plain" onClick={onEdit}>
        Modifica
      </button>
      <button
        type="button"
        className="button button--plain"
        title={
          active
            ? 'Disattiva: i tavoli di questa sala smettono di essere proposti alle nuove prenotazioni. Le prenotazioni già prese, i conti aperti e i QR restano invariati.'
            : 'Attiva: i tavoli di questa sala tornano proponibili alle nuove prenotazioni.'
        }
        onClick={() => activate.run(id, !active)}
      >
        {active ? 'Disattiva' : 'Attiva'}
      </button>
      <button
        type="button"
        className="button button--plain button--danger"
        onClick={() =>
          confirm(
            {
              title: `Eliminare la sala "${name}"?`,
              text: 'I tavoli assegnati resteranno senza sala.',
              confirm: 'Elimina',
            },
            () => remove.run(id),
          )
        }
      >
        Elimina
      </button>
    </fieldset>
  );
}

interface RoomFormProps {
  /** Undefined for a new room. */
  room?: DiningRoom;
  /**
   * Called after an existing room was saved, and by the cancel button. A form for a new room has
   * no such button and stays open, so it needs no callback.
   */
  onClose?: () => void;
}

/**
 * Serves both for creating and for editing. Whether a room is given decides the texts, the cancel
 * button, the focus and what happens after saving.
 */
function RoomForm({ room, onClose }: RoomFormProps) {
  const failed = `Errore durante ${room ? 'il salvataggio' : 'la creazione'} della sala.`;
  const { form, change, save, busy } = useRowForm({
    ...roomWrite(failed),
    list: diningRoomsQuery,
    row: room,
    // A new room starts with an undefined order, which leaves the number field empty and its
    // placeholder visible.
    toForm: (stored) => ({ name: stored?.name ?? '', displayOrder: stored?.displayOrder }),
    // An empty order is passed on as undefined when creating a room.
    create: ({ name, displayOrder }) => createDiningRoom({ name: name.trim(), displayOrder }),
    // When updating, an empty order becomes 0. Emptying the field of a room with order 3 thus
    // really changes it to 0 and doesn't leave the 3 in place.
    update: (id, { name, displayOrder }) =>
      updateDiningRoom(id, { name: name.trim(), displayOrder: displayOrder ?? 0 }),
    created: 'la sala è stata creata',
    // Trimmed like the name that was sent, so " Terrazza " is reported as "Terrazza".
    done: ({ name }) => `Sala "${name.trim()}" ${room ? 'aggiornata' : 'creata'}.`,
    // After an edit the row comes back. The form for new rooms is emptied instead, ready for the
    // next one.
    onDone() {
      if (room) onClose?.();
      else change({ name: '', displayOrder: undefined });
    },
  });
  // A name of nothing but spaces is refused, since it would be empty once trimmed. False stands
  // for no error, and the order needs no check because it may be empty.
  const { errors, check } = useFieldErrors({
    name: !form.name.trim() && 'Il nome della sala è obbligatorio.',
  });

  // Only the edit form takes the focus, as it opens on a click. The form for new rooms is there
  // from the start and would pull the focus away when the page loads.
  return (
    <Form ref={room && focusFirstField} className="room-form" onSubmit={() => check() && save()}>
      <TextField
        label="Nome sala"
        placeholder="Es. Terrazza, Piano superiore"
        autoComplete="off"
        error={errors.name}
        disabled={busy}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <NumberField
        label="Ordine"
        placeholder={room ? 'Ordine' : '0'}
        disabled={busy}
        value={form.displayOrder}
        onChange={(displayOrder) => change({ displayOrder })}
      />
      <button type="submit" className="button" disabled={busy}>
        {room ? 'Salva' : 'Aggiungi sala'}
      </button>
      {room && (
        <button type="button" className="button button--quiet" disabled={busy} onClick={onClose}>
          Annulla
        </button>
      )}
    </Form>
  );
}
