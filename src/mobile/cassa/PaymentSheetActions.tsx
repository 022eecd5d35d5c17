/*
 * Picks the footer buttons of the payment sheet from the current step and the state of the bill.
 * The checks run in order: an open question comes first, then a pending bill, then whatever can
 * still be undone on the others. A press either moves to another step or runs an action from
 * usePaymentSheet, and the component keeps no state of its own.
 */
import {
  canCancelReceipt,
  canRefund,
  dueCentsOf,
  formatCents,
  refundNote,
  type PaymentRequest,
} from '../../cassa/cassaModel';
import { SCONTRINO_RESTA_EMESSO } from '../../cassa/desk/rimborsoScontrino';
import { MobileButton } from '../MobileButton';
import type { PaymentSheet } from './usePaymentSheet';

interface PaymentSheetActionsProps {
  request: PaymentRequest;
  sheet: PaymentSheet;
}

/**
 * The sheet's buttons. When they ask something, the lowest one leads back, because the thumb is still there. Use a new
 * `key` for each step: "Incassa" first asks and then collects, and a double press must not do both.
 */
export function PaymentSheetActions({ request, sheet }: PaymentSheetActionsProps) {
  // `collect` and `collection` are easy to mix up: `collect` resets the choices and opens the
  // collecting step, while `collection.confirm` is what registers the payment.
  const { step, go, busy, collection, collect, actions } = sheet;
  const due = formatCents(dueCentsOf(request));
  const note = refundNote(request);

  // Confirming stays blocked until the choices are ready and have no problem, so an incomplete
  // fiscal choice cannot be sent.
  if (step === 'collect')
    return (
      <>
        <MobileButton
          size="hot"
          block
          trailing={due}
          disabled={busy || !collection.ready || collection.problem !== null}
          onClick={collection.confirm}
        >
          Incassa
        </MobileButton>
        <MobileButton variant="ghost" block disabled={busy} onClick={() => go('bill')}>
          Indietro
        </MobileButton>
      </>
    );

  // There is no step change after success, because the hook closes the sheet. After a failure the
  // step stays, so the question can be answered again.
  if (step === 'cancel')
    return (
      <>
        <p>Annullare questa richiesta di pagamento?</p>
        <MobileButton variant="danger" block disabled={busy} onClick={() => void actions.cancel.run()}>
          Sì, annulla la richiesta
        </MobileButton>
        <MobileButton variant="secondary" block disabled={busy} onClick={() => go('bill')}>
          Indietro
        </MobileButton>
      </>
    );

  // canRefund is asked again here and not only where the step is opened. If the bill stops being
  // refundable meanwhile, the question is skipped and the code falls through to the buttons below.
  if (step === 'refund' && canRefund(request))
    return (
      <>
        <p>Il cliente riceverà il rimborso su Stripe. L’operazione non si può annullare.</p>
        {note && <p>{note}</p>}
        {canCancelReceipt(request) && <p>{SCONTRINO_RESTA_EMESSO}</p>}
        <MobileButton variant="danger" block disabled={busy} onClick={() => void actions.refund.run()}>
          Sì, rimborsa
        </MobileButton>
        <MobileButton variant="secondary" block disabled={busy} onClick={() => go('bill')}>
          Annulla
        </MobileButton>
      </>
    );

  // This must come after the step checks. A bill is still pending while it is being collected or
  // cancelled, so placed first it would hide both questions and their confirm buttons.
  if (request.status === 'PENDING')
    return (
      <>
        <MobileButton size="hot" block trailing={due} onClick={collect}>
          Incassa
        </MobileButton>
        <MobileButton variant="ghost" block onClick={() => go('cancel')}>
          Annulla richiesta
        </MobileButton>
      </>
    );

  // Reached by bills that are not pending, also during 'correct', whose own buttons are in the
  // modal. The two conditions are independent, so there may be two buttons, one or none.
  return (
    <>
      {canCancelReceipt(request) && (
        <MobileButton variant="ghost" block disabled={busy} onClick={() => go('correct')}>
          🧾 Rimborsa e annulla
        </MobileButton>
      )}
      {canRefund(request) && (
        <MobileButton variant="danger" block disabled={busy} onClick={() => go('refund')}>
          ↩️ Rimborsa
        </MobileButton>
      )}
    </>
  );
}
