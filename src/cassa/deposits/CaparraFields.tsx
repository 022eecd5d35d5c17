import type { ReactNode } from 'react';
import { CheckField, TextField } from '../../ui/fields/Field';
import { caparraPolicyText, caparraPreview, parseCaparraCents, type ExampleFactor } from './caparraPreview';

interface CaparraFieldsProps {
  amountLabel: string;
  /** In euros, as it was typed. */
  amountValue: string;
  onAmountChange: (text: string) => void;
  onsiteLabel: string;
  onsiteChecked: boolean;
  onOnsiteChange: (checked: boolean) => void;
  exampleFactors: readonly ExampleFactor[];
  /** Where the rest is paid: "al tavolo". */
  onsitePlace: string;
  disabled?: boolean;
  children?: ReactNode;
}

/** What a venue asks of who books, with what that means in money and in words. */
export function CaparraFields(props: CaparraFieldsProps) {
  const { amountValue, onsiteChecked, exampleFactors, onsitePlace, disabled, children } = props;
  const caparraCents = parseCaparraCents(amountValue);
  const policy = caparraPolicyText(caparraCents, onsiteChecked, onsitePlace);
  return (
    <>
      <TextField
        label={props.amountLabel}
        hint={
          <>
            <strong>0 = nessuna caparra.</strong> Con un importo maggiore di zero versarla diventa la
            condizione per prenotare: non è un’offerta.
          </>
        }
        inputMode="decimal"
        autoComplete="off"
        value={amountValue}
        onChange={props.onAmountChange}
        disabled={disabled}
      />
      <CheckField
        label={props.onsiteLabel}
        checked={onsiteChecked}
        onChange={props.onOnsiteChange}
        disabled={disabled}
      />
      {caparraCents > 0 && (
        <p className="small">
          <strong>Esempio:</strong> {caparraPreview(caparraCents, exampleFactors).text}
        </p>
      )}
      <div role="note">
        <p>{policy.title}</p>
        <p className="small soft">{policy.detail}</p>
      </div>
      {children}
    </>
  );
}
