/*
 * Edits the beds of a room type as rows of bed type and count, with a chip to add each type not
 * yet used. The rows belong to the parent: adding, counting and removing each pass a new array to
 * `onChange`. The preview below is drawn from the same rows.
 */
import { FieldGroup } from '../../hotel/FieldGroup';
import { amenityLabel } from '../../hotel/hotelAmenities';
import { useBedTypes } from '../../hotel/hotelVocabularies';
import { MAX_BED_TYPES, MAX_BEDS_PER_TYPE } from '../../hotel/hotelWording';
import { BedsPreview } from '../../hotel/room-types/BedsPreview';
import type { BedsProps } from '../../hotel/room-types/RoomBedsField';
import { MobileStepper } from '../MobileStepper';

export function MobileBedsPicker({ value, onChange }: BedsProps) {
  const { options, loading } = useBedTypes();
  // A type already in a row gets no chip, so adding can't create a second row for it. The rows
  // rely on this, since `type` is their key.
  const unused = options.filter(({ code }) => value.every(({ type }) => type !== code));

  return (
    <FieldGroup label="Composizione letti">
      {options.length === 0 && value.length === 0 && (
        <p className="field__hint">
          {loading ? 'Carico i tipi di letto…' : 'Elenco dei tipi di letto non disponibile.'}
        </p>
      )}
      {value.map(({ type, count }, index) => {
        // Rows are changed by index through `with` and `toSpliced`, which copy the array and leave
        // `value` untouched. The stepper stops at 1, so a row goes away through its remove button
        // and not by counting down to zero.
        const label = amenityLabel(type, options);
        return (
          <div key={type} className="m-hotel__bed">
            <span>{label}</span>
            <MobileStepper
              label={`Quantità di ${label}`}
              min={1}
              max={MAX_BEDS_PER_TYPE}
              value={count}
              onChange={(changed) => onChange(value.with(index, { type, count: changed }))}
            />
            <button
              type="button"
              className="button button--small button--plain button--danger"
              aria-label={`Rimuovi ${count} × ${label}`}
              onClick={() => onChange(value.toSpliced(index, 1))}
            >
              Rimuovi
            </button>
          </div>
        );
      })}
      {value.length >= MAX_BED_TYPES ? (
        <p className="field__hint">Massimo {MAX_BED_TYPES} tipi di letto per tipologia.</p>
      ) : (
        <div className="cluster">
          {unused.map(({ code, label }) => (
            <button
              key={code}
              type="button"
              className="chip"
              onClick={() => onChange([...value, { type: code, count: 1 }])}
            >
              + {label}
            </button>
          ))}
        </div>
      )}
      <BedsPreview rows={value} bedTypes={options} />
    </FieldGroup>
  );
}
