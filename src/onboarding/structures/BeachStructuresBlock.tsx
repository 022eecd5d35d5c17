/*
 * Shows the beach part of the structures form: a table of umbrellas, then the rows they stand in.
 * It keeps no state: both sections read their list from `form` and hand a complete new list to
 * `change`. The numbers read from the umbrella table are the ones offered as boxes in each row, so
 * edits in the first section show up in the second on the next render.
 */
import { leadingInteger } from '../../core/text/wholeNumbers';
import { isUnreadablePrice } from '../../hotel/roomPricing';
import { newRowId } from '../steps/wizardValues';
import { NumberedRows } from './NumberedRows';
import type { Column, NumberedRowsTexts } from './NumberedRowsColumn';
import { NumberGroups, type NumberGroupsTexts } from './NumberGroups';
import { parseUmbrellaRows, type UmbrellaRow } from './structureRows';
import type { StructuresFields } from './structuresFields';

/**
 * Whole phrases for each kind of thing, because Italian words change with its gender: `unnumbered`
 * is "nuovo" here, but "nuova" for rooms.
 */
const UMBRELLAS: NumberedRowsTexts = {
  bulkHint: 'Crea in massa: da n. → a n. con n. lettini e prezzo.',
  examples: ['1', '50', '12'],
  tableHint:
    'Tabella ombrelloni: modifica numero, lettini e prezzo, o rimuovi. Ordinata per numero (decrescente).',
  add: '+ Aggiungi ombrellone',
  none: 'Nessun ombrellone: crea in massa sopra oppure «Aggiungi ombrellone».',
  numberTitle: 'N. ombrellone',
  showAll: 'Mostra tutti',
  counted: ['ombrellone', 'ombrelloni'],
  repeated: 'Numeri ombrellone ripetuti',
  mustDiffer: 'Ogni ombrellone deve avere un numero unico.',
  of: "dell'ombrellone",
  unnumbered: 'nuovo',
};

/**
 * The keys are fields of `UmbrellaRow`, and the values are the text as typed. It is only checked
 * here, not converted.
 */
const COLUMNS: Column<UmbrellaRow>[] = [
  {
    key: 'lettini',
    title: 'Lettini',
    placeholder: 'es. 2',
    inputMode: 'numeric',
    // Blank is allowed, and so is "0". Text without a readable number becomes -1 and is therefore
    // wrong, just like a negative number.
    isWrong: (text) => text.trim() !== '' && (leadingInteger(text) ?? -1) < 0,
    wrong: 'Il numero di lettini non è valido. Controlla gli ombrelloni',
  },
  {
    key: 'price',
    title: 'Prezzo €',
    placeholder: 'es. 20',
    inputMode: 'decimal',
    isWrong: isUnreadablePrice,
    wrong: 'Il prezzo non è un importo in euro. Controlla gli ombrelloni',
  },
];

const UMBRELLA_ROWS: NumberGroupsTexts = {
  hint: 'Crea le file (con settore opzionale) e spunta gli ombrelloni di ciascuna fila.',
  add: '+ Aggiungi fila',
  none: 'Nessuna fila: usa «Aggiungi fila» (gli ombrelloni non assegnati vanno nella fila «A»).',
  remove: 'Rimuovi fila',
  needsNumbers: 'Aggiungi prima degli ombrelloni per poterli assegnare.',
  held: 'Ombrelloni di questa fila:',
  heldElsewhere: "Già assegnato a un'altra fila",
};

/**
 * New umbrellas and rows get their ID from `newRowId` and not from their number or label, because
 * those can be edited, blank or repeated. An umbrella added without beds or price starts with
 * empty strings, which both columns accept.
 */
export function BeachStructuresBlock({ form, change, disabled }: StructuresFields) {
  const { umbrellas, umbrellaRows } = form;
  return (
    <>
      <section className="form-section">
        <h3>🏖️ Balneazione — Ombrelloni</h3>
        <NumberedRows
          texts={UMBRELLAS}
          columns={COLUMNS}
          rows={umbrellas}
          newRow={(number, { lettini = '', price = '' }) => ({ id: newRowId(), number, lettini, price })}
          disabled={disabled}
          onChange={(umbrellas) => change({ umbrellas })}
        />
      </section>
      <section className="form-section">
        <h3>🏖️ Balneazione — File e settori</h3>
        <NumberGroups
          texts={UMBRELLA_ROWS}
          fields={[
            {
              key: 'label',
              label: 'Fila (etichetta)',
              placeholder: 'es. A',
              // Only warns once there is something to lose: a row just added has no label and no
              // umbrellas, and shows nothing. With the label " " and umbrella 3 ticked, the
              // message appears, since the label is trimmed first.
              error: ({ label, umbrellaNumbers }) =>
                !label.trim() && umbrellaNumbers.length > 0 && 'Senza etichetta la fila non viene salvata.',
            },
            { key: 'sector', label: 'Settore (opzionale)', placeholder: 'es. Levante' },
          ]}
          groups={umbrellaRows}
          newGroup={() => ({ id: newRowId(), label: '', sector: '', umbrellaNumbers: [] })}
          numbersField="umbrellaNumbers"
          numbers={parseUmbrellaRows(umbrellas).numbers}
          disabled={disabled}
          onChange={(umbrellaRows) => change({ umbrellaRows })}
        />
      </section>
    </>
  );
}
