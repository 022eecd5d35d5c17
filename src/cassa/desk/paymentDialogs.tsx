/*
 * Connects the card's buttons to their confirmation dialogs. `usePaymentDialogs` returns functions
 * that open a dialog through the dialog host, and each dialog takes the one action it needs from
 * `usePaymentActions`. The host's `close` serves both for backing out and as `onDone`. Busy state
 * and errors flow from the action into the dialog.
 */
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { useOpenDialog } from '../../ui/dialogs/DialogHost';
import { billName, paymentToCorrect, refundNote, type PaymentRequest } from '../cassaModel';
import { RettificaModal } from './RettificaModal';
import { SCONTRINO_RESTA_EMESSO, scontrinoEmesso } from './rimborsoScontrino';
import { usePaymentActions } from './usePaymentActions';

interface RequestDialogProps {
  request: PaymentRequest;
  onClose: () => void;
}

/** Opens the dialogs in which the desk's cards ask for confirmation. */
export function usePaymentDialogs(request: PaymentRequest) {
  // Each dialog keeps the request as it was when its button was clicked, because the render
  // function closes over it.
  const openDialog = useOpenDialog();
  return {
    cancel: () => openDialog((close) => <CancelRequestDialog request={request} onClose={close} />),
    refund: () => openDialog((close) => <RefundDialog request={request} onClose={close} />),
    correct: () => openDialog((close) => <CorrectionDialog request={request} onClose={close} />),
  };
}

function CancelRequestDialog({ request, onClose }: RequestDialogProps) {
  const { cancel } = usePaymentActions(request, { onDone: onClose, inPlace: true });
  return (
    <ConfirmDialog
      title="Annullare questa richiesta di pagamento?"
      confirm="Sì, annulla la richiesta"
      back="Indietro"
      busy={cancel.busy}
      error={cancel.error}
      onConfirm={() => void cancel.run()}
      onClose={onClose}
    >
      <b>{billName(request)}</b>
    </ConfirmDialog>
  );
}

/**
 * Refunding alone leaves an issued receipt in place, so the dialog says so under the same
 * condition that offers the correction on the card.
 */
function RefundDialog({ request, onClose }: RequestDialogProps) {
  const { refund } = usePaymentActions(request, { onDone: onClose, inPlace: true });
  const note = refundNote(request);
  return (
    <ConfirmDialog
      title="Rimborsare il cliente per questo pagamento?"
      confirm="Rimborsa"
      busy={refund.busy}
      error={refund.error}
      onConfirm={() => void refund.run()}
      onClose={onClose}
    >
      <p>
        <b>{billName(request)}</b>
      </p>
      {note && <p>{note}</p>}
      <p>L'operazione non è reversibile.</p>
      {scontrinoEmesso(request) && <p>{SCONTRINO_RESTA_EMESSO}</p>}
    </ConfirmDialog>
  );
}

function CorrectionDialog({ request, onClose }: RequestDialogProps) {
  // Any payment method other than STRIPE, a missing one included, makes staff confirm that they
  // returned the money from the till.
  const { correct } = usePaymentActions(request, { onDone: onClose, inPlace: true });
  return (
    <RettificaModal
      descrizione={billName(request)}
      pagamento={paymentToCorrect(request)}
      richiedeUscitaDiCassa={request.paymentMethod !== 'STRIPE'}
      inCorso={correct.busy}
      errore={correct.error}
      onAnnulla={onClose}
      onConferma={(correction) => void correct.run(correction)}
    />
  );
}
