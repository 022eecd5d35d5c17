import { cancelPaymentRequest, cancelReceipt, refundPayment } from '../cassaApi';
import type { CorrectionRequest } from '../deposits/caparraVersata';
import type { PaymentRequest } from '../cassaModel';
import { useBillAction } from './useBillAction';

export type PaymentActionName = 'cancel' | 'refund' | 'correct';

interface PaymentActionOptions {
  /** The list shows the new state by then. */
  onDone?: (action: PaymentActionName, change: Partial<PaymentRequest>) => void;
  /** The screen shows each action's `error` itself. */
  inPlace?: boolean;
  /** Takes the sentence instead of a notice. */
  onFailed?: (message: string, error: unknown, action: PaymentActionName) => void;
}

/** What the desk does with one request beside collecting it. */
export function usePaymentActions(
  { id, status }: PaymentRequest,
  { onDone, inPlace, onFailed }: PaymentActionOptions = {},
) {
  const tell = (action: PaymentActionName, change: Partial<PaymentRequest>) => ({
    change,
    inPlace,
    onDone: () => onDone?.(action, change),
    onFailed: onFailed && ((message: string, error: unknown) => onFailed(message, error, action)),
  });
  const cancel = useBillAction(id, () => cancelPaymentRequest(id), {
    ...tell('cancel', { status: 'CANCELLED' }),
    failed: 'Impossibile annullare la richiesta. Riprova.',
  });
  const refund = useBillAction(id, () => refundPayment(id), {
    ...tell('refund', { status: 'REFUNDED' }),
    failed: 'Impossibile inviare il rimborso. Riprova.',
    done: 'Rimborso inviato al cliente.',
  });
  const correct = useBillAction(id, (correction: CorrectionRequest) => cancelReceipt(id, correction), {
    ...tell('correct', { receiptStatus: 'CANCELLED', status: status === 'PAID' ? 'REFUNDED' : status }),
    failed: 'Impossibile emettere la rettifica. Riprova.',
    done: 'Rettifica registrata: documento emesso e rimborso eseguito.',
  });
  return { cancel, refund, correct, busy: cancel.busy || refund.busy || correct.busy };
}
