/*
 * Renders the controlled fields for a venue's deposit, followed by a worked example and the
 * resulting rule in words. It keeps no state: the amount in cents and the checkbox come in as
 * props, and edits leave through the two callbacks. The example and the rule are derived from
 * those same props on each render, so they follow unsaved edits as soon as the parent passes them
 * back.
 */
import type { ReactNode } from 'react';
import { CheckField } from '../../ui/fields/Field';
import { CentsField } from '../CentsField';
import { caparraPolicyText, caparraPreview, type ExampleFactor } from './caparraPreview';

interface CaparraFieldsProps {
  amountLabel: string;
  caparraCents: number;
  onAmountChange: (cents: number) => void;
  onsiteLabel: string;
  onsiteChecked: boolean;
  onOnsiteChange: (checked: boolean) => void;
  /**
   * Multiplied with the deposit in the example. With an empty list, the example has the same
   * amount on both sides of the equals sign.
   */
  exampleFactors: readonly ExampleFactor[];
  /** Where the rest is paid, such as "al tavolo". */
  onsitePlace: string;
  disabled?: boolean;
  /** Leaves out the reasons for the rules, for the phone. */
  brief?: boolean;
  children?: ReactNode;
}

/** Lets a venue set its deposit for bookings, with an example and an explanation. */
export function CaparraFields(props: CaparraFieldsProps) {
  const { caparraCents, onsiteChecked, exampleFactors, onsitePlace, disabled, brief, children } = props;
  // Computed at 0 cents too, because the note below also states the rule for a venue without a
  // deposit. Only the example needs an amount above zero.
  const policy = caparraPolicyText(caparraCents, onsiteChecked, onsitePlace);
  return (
    <>
      <CentsField
        label={props.amountLabel}
        hint={
          <>
            <strong>0 = nessuna caparra.</strong> Con un importo maggiore di zero versarla{' '}
            {brief
              ? 'è la condizione per prenotare.'
              : "diventa la condizione per prenotare: non è un'offerta."}
          </>
        }
        cents={caparraCents}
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
        {!brief && <p className="small soft">{policy.detail}</p>}
      </div>
      {children}
    </>
  );
}
