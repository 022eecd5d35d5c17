/*
 * Shows the tip and fiscal document choices of an advance payment, leaving out whichever the given
 * state doesn't contain.
 */
import { FiscalDocumentChoice } from '../../cassa/fiscal/FiscalDocumentChoice';
import { TipSelector } from '../../ordering/bill/TipSelector';
import type { PaymentChoicesState } from './usePaymentChoices';

interface PaymentChoicesProps {
  choices: PaymentChoicesState;
  disabled: boolean;
  formatAmount?: (cents: number) => string;
}

/**
 * `disabled` comes after the spread state in both controls, so it wins over a field of the same
 * name.
 */
export function PaymentChoices({ choices: { tip, document }, disabled, formatAmount }: PaymentChoicesProps) {
  return (
    <>
      {tip && (
        <TipSelector
          {...tip}
          question="Vuoi lasciare una mancia?"
          placeholder="€ importo libero (max €50)"
          formatAmount={formatAmount}
          disabled={disabled}
        />
      )}
      {document && <FiscalDocumentChoice {...document} disabled={disabled} />}
    </>
  );
}
