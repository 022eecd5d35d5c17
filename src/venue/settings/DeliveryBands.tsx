import { useId } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import type { BandProblem, BandRow } from './deliveryModel';

interface DeliveryBandsProps {
  rows: BandRow[];
  onChange: (rows: BandRow[]) => void;
  problem: BandProblem | undefined;
}

/** What a delivery costs, by how far it goes. */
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
      {rows.map((row, place) => {
        const isFaulty = problem?.row === place;
        return (
          // oxlint-disable-next-line react/no-array-index-key -- a row has nothing but its place
          <div key={place} className="delivery-band">
            <input
              className="input num"
              inputMode="decimal"
              placeholder="fino a … km"
              aria-label={`Fascia ${place + 1}: fino a km`}
              aria-invalid={isFaulty || undefined}
              aria-describedby={isFaulty ? `${id}-problem` : undefined}
              value={row.maxKm}
              onChange={({ target }) => onChange(rows.with(place, { ...row, maxKm: target.value }))}
            />
            <span aria-hidden="true">km</span>
            <input
              className="input num"
              inputMode="decimal"
              placeholder="costo €"
              aria-label={`Fascia ${place + 1}: costo in euro`}
              value={row.feeEuro}
              onChange={({ target }) => onChange(rows.with(place, { ...row, feeEuro: target.value }))}
            />
            <span aria-hidden="true">€</span>
            <button
              type="button"
              className="button button--danger button--plain"
              aria-label={`Rimuovi la fascia ${place + 1}`}
              onClick={() => onChange(rows.toSpliced(place, 1))}
            >
              Rimuovi
            </button>
            {isFaulty && <FieldError id={`${id}-problem`}>{problem.message}</FieldError>}
          </div>
        );
      })}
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
