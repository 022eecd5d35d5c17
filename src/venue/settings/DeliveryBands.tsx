/*
 * Draws one row of inputs per delivery band, plus a button that appends an empty band. The list
 * belongs to the caller: edits, removals and additions build a new array and hand it to onChange,
 * so the rows passed in are not modified. Inside a row, numbers are read from text for the inputs
 * and written back as text, which keeps the caller's list in the form that deliveryModel checks
 * and converts.
 */
import { useId } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import { NumberInput, readNumber } from '../../ui/fields/NumberField';
import { useConstraintError } from '../../ui/fields/useConstraintError';
import type { BandProblem, BandRow } from './deliveryModel';

interface DeliveryBandsProps {
  rows: BandRow[];
  onChange: (rows: BandRow[]) => void;
  /**
   * Its row is an index into rows, so the message appears only beside the band at that place.
   */
  problem: BandProblem | undefined;
}

/** Edits the delivery fees by distance. */
export function DeliveryBands({ rows, onChange, problem }: DeliveryBandsProps) {
  const id = useId();
  return (
    <div className="field" role="group" aria-labelledby={id}>
      <p id={id} className="field__label">
        Costo consegna per fascia di distanza (opzionale)
      </p>
      <p className="field__hint">
        Se imposti delle fasce, il costo è calcolato in base alla distanza (km) invece del costo fisso. Indica
        per ogni fascia il limite massimo in km e il costo.
      </p>
      {rows.map((row, place) => (
        <Band
          // Rows have no ID. The count resets them all when one is removed, so that none keeps the removed row's text.
          key={`${rows.length}: ${place}`}
          row={row}
          name={`Fascia ${place + 1}`}
          problem={problem?.row === place ? problem.message : undefined}
          onChange={(fields) => onChange(rows.with(place, { ...row, ...fields }))}
          onRemove={() => onChange(rows.toSpliced(place, 1))}
        />
      ))}
      <div>
        <button
          type="button"
          className="button button--line"
          onClick={() => onChange([...rows, { maxKm: '', feeEuro: '' }])}
        >
          + Aggiungi fascia
        </button>
      </div>
    </div>
  );
}

interface BandProps {
  row: BandRow;
  name: string;
  problem: string | undefined;
  /**
   * Receives just the field that changed. The parent spreads it over the old row, so the other
   * field keeps its text.
   */
  onChange: (fields: Partial<BandRow>) => void;
  onRemove: () => void;
}

function Band({ row, name, problem, onChange, onRemove }: BandProps) {
  const noteId = useId();
  const km = useConstraintError();
  const fee = useConstraintError();
  // One message at a time: the inputs' own errors come before the problem found in the whole list.
  const error = km.problem ?? fee.problem ?? problem;

  // Builds the props that both inputs share. Undefined leaves the ARIA attributes out, and noteId
  // is referenced only when a note with that ID is on the page.
  const number = (field: keyof BandRow, decimals: number, isFaulty: boolean) => ({
    decimals,
    min: 0,
    'aria-invalid': isFaulty || undefined,
    'aria-describedby': isFaulty ? noteId : undefined,
    value: readNumber(row[field], decimals),
    // A missing number becomes an empty text, while 0 stays "0". The two differ for maxKm: a row
    // without a distance is left out on saving, but a distance of 0 is reported as a problem.
    onChange: (read: number | undefined) => onChange({ [field]: String(read ?? '') }),
  });

  return (
    <div className="delivery-band">
      <NumberInput
        placeholder="fino a … km"
        aria-label={`${name}: fino a km`}
        onInvalid={km.onInvalid}
        {...number('maxKm', 1, Boolean(problem ?? km.problem))}
      />
      <span aria-hidden="true">km</span>
      <NumberInput
        placeholder="costo €"
        aria-label={`${name}: costo in euro`}
        onInvalid={fee.onInvalid}
        {...number('feeEuro', 2, Boolean(fee.problem))}
      />
      <span aria-hidden="true">€</span>
      <button
        type="button"
        className="button button--danger button--plain"
        aria-label={`Rimuovi la ${name.toLowerCase()}`}
        onClick={onRemove}
      >
        Rimuovi
      </button>
      {error && <FieldError id={noteId}>{error}</FieldError>}
    </div>
  );
}
