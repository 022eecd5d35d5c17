/*
 * Builds the cancel, refund and correct actions of one payment request on top of `useBillAction`.
 * Each states the `change` it makes, which serves to update the lists, to check the request after
 * a lost answer, and to inform the caller's `onDone`.
 */
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { type ActionOptions, combineActions } from '../../ui/writing/useAction';
import { cancelPaymentRequest, cancelReceipt, refundPayment } from '../cassaApi';
import type { CorrectionRequest } from '../deposits/caparraVersata';
import { billOwner, mayHoldDeposit, type PaymentRequest } from '../cassaModel';
import { testoRettificaFatta } from './rimborsoScontrino';
import { useBillAction } from './useBillAction';

export type PaymentActionName = 'cancel' | 'refund' | 'correct';

interface PaymentActionOptions {
  /** Called once the list shows the new status. */
  onDone?: (action: PaymentActionName, change: Partial<PaymentRequest>) => void;
  /** True if the screen shows each action's `error` itself. */
  inPlace?: boolean;
  /** The phone's own error messages, with haptic feedback. */
  telling?: (action: PaymentActionName) => Pick<ActionOptions<[], void>, 'failed' | 'describe' | 'onFailed'>;
}

/** Provides all actions on a payment request except collecting it. */
export function usePaymentActions(
  request: PaymentRequest,
  { onDone, inPlace, telling }: PaymentActionOptions = {},
) {
  const { id, status } = request;
  // Collects the options that the three actions share. `telling` is spread after `failed`, so its
  // wording replaces the default one.
  const tell = (action: PaymentActionName, change: Partial<PaymentRequest>, failed: string) => ({
    change,
    failed,
    inPlace,
    ...telling?.(action),
    onDone: () => onDone?.(action, change),
  });
  const cancel = useBillAction(request, () => cancelPaymentRequest(id), {
    ...tell('cancel', { status: 'CANCELLED' }, 'Impossibile annullare la richiesta. Riprova.'),
    done: `${billOwner(request)}: richiesta annullata`,
  });
  // A refund that can't be confirmed counts as unknown and not as failed, hence the
  // `ifUnconfirmed` text. Cancelling needs none for a request that is read again and found
  // unchanged: that is a plain failure.
  const refund = useBillAction(request, () => refundPayment(id), {
    ...tell('refund', { status: 'REFUNDED' }, 'Impossibile inviare il rimborso. Riprova.'),
    ifUnconfirmed: unknownWhether('il rimborso è partito', 'lo stato del pagamento'),
    done: mayHoldDeposit(request)
      ? "Rimborso registrato: l'eventuale caparra resta al locale."
      : 'Rimborso inviato al cliente.',
  });
  // Voiding the receipt of a `PAID` request also refunds it. Another status stays: a `REFUNDED`
  // payment only loses its receipt. `testoRettificaFatta` gets the request as it was before the
  // call, so its text tells these two cases apart.
  const correct = useBillAction(request, (correction: CorrectionRequest) => cancelReceipt(id, correction), {
    ...tell(
      'correct',
      { receiptStatus: 'CANCELLED', status: status === 'PAID' ? 'REFUNDED' : status },
      'Impossibile emettere la rettifica. Riprova.',
    ),
    ifUnconfirmed: unknownWhether('la rettifica è stata emessa', 'lo stato del pagamento'),
    done: testoRettificaFatta(request),
  });
  return { cancel, refund, correct, ...combineActions(cancel, refund, correct) };
}
