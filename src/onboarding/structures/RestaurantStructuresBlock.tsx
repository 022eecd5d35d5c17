/*
 * Edits a restaurant's tables and the dining rooms they belong to. Both lists come from the same
 * form, and an edit passes only the changed list to `change`. The numbers read from the table rows
 * are what the rooms can tick, so a table has to be entered before it can be assigned.
 */
import { leadingInteger } from '../../core/text/wholeNumbers';
import { newRowId } from '../steps/wizardValues';
import { NumberedRows } from './NumberedRows';
import type { Column, NumberedRowsTexts } from './NumberedRowsColumn';
import { NumberGroups, type NumberGroupsTexts } from './NumberGroups';
import { parseTableRows, type TableRow } from './structureRows';
import type { StructuresFields } from './structuresFields';

/**
 * The `examples` only show until a row has a valid number. Once the highest table is 12, the
 * placeholders become 13 and 22 for the range, and 13 for a single row.
 */
const TABLES: NumberedRowsTexts = {
  bulkHint: 'Crea in massa: da n. → a n. con capienza.',
  examples: ['1', '10', '12'],
  tableHint: 'Tabella tavoli: modifica numero e capienza, o rimuovi. Ordinata per numero (decrescente).',
  add: '+ Aggiungi tavolo',
  none: 'Nessun tavolo: crea in massa sopra oppure «Aggiungi tavolo».',
  numberTitle: 'N. tavolo',
  showAll: 'Mostra tutti',
  counted: ['tavolo', 'tavoli'],
  repeated: 'Numeri tavolo ripetuti',
  mustDiffer: 'Ogni tavolo deve avere un numero unico.',
  of: 'del tavolo',
  unnumbered: 'nuovo',
};

const CAPACITY: Column<TableRow> = {
  key: 'capacity',
  title: 'Capienza',
  placeholder: 'es. 4',
  inputMode: 'numeric',
  // An empty capacity is allowed. Text without a leading number counts as 0, so it is as wrong as
  // "0" itself.
  isWrong: (text) => text.trim() !== '' && (leadingInteger(text) ?? 0) < 1,
  wrong: "La capienza dev'essere un numero di posti. Controlla i tavoli",
};

const ROOMS: NumberGroupsTexts = {
  hint: 'Crea le sale e spunta i tavoli che appartengono a ciascuna sala.',
  add: '+ Aggiungi sala',
  none: 'Nessuna sala: usa «Aggiungi sala» per crearne.',
  remove: 'Rimuovi sala',
  needsNumbers: 'Aggiungi prima dei tavoli per poterli assegnare.',
  held: 'Tavoli di questa sala:',
  heldElsewhere: 'Già assegnato a un’altra sala',
};

export function RestaurantStructuresBlock({ form, change, disabled }: StructuresFields) {
  const { tables, diningRooms: rooms } = form;
  return (
    <>
      <section className="form-section">
        <h3>🍽️ Ristorazione — Tavoli</h3>
        <NumberedRows
          texts={TABLES}
          columns={[CAPACITY]}
          rows={tables}
          newRow={(number, { capacity = '' }) => ({ id: newRowId(), number, capacity })}
          disabled={disabled}
          onChange={(tables) => change({ tables })}
        />
      </section>
      <section className="form-section">
        <h3>🍽️ Ristorazione — Sale</h3>
        <NumberGroups
          texts={ROOMS}
          fields={[
            {
              key: 'name',
              label: 'Nome sala',
              placeholder: 'Nome sala (es. Sala interna)',
              // A nameless room only gets the message once it has tables, because only then would
              // an assignment be lost. A room that was just added stays quiet.
              error: ({ name, tableNumbers }) =>
                !name.trim() && tableNumbers.length > 0 && 'Senza nome la sala non viene salvata.',
            },
          ]}
          groups={rooms}
          newGroup={() => ({ id: newRowId(), name: '', tableNumbers: [] })}
          numbersField="tableNumbers"
          numbers={parseTableRows(tables).numbers}
          disabled={disabled}
          onChange={(diningRooms) => change({ diningRooms })}
        />
      </section>
    </>
  );
}
