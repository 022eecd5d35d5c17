/*
 * Creates a number of tables with the same capacity in one request. The typed texts are parsed on
 * each render into either a group to send or problems to show at the fields. Submitting passes the
 * parsed group to the action, which refreshes the table queries and reports the result.
 */
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { toast } from '../../ui/notices';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { TableFormCard } from './TableFormCard';
import { useTableForm } from './useTableForm';
import { createTables, tableKeys, tablesQuery } from './tablesApi';
import { createdTablesText, NUMBERING_HINT, readTableGroup, TABLES_FOUND } from './tablesModel';

/**
 * These are strings because they feed text fields. Parsing them is left to readTableGroup.
 */
const FIRST = { count: '10', capacity: '4' };

export function BulkTablesForm() {
  const { form, isTyped, ...typing } = useTableForm('new-tables', FIRST);
  const { count, capacity } = form;
  // No problems means an empty object, so the field errors always have something to read from.
  const { sent, problems = {} } = readTableGroup(count, capacity);
  const { errors, check } = useFieldErrors<'count' | 'capacity'>(problems);
  const sendOnce = useSendOnce();
  const create = (group: NonNullable<typeof sent>) =>
    sendOnce(() => createTables([group]), {
      list: tablesQuery,
      key: JSON.stringify(group),
      // Compares by capacity alone, so with a capacity of 4 any table for four matches, whatever
      // its number.
      matches: (table) => table.capacity === group.capacity,
    });
  const creating = useAction(create, {
    failed: 'Errore nella creazione in massa.',
    ifUnconfirmed: unknownWhether('i tavoli sono stati creati'),
    refresh: tableKeys,
    // An array holds the tables that were just created, and the notice is worded from it. Any
    // other result means that they were found in the list instead, where it isn't known which ones
    // are new.
    onDone: (made) => {
      toast.success(Array.isArray(made) ? createdTablesText(made) : TABLES_FOUND);
      // Resets the count but keeps the capacity: after 6 tables for 2, the form offers 10 tables
      // for 2.
      typing.sent(form, { ...form, count: FIRST.count });
    },
  });

  // The fields are locked while the request runs, so the form still holds what was sent when
  // onDone reads it. Testing sent as well as check() also assures the compiler that there is a
  // group.
  return (
    <TableFormCard
      title="Crea tavoli in massa"
      isTyped={isTyped}
      onSubmit={() => check() && sent && void creating.run(sent)}
    >
      <p className="help">{NUMBERING_HINT} O si creano tutti i tavoli richiesti, o nessuno.</p>
      <TextField
        label="Quanti tavoli in massa"
        inputMode="numeric"
        autoComplete="off"
        disabled={creating.busy}
        error={errors.count}
        value={count}
        onChange={(typed) => typing.change({ count: typed })}
      />
      <TextField
        label="Capienza (posti)"
        inputMode="numeric"
        autoComplete="off"
        disabled={creating.busy}
        error={errors.capacity}
        value={capacity}
        onChange={(typed) => typing.change({ capacity: typed })}
      />
      <button type="submit" className="button button--line" disabled={creating.busy}>
        {creating.busy ? 'Creazione…' : '+ Aggiungi in massa'}
      </button>
    </TableFormCard>
  );
}
