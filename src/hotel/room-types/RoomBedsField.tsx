/*
 * Edits the beds of a room type as rows of a count and a type, with a preview of the resulting
 * text below. The parent owns the rows, and each edit, addition or removal hands it a new array.
 * The bed types come from a vocabulary that may arrive later than the rows, so the rows are usable
 * without it.
 */
import { DropdownField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { AddRowButton } from '../AddRowButton';
import { FieldGroup } from '../FieldGroup';
import type { BedRow } from '../hotelModel';
import { useBedTypes } from '../hotelVocabularies';
import { MAX_BED_TYPES } from '../hotelWording';
import { VocabularyOptions } from '../VocabularyOptions';
import { BedsPreview } from './BedsPreview';

export interface BedsProps {
  /**
   * An empty type marks a row whose bed hasn't been chosen yet. Such rows are passed on too, so a
   * consumer must expect them.
   */
  value: BedRow[];
  onChange: (rows: BedRow[]) => void;
}

/** Keeps incomplete rows while they are edited. The preview of the guests' text leaves them out. */
export function RoomBedsField({ value, onChange }: BedsProps) {
  // The loading hint appears only while there are no rows, since existing rows are worth showing
  // even before their labels are known.
  const { options, loading } = useBedTypes();
  return (
    <FieldGroup
      label="Composizione letti"
      hint={`Quanti letti ci sono e di che tipo. Massimo ${MAX_BED_TYPES} righe.`}
    >
      {loading && value.length === 0 && <p className="field__hint">Carico i tipi di letto…</p>}
      {value.map((row, index) => {
        // Builds a copy with this one row replaced, leaving the parent's array untouched. Changing
        // the count of row 1 of three keeps rows 0 and 2 as the same objects.
        const edit = (fields: Partial<BedRow>) => onChange(value.with(index, { ...row, ...fields }));
        // Undefined while the vocabulary loads, when no type is chosen or when the code isn't in
        // the list. The remove button then names the row by its position, counted from 1.
        const known = options.find(({ code }) => code === row.type);
        // Clearing the count yields no number, and the row falls back to 1 so that it always holds
        // a count.
        return (
          // oxlint-disable-next-line react/no-array-index-key -- a row has no identity but its place
          <div key={index} className="hotel-fields__row hotel-fields__row--bed">
            <NumberField
              label="Quantità"
              value={row.count}
              onChange={(count) => edit({ count: count ?? 1 })}
            />
            <DropdownField label="Tipo di letto" value={row.type} onChange={(type) => edit({ type })}>
              <option value="">Scegli il tipo…</option>
              <VocabularyOptions
                options={options.map(({ code, label }) => ({ code, label }))}
                chosen={row.type}
              />
            </DropdownField>
            <button
              type="button"
              className="button button--plain button--danger"
              aria-label={
                known ? `Rimuovi ${row.count} × ${known.label}` : `Rimuovi la riga letti numero ${index + 1}`
              }
              onClick={() => onChange(value.toSpliced(index, 1))}
            >
              Rimuovi
            </button>
          </div>
        );
      })}
      <AddRowButton
        label="+ Aggiungi letto"
        full={value.length >= MAX_BED_TYPES && `Massimo ${MAX_BED_TYPES} righe raggiunto`}
        onAdd={() => onChange([...value, { type: '', count: 1 }])}
      />
      <BedsPreview rows={value} bedTypes={options} />
    </FieldGroup>
  );
}
