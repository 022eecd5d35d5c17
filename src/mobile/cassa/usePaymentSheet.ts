import { useState } from 'react';
import type { PaymentRequest } from '../../cassa/cassaModel';
import { useMarkPaid } from '../../cassa/desk/useMarkPaid';
import { usePaymentActions, type PaymentActionName } from '../../cassa/desk/usePaymentActions';
import { hapticFeedback } from '../../core/native/haptics';
import { useDoubleTapGuard } from '../../ui/useDoubleTapGuard';
import { mobileErrorMessage } from '../mobileErrors';

/** What the sheet shows: the bill, how it is collected, or what is asked before something is undone. */
type SheetStep = 'bill' | 'collect' | 'cancel' | 'refund' | 'correct';

const FAILED: Record<PaymentActionName, string> = {
  cancel: 'Non è stato possibile annullare la richiesta.',
  refund: 'Non è stato possibile inviare il rimborso.',
  correct: 'Non è stato possibile emettere la rettifica.',
};

/** One bill on the phone, from the first look to what was done with it. */
export function usePaymentSheet(listed: PaymentRequest, onClose: () => void) {
  // A refunded payment leaves the server's list of the paid, while its receipt may still have to be voided.
  const [done, setDone] = useState<Partial<PaymentRequest>>();
  const request = { ...listed, ...done };
  const [step, setStep] = useState<SheetStep>('bill');
  const [problem, setProblem] = useState('');
  const seen = useDoubleTapGuard(step);

  function go(next: SheetStep): void {
    setProblem('');
    setStep(next);
  }
  function fail(error: unknown, fallback: string): void {
    hapticFeedback('error');
    setProblem(mobileErrorMessage(error, fallback));
  }

  const collection = useMarkPaid(request, {
    onDone() {
      hapticFeedback('success');
      onClose();
    },
    onFailed: (_message, error) => fail(error, "Non è stato possibile registrare l'incasso."),
  });
  const actions = usePaymentActions(request, {
    onDone(action, change) {
      setDone({ ...done, ...change });
      hapticFeedback(action === 'refund' ? 'success' : 'tap');
      if (action === 'cancel') onClose();
      else go('bill');
    },
    onFailed: (_message, error, action) => fail(error, FAILED[action]),
  });
  const busy = collection.busy || actions.busy;

  return {
    request,
    /** It was changed from this sheet. */
    isChangedHere: done !== undefined,
    step,
    go,
    problem,
    busy,
    /** What is pressed now was meant for this step. */
    canDecide: seen && !busy,
    collection: {
      ...collection,
      change(choices: Parameters<typeof collection.change>[0]) {
        setProblem('');
        collection.change(choices);
      },
    },
    collect() {
      collection.reset();
      go('collect');
    },
    actions,
    close: () => !busy && onClose(),
  };
}

export type PaymentSheet = ReturnType<typeof usePaymentSheet>;
