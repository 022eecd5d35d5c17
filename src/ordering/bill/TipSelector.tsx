import { formatEuroCents } from '../../core/text/money';
import { EuroField } from '../../ui/fields/NumberField';
import { HIGHEST_TIP_CENTS, type TipChoice } from './tableCheckoutModel';

export interface Tip {
  choice: TipChoice;
  /** What the guest has typed. */
  euros?: number;
}

export const NO_TIP: Tip = { choice: 0 };

const CHOICES: { choice: TipChoice; label: string }[] = [
  { choice: 0, label: 'Nessuna' },
  { choice: 5, label: '5%' },
  { choice: 10, label: '10%' },
  { choice: 15, label: '15%' },
  { choice: 'custom', label: 'Altra' },
];

interface TipSelectorProps {
  tip: Tip;
  /** The dishes that a percentage is taken of. Without them only an amount of one's own can be given. */
  baseCents: number | undefined;
  /** What it comes to. */
  cents: number;
  disabled: boolean;
  onChange: (tip: Tip) => void;
}

export function TipSelector({ tip, baseCents, cents, disabled, onChange }: TipSelectorProps) {
  const choices = CHOICES.filter(({ choice }) => baseCents || choice === 0 || choice === 'custom');
  return (
    <fieldset className="tip" disabled={disabled}>
      <legend>Lascia una mancia?</legend>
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
          hint={`Al massimo ${formatEuroCents(HIGHEST_TIP_CENTS)}`}
          placeholder="€ importo libero"
          value={tip.euros}
          onChange={(euros) => onChange({ choice: 'custom', euros })}
        />
      )}
      {tip.choice !== 0 && (
        <p className="tip__amount num" role="status">
          Mancia: {formatEuroCents(cents)}
        </p>
      )}
    </fieldset>
  );
}
