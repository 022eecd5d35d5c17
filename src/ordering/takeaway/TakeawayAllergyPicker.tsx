import { useId } from 'react';
import { toggled } from '../../core/text/values';
import { AllergenIcon } from '../../menu/allergens/AllergenIcon';
import { euAllergens, type EuAllergenCode } from '../../menu/allergens/allergens';

interface TakeawayAllergyPickerProps {
  /** In the order in which they were chosen. */
  value: readonly EuAllergenCode[];
  /** True if the guest has left a phone number, on which the venue can call back. */
  hasPhone: boolean;
  onChange: (codes: EuAllergenCode[]) => void;
}

/** Tells the kitchen what must not be in the food. The menu's allergen filter is separate. */
export function TakeawayAllergyPicker({ value, hasPhone, onChange }: TakeawayAllergyPickerProps) {
  const hintId = useId();
  return (
    <fieldset className="allergies" aria-describedby={hintId}>
      <legend>Allergie da segnalare alla cucina</legend>
      <p id={hintId} className="soft xs">
        Scegli dall'elenco: così la cucina legge un'indicazione precisa invece di una frase. Chi prepara il
        tuo ordine tratterà ogni voce selezionata come <strong>da evitare del tutto, tracce comprese</strong>.
      </p>
      <div className="allergies__grid">
        {euAllergens.map(({ code, displayLabel }) => (
          <button
            key={code}
            type="button"
            className="allergies__allergen"
            aria-label={`Segnala allergia: ${displayLabel}`}
            aria-pressed={value.includes(code)}
            onClick={() => onChange(toggled(value, code))}
          >
            <AllergenIcon code={code} size={22} showLabel={false} />
            <span>{displayLabel}</span>
          </button>
        ))}
      </div>
      {value.length > 0 && (
        <p className="allergies__status" role="status">
          Hai segnalato {value.length} {value.length === 1 ? 'allergene' : 'allergeni'}. Se il locale non può
          garantire l'assenza, ti richiamerà.
          {!hasPhone && ' Per questo lascia anche il tuo telefono.'}
        </p>
      )}
    </fieldset>
  );
}
