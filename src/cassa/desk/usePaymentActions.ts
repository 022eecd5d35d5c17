import { cancelPaymentRequest, cancelReceipt, refundPayment } from '../cassaApi';
import type { CorrectionRequest } from '../deposits/caparraVersata';
import { useBillAction } from './useBillAction';

export type PaymentActionName = 'cancel' | 'refund' | 'correct';

interface PaymentActionOptions {
  /** The list shows the new state by then. */
  onDone?: (action: PaymentActionName) => void;
  /** The screen shows each action's `error` itself. */
  inPlace?: boolean;
  /** Takes the sentence instead of a notice. */
  onFailed?: (message: string, error: unknown, action: PaymentActionName) => void;
}

/** What the desk does with one request beside collecting it. */
export function usePaymentActions(id: number, { onDone, inPlace, onFailed }: PaymentActionOptions = {}) {
  const tell = (action: PaymentActionName) => ({
    inPlace,
    onDone: () => onDone?.(action),
    onFailed: onFailed && ((message: string, error: unknown) => onFailed(message, error, action)),
  });
  const cancel = useBillAction(() => cancelPaymentRequest(id), {
    ...tell('cancel'),
    failed: 'Impossibile annullare la richiesta. Riprova.',
  });
  const refund = useBillAction(() => refundPayment(id), {
    ...tell('refund'),
    failed: 'Impossibile inviare il rimborso. Riprova.',
    done: 'Rimborso inviato al cliente.',
  });
  const correct = useBillAction((correction: CorrectionRequest) => cancelReceipt(id, correction), {
    ...tell('correct'),
    failed: 'Impossibile emettere la rettifica. Riprova.',
    done: 'Rettifica registrata: documento emesso e rimborso eseguito.',
  });
  return { cancel, refund, correct, busy: cancel.busy || refund.busy || correct.busy };
}
