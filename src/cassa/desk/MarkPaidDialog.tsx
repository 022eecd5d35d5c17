/*
 * Lets staff record that a bill has been collected. The answers, the readiness to send and the
 * sending itself come from the single object that `useMarkPaid` returns. The dialog passes that
 * object on to `CollectionQuestions`, so the questions and the confirm button work on the same
 * state.
 */
import { Dialog } from '../../ui/dialogs/Dialog';
import { billOwner, type PaymentRequest } from '../cassaModel';
import { CollectionQuestions } from './CollectionQuestions';
import { BillTotal, CardNote, DepositNote, LeftOutNote } from './PaymentRequestFacts';
import { useMarkPaid } from './useMarkPaid';
import { REQUEST_GONE } from './useOpenRequest';

interface MarkPaidDialogProps {
  request: PaymentRequest;
  /** True if a colleague has already settled the request. */
  isGone: boolean;
  onClose: () => void;
}

export function MarkPaidDialog({ request, isGone, onClose }: MarkPaidDialogProps) {
  const collection = useMarkPaid(request, { onDone: onClose, inPlace: true });
  const { busy, ready, confirm } = collection;
  // While this dialog's own sending is busy, a status that leaves PENDING doesn't count as
  // settled, so staff don't see their own success reported as REQUEST_GONE. With status PAID and
  // nothing busy, that message replaces any other error, the questions disappear and confirming is
  // blocked.
  const isSettled = !busy && (isGone || request.status !== 'PENDING');

  return (
    <Dialog
      title={
        <>
          Incasso {billOwner(request)}
          <span className="visually-hidden"> · </span>
          <BillTotal request={request} />
        </>
      }
      busy={busy}
      error={isSettled ? REQUEST_GONE : collection.error}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            {isSettled ? 'Chiudi' : 'Annulla'}
          </button>
          <button
            type="button"
            className="button button--main"
            disabled={!ready || isSettled}
            onClick={confirm}
          >
            ✓ Segna pagato
          </button>
        </>
      }
    >
      <CardNote request={request} />
      <LeftOutNote request={request} />
      <DepositNote request={request} />
      {!isSettled && <CollectionQuestions collection={collection} />}
    </Dialog>
  );
}
