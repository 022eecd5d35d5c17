/*
 * Shows the fields of one age band and reports what the owner changes. The card keeps no state:
 * the parent passes the band, merges the reported fields into it and renders again. It also passes
 * at most one problem, which appears at the field it names. The pricing mode decides which of the
 * price fields are visible.
 */
import { type BandProblem } from '../../hotel/guestAgeBandForm';
import { MAX_BAND_LABEL_LENGTH } from '../../hotel/guestAgeBands';
import { CheckField, DropdownField, TextField } from '../../ui/fields/Field';
import type { HotelBandRow } from './hotelRows';

interface GuestBandCardProps {
  /**
   * The row as typed: ages, price and free quantity are text, not numbers.
   */
  band: HotelBandRow;
  /** Why the band can't be saved. */
  problem: BandProblem | undefined;
  disabled: boolean;
  /** True if the band was just added. It then gets the focus. */
  isNew: boolean;
  /**
   * Gets only the changed fields. Fields that change together must come in one call, because the
   * parent merges each call into the band of the last render, so a second call would undo the
   * first.
   */
  onChange: (fields: Partial<HotelBandRow>) => void;
  onRemove: () => void;
}

/**
 * The fields that hold plain text, so that `text` can serve them all. The checkboxes and the
 * pricing mode have handlers of their own.
 */
type TextName = 'label' | 'minAge' | 'maxAge' | 'priceInput' | 'freeQuantity';

/**
 * Some changes clear a second field. Ticking or unticking "no maximum age" empties `maxAge`, and a
 * new pricing mode empties `priceInput`, which both modes share: 50 percent would otherwise turn
 * into 50 euros. The free quantity is hidden for an included band, unless the problem is there, as
 * its message would have no place to appear.
 */
export function GuestBandCard({ band, problem, disabled, isNew, onChange, onRemove }: GuestBandCardProps) {
  // Gives false if there is no problem or it belongs to another field, so that no error is shown.
  const errorAt = (name: BandProblem['field']) => problem?.field === name && `⚠️ ${problem.message}`;
  // Spread first into each field, so that later props can override it, as `disabled` does for the
  // maximum age.
  const text = (name: TextName) => ({
    value: band[name],
    error: errorAt(name),
    disabled,
    autoComplete: 'off',
    // The computed key names the field: typing 3 in the minimum age reports `{ minAge: '3' }`.
    onChange: (typed: string) => onChange({ [name]: typed }),
  });

  return (
    <div className="structures__card">
      <div className="structures__fields">
        <TextField
          {...text('label')}
          label="Nome della fascia"
          // oxlint-disable-next-line jsx-a11y/no-autofocus -- the card was asked for just now
          autoFocus={isNew}
          maxLength={MAX_BAND_LABEL_LENGTH}
          placeholder="es. Bambini 3-11"
        />
        <TextField {...text('minAge')} label="Da (anni)" inputMode="numeric" placeholder="es. 3" />
        <TextField
          {...text('maxAge')}
          label="A (anni, compresi)"
          inputMode="numeric"
          placeholder="es. 11"
          disabled={disabled || band.noMaxAge}
        />
        <button
          type="button"
          className="button button--danger button--plain structures__remove"
          disabled={disabled}
          onClick={onRemove}
        >
          Rimuovi
        </button>
      </div>
      <div>
        <CheckField
          label="Nessuna età massima (è la fascia degli adulti — ce n'è una sola)"
          error={errorAt('noMaxAge')}
          disabled={disabled}
          checked={band.noMaxAge}
          onChange={(noMaxAge) => onChange({ noMaxAge, maxAge: '' })}
        />
      </div>
      <div className="form-grid">
        <DropdownField
          label="Come incide sul prezzo"
          disabled={disabled}
          value={band.pricingMode}
          onChange={(mode) => onChange({ pricingMode: mode, priceInput: '' })}
        >
          <option value="INCLUDED">Compresa nel prezzo</option>
          <option value="PERCENT">Percentuale del prezzo camera</option>
          <option value="FIXED">Supplemento fisso</option>
        </DropdownField>
        {band.pricingMode === 'PERCENT' && (
          <TextField
            {...text('priceInput')}
            label="Percentuale (%)"
            inputMode="numeric"
            placeholder="es. 50"
          />
        )}
        {band.pricingMode === 'FIXED' && (
          <TextField
            {...text('priceInput')}
            label="Supplemento a persona per notte €"
            inputMode="decimal"
            placeholder="es. 15"
          />
        )}
        {(band.pricingMode !== 'INCLUDED' || problem?.field === 'freeQuantity') && (
          <TextField
            {...text('freeQuantity')}
            label="Quanti non pagano"
            inputMode="numeric"
            placeholder="es. 0"
          />
        )}
      </div>
      <CheckField
        label="Occupa un posto nella capienza della camera (togli la spunta per il neonato in culla)"
        disabled={disabled}
        checked={band.countsTowardCapacity}
        onChange={(countsTowardCapacity) => onChange({ countsTowardCapacity })}
      />
    </div>
  );
}
