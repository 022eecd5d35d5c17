/*
 * Adds one table and then, if a room was chosen, assigns the table to it in a second request. The
 * draft lives in the table form hook, while the action sends it, refreshes the table queries and
 * sorts the outcome into a field error or a notice. Because the table exists after the first
 * request, a failed room assignment counts as a partial success and not as a failure.
 */
import { useQueryClient } from '@tanstack/react-query';
import { DropdownField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { toast } from '../../ui/notices';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { RoomField } from './RoomField';
import { TableFormCard } from './TableFormCard';
import { useTableForm } from './useTableForm';
import { assignTableRoom, createTable, tableKeys, tablesQuery } from './tablesApi';
import type { DiningRoom, EventScopeOption } from './tablesModel';

interface AddTableFormProps {
  rooms: readonly DiningRoom[];
  /** If given, the table can be set aside for one of these events. */
  events?: readonly EventScopeOption[];
  /** Confirms with a notice, on pages that don't show the new table at once. */
  announce?: boolean;
}

/**
 * The starting values also give the form its type. Without the casts, the two null fields wouldn't
 * accept an id later.
 */
const FIRST = {
  tableNumber: 1,
  capacity: 4,
  menuEventId: null as number | null,
  roomId: null as number | null,
};

export function AddTableForm({ rooms, events, announce = false }: AddTableFormProps) {
  const { form, isTyped, ...typing } = useTableForm('new-table', FIRST);
  const client = useQueryClient();
  const sendOnce = useSendOnce();
  // There are no checks before sending, hence the empty object. The only field error is the one
  // that onFailed sets through refuse.
  const { errors, check, refuse, reset } = useFieldErrors<'tableNumber'>({});
  // Any edit removes the error, since it was about the values that were sent before.
  const change = (fields: Partial<typeof FIRST>) => {
    typing.change(fields);
    reset();
  };

  const adding = useAction(
    async ({ roomId, menuEventId, ...table }: typeof FIRST) => {
      // The event is sent only where the page offers events. The room is held back for the second
      // request, which needs the id of the new table.
      const { id } = await sendOnce(() => createTable(events ? { ...table, menuEventId } : table), {
        list: tablesQuery,
        key: String(table.tableNumber),
        // The table number identifies the table, both in the key and when looking for it in the
        // list.
        matches: ({ tableNumber }) => tableNumber === table.tableNumber,
      });
      // The result says whether the table is where it was wanted. Without a chosen room there is
      // nothing left to do, so that counts as placed.
      if (roomId === null) return true;
      // The table exists, even if it couldn't be moved to its room.
      return assignTableRoom(id, roomId).then(
        () => true,
        () => false,
      );
    },
    {
      failed: "Errore durante l'aggiunta del tavolo.",
      ifUnconfirmed: unknownWhether('il tavolo è stato aggiunto'),
      refresh: tableKeys,
      // Looks in the cached table list to see whether the number is taken. If table 7 is already
      // there, the message appears at the number field, otherwise as a notice. A list that was
      // never loaded also leads to the notice.
      onFailed: (message) => {
        const tables = client.getQueryData(tablesQuery.queryKey);
        if (tables?.some(({ tableNumber }) => tableNumber === form.tableNumber))
          refuse({ tableNumber: message });
        else toast.error(message);
      },
      // Works with the values that were sent, because the fields stay editable during the request
      // and the form may have moved on. A missing room is reported on every page, a full success
      // only with announce.
      onDone: (isPlaced, added) => {
        typing.sent(added);
        const { tableNumber } = added;
        if (!isPlaced)
          toast.error(`Il tavolo ${tableNumber} è stato aggiunto, ma senza sala: sceglila nella sua scheda.`);
        else if (announce) toast.success(`Tavolo ${tableNumber} aggiunto.`);
      },
    },
  );

  // An emptied number field is stored as 0, so the form always holds numbers. The event field
  // depends on the events prop being given, the room field on there being at least one room.
  return (
    <TableFormCard
      title="Aggiungi tavolo"
      isTyped={isTyped}
      onSubmit={() => check() && void adding.run(form)}
    >
      <NumberField
        label="Numero tavolo"
        error={errors.tableNumber}
        value={form.tableNumber}
        onChange={(tableNumber = 0) => change({ tableNumber })}
      />
      <NumberField label="Capienza" value={form.capacity} onChange={(capacity = 0) => change({ capacity })} />
      {events && (
        <DropdownField
          label="Evento (opzionale)"
          value={form.menuEventId ?? ''}
          onChange={(chosen) => change({ menuEventId: chosen === '' ? null : Number(chosen) })}
        >
          <option value="">Sala abituale</option>
          {events.map(({ id, title }) => (
            <option key={id} value={id}>
              {title}
            </option>
          ))}
        </DropdownField>
      )}
      {rooms.length > 0 && (
        <RoomField
          label="Sala (opzionale)"
          rooms={rooms}
          value={form.roomId}
          onChange={(roomId) => change({ roomId })}
        />
      )}
      <button type="submit" className="button button--main" disabled={adding.busy}>
        Aggiungi
      </button>
    </TableFormCard>
  );
}
