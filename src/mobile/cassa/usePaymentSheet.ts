import { useState } from 'react';
import type { PaymentRequest } from '../../cassa/cassaModel';
import { useMarkPaid } from '../../cassa/desk/useMarkPaid';
import { usePaymentActions, type PaymentActionName } from '../../cassa/desk/usePaymentActions';
import { hapticFeedback } from '../../core/native/haptics';
import { combineActions } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';

/** The content of the sheet: the bill, the options for collecting it, or a question before something is undone. */
type SheetStep = 'bill' | 'collect' | 'cancel' | 'refund' | 'correct';

const FAILED: Record<PaymentActionName, string> = {
  cancel: 'Non è stato possibile annullare la richiesta.',
  refund: 'Non è stato possibile inviare il rimborso.',
  correct: 'Non è stato possibile emettere la rettifica.',
};

/** The state and the actions of one bill on the phone. */
export function usePaymentSheet(listed: PaymentRequest, onClose: () => void) {
  // A refunded payment disappears from the server's list of paid bills, but its receipt may still have to be voided.
  const [done, setDone] = useState<Partial<PaymentRequest>>();
  const request = { ...listed, ...done };
  const [step, setStep] = useState<SheetStep>('bill');

  const collection = useMarkPaid(request, {
    ...hapticOutcome("Non è stato possibile registrare l'incasso."),
    // A notice confirms the payment, with the amount.
    onDone() {
      hapticFeedback('success');
      onClose();
    },
  });
  const actions = usePaymentActions(request, {
    onDone(action, change) {
      setDone({ ...done, ...change });
      hapticFeedback(action === 'refund' ? 'success' : 'tap');
      if (action === 'cancel') onClose();
      else setStep('bill');
    },
    telling: (action) => hapticOutcome(FAILED[action]),
  });
  const { busy, error: problem, clearError } = combineActions(collection, actions);

  function go(next: SheetStep): void {
    clearError();
    setStep(next);
  }

  return {
    request,
    /** True if the bill was changed from this sheet. */
    isChangedHere: done !== undefined,
    step,
    go,
    problem,
    busy,
    collection: {
      ...collection,
      change(choices: Parameters<typeof collection.change>[0]) {
        clearError();
        collection.change(choices);
      },
    },
    collect() {
      collection.reset();
      go('collect');
    },
    actions,
  };
}

export type PaymentSheet = ReturnType<typeof usePaymentSheet>;
