import { CaparraFields } from '../../cassa/deposits/CaparraFields';
import { CheckField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { toDiscountPercent, type ReservationConfig } from './reservationConfig';

/** Settings for advance payments for tables, used by the editors of the booking page and the cash desk's set-up. */

interface PrepayProps {
  config: ReservationConfig;
  onChange: (fields: Partial<ReservationConfig>) => void;
}

export function PrepaySwitch({ config, onChange, disabled }: PrepayProps & { disabled: boolean }) {
  return (
    <>
      <CheckField
        label="Abilita il pagamento anticipato della prenotazione"
        checked={config.prepayEnabled === true}
        onChange={(prepayEnabled) => onChange({ prepayEnabled })}
        disabled={disabled}
      />
      {config.prepayEnabled === true && <DiscountField config={config} onChange={onChange} />}
    </>
  );
}

export const DiscountField = ({ config, onChange }: PrepayProps) => (
  <NumberField
    label="Sconto per chi paga subito (%)"
    decimals={3} // Accepts "7,6", and turns it into 8.
    value={config.prepayDiscountPercent ?? 0}
    onChange={(typed) => onChange({ prepayDiscountPercent: toDiscountPercent(typed) })}
  />
);

interface TableDepositProps extends PrepayProps {
  editable: boolean;
  brief?: boolean;
}

/** While it can't be edited, it shows what applies to guests: no deposit, and payment at the table. */
export function TableDepositFields({ config, onChange, editable, brief }: TableDepositProps) {
  return (
    <div className="stack small">
      <CaparraFields
        amountLabel="Caparra per coperto (€)"
        caparraCents={editable ? (config.prepayDepositPerGuestCents ?? 0) : 0}
        onAmountChange={(prepayDepositPerGuestCents) => onChange({ prepayDepositPerGuestCents })}
        onsiteLabel="Il cliente può saldare il resto al tavolo"
        onsiteChecked={!editable || config.allowOnsitePayment !== false}
        onOnsiteChange={(allowOnsitePayment) => onChange({ allowOnsitePayment })}
        exampleFactors={[{ count: 4, singular: 'coperto', plural: 'coperti' }]}
        onsitePlace="al tavolo"
        disabled={!editable}
        brief={brief}
      />
    </div>
  );
}
