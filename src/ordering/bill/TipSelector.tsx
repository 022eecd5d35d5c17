/*
 * Lets the guest pick no tip, a percentage or an amount of their own. The component keeps no
 * state: the parent holds the `Tip`, works out the cents from it and passes both back in, so the
 * amount shown is the one that the parent calculated.
 */
import { displayEuroCents } from '../../core/text/money';
import { EuroField } from '../../ui/fields/NumberField';
import { HIGHEST_TIP_CENTS, TIP_PERCENTAGES, type TipChoice } from './tableCheckoutModel';
import '../../styles/ordering/tip.css';

export interface Tip {
  choice: TipChoice;
  /** The custom amount that the guest entered. */
  euros?: number;
}

export const NO_TIP: Tip = { choice: 0 };

/**
 * A percentage of 0 becomes "Nessuna", while 10, for example, would become "10%".
 */
const CHOICES: { choice: TipChoice; label: string }[] = [
  ...TIP_PERCENTAGES.map((choice) => ({ choice, label: choice === 0 ? 'Nessuna' : `${choice}%` })),
  { choice: 'custom', label: 'Altra' },
];

interface TipSelectorProps {
  tip: Tip;
  /** The amount that a percentage refers to. Without it, guests can only enter an amount of their own. */
  baseCents: number | undefined;
  /** The resulting tip. */
  cents: number;
  disabled: boolean;
  /**
   * Receives a whole new tip, not a change to merge. The choice buttons send no `euros`, so
   * pressing any of them, even "Altra" again, discards the amount entered before.
   */
  onChange: (tip: Tip) => void;
  question?: string;
  placeholder?: string;
  formatAmount?: (cents: number) => string;
}

export function TipSelector({
  tip,
  baseCents,
  cents,
  disabled,
  onChange,
  question = 'Lascia una mancia?',
  placeholder = '€ importo libero',
  formatAmount = displayEuroCents,
}: TipSelectorProps) {
  // A base of 0 counts as missing, like undefined: a percentage of it would give no tip, so only
  // "Nessuna" and "Altra" remain.
  const choices = CHOICES.filter(({ choice }) => baseCents || choice === 0 || choice === 'custom');
  return (
    <fieldset className="tip" disabled={disabled}>
      <legend>{question}</legend>
      <div className="tip__choices">
        {choices.map(({ choice, label }) => (
          <button
            key={choice}
            type="button"
            className="chip"
            aria-pressed={choice === tip.choice}
            onClick={() => onChange({ choice })}
          >
            {label}
          </button>
        ))}
      </div>
      {tip.choice === 'custom' && (
        <EuroField
          label="Importo libero"
          hint={`Al massimo ${formatAmount(HIGHEST_TIP_CENTS)}`}
          placeholder={placeholder}
          value={tip.euros}
          onChange={(euros) => onChange({ choice: 'custom', euros })}
        />
      )}
      {tip.choice !== 0 && (
        <p className="tip__amount num" role="status">
          Mancia: {formatAmount(cents)}
        </p>
      )}
    </fieldset>
  );
}
