/*
 * Asks for the payment method and, for a mixed payment, the cash part. It holds no state: values
 * come from the collection and each edit goes back through its `change`.
 */
import { eurosToCents } from '../../core/text/money';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { EuroField } from '../../ui/fields/NumberField';
import {
  CASH_AMOUNT_LABEL,
  PAYMENT_SPLIT_OPTIONS,
  PAYMENT_SPLIT_QUESTION,
  paymentSplitRemainderText,
} from './markPaidModel';
import type { Collection } from './useMarkPaid';

const OPTIONS = PAYMENT_SPLIT_OPTIONS.map(({ mode, label }) => ({ value: mode, label }));

/** Asks how the guest paid. For a mixed payment, staff only enter the cash. */
export function PaymentSplitPicker({ collection }: { collection: Collection }) {
  // A `cashCents` of 0 stands for an empty field. Entering 12.50 stores 1250 and shows 12.5 again,
  // while clearing the field or typing a negative amount stores 0.
  const { splitMode, cashCents, remainderCents, splitProblem, errors, busy, change } = collection;
  // A deposit that covers the bill leaves nothing to collect, so there is no method to ask for.
  if (collection.isCoveredByDeposit) return null;
  return (
    <>
      <ChoiceGroup
        label={PAYMENT_SPLIT_QUESTION}
        options={OPTIONS}
        value={splitMode}
        onChange={(mode) => change({ splitMode: mode })}
        disabled={busy}
      />
      {splitMode === 'MIXED' && (
        <div className="bill-split">
          <EuroField
            label={CASH_AMOUNT_LABEL}
            min={0}
            value={cashCents > 0 ? cashCents / 100 : undefined}
            onChange={(euros = 0) => change({ cashCents: Math.max(0, eurosToCents(euros)) })}
            // Only a hint until staff have entered an amount.
            hint={splitProblem}
            error={cashCents > 0 ? splitProblem : errors.cash}
            disabled={busy}
          />
          <p className="bill-split__rest num">{paymentSplitRemainderText(remainderCents)}</p>
        </div>
      )}
    </>
  );
}
