import { toast } from 'sonner';
import { useAction } from '../ui/useAction';
import { cancelPaymentRequest, cancelReceipt, cassaKeys, refundPayment } from './cassaApi';
import type { CorrectionRequest } from './caparraVersata';

export type PaymentActionName = 'cancel' | 'refund' | 'correct';

interface PaymentActionOptions {
  /** The list shows the new state by then. */
  onDone?: (action: PaymentActionName) => void;
  /** Takes the sentence instead of a notice. */
  onFailed?: (action: PaymentActionName, message: string, error: unknown) => void;
}

/** What the desk does with one request beside collecting it. Each card has its own, busy for itself alone. */
export function usePaymentActions(id: number, { onDone, onFailed }: PaymentActionOptions = {}) {
  const tell = (action: PaymentActionName) => ({
    refresh: cassaKeys,
    onDone: () => onDone?.(action),
    onFailed: (message: string, error: unknown) =>
      onFailed ? onFailed(action, message, error) : toast.error(message),
  });
  const cancel = useAction(() => cancelPaymentRequest(id), {
    ...tell('cancel'),
    failed: 'Impossibile annullare la richiesta. Riprova.',
  });
  const refund = useAction(() => refundPayment(id), {
    ...tell('refund'),
    failed: 'Impossibile inviare il rimborso. Riprova.',
    done: 'Rimborso inviato al cliente.',
  });
  const correct = useAction((correction: CorrectionRequest) => cancelReceipt(id, correction), {
    ...tell('correct'),
    failed: 'Impossibile emettere la rettifica. Riprova.',
    done: 'Rettifica registrata: documento emesso e rimborso eseguito.',
  });
  return { cancel, refund, correct, busy: cancel.busy || refund.busy || correct.busy };
}
