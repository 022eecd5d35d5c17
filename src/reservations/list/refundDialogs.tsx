import { cancelReceipt, cassaKeys, refundPayment } from '../../cassa/cassaApi';
import type { CorrectionRequest } from '../../cassa/deposits/caparraVersata';
import { RettificaModal } from '../../cassa/desk/RettificaModal';
import { testoConfermaRimborso } from '../../cassa/desk/rimborsoScontrino';
import { errorStatus } from '../../core/http/errors';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { isListed } from '../reservationsApi';
import type { Reservation } from '../reservationsModel';
import { useReservationChange } from './useReservationChange';

/** The two ways in which a booking's money goes back. Each dialog stays until its call has ended. */

interface RefundDialogProps {
  reservation: Reservation;
  paymentId: number;
  onClose: () => void;
}

/** Money that has gone back is not reported as a failure because the answer was lost. */
async function outcomeOf(call: Promise<unknown>, id: number, change: Partial<Reservation>) {
  const showsChange = (row: Reservation) =>
    row.id === id &&
    Object.entries(change).every(([name, value]) => row[name as keyof Reservation] === value);
  try {
    await call;
  } catch (failure) {
    const hasWorked = errorStatus(failure) === undefined && (await isListed(showsChange).catch(() => false));
    if (!hasWorked) throw failure;
  }
  return change;
}

export function RefundDialog({ reservation, paymentId, onClose }: RefundDialogProps) {
  const refund = useReservationChange(
    reservation.id,
    () => outcomeOf(refundPayment(paymentId), reservation.id, { paymentStatus: 'REFUNDED' }),
    {
      failed: 'Impossibile inviare il rimborso. Riprova.',
      done: 'Rimborso inviato al cliente.',
      refresh: cassaKeys,
      inPlace: true,
      onDone: onClose,
    },
  );
  return (
    <ConfirmDialog
      title="Rimborsa cliente"
      confirm="Rimborsa"
      busy={refund.busy}
      error={refund.error}
      onConfirm={() => void refund.run()}
      onClose={onClose}
    >
      <p className="reservations__question">{testoConfermaRimborso(reservation, reservation.guestName)}</p>
    </ConfirmDialog>
  );
}

export function CorrectionDialog({ reservation, paymentId, onClose }: RefundDialogProps) {
  const correct = useReservationChange(
    reservation.id,
    (correction: CorrectionRequest) =>
      outcomeOf(cancelReceipt(paymentId, correction), reservation.id, {
        paymentStatus: 'REFUNDED',
        receiptStatus: 'CANCELLED',
      }),
    {
      failed: 'Impossibile emettere la rettifica. Riprova.',
      done: 'Rettifica registrata: documento emesso e rimborso eseguito.',
      refresh: cassaKeys,
      inPlace: true,
      onDone: onClose,
    },
  );
  return (
    <RettificaModal
      descrizione={`Prenotazione di ${reservation.guestName}`.trim()}
      richiedeUscitaDiCassa={reservation.paymentMethod !== 'STRIPE'}
      inCorso={correct.busy}
      errore={correct.error}
      onAnnulla={onClose}
      onConferma={(correction) => void correct.run(correction)}
    />
  );
}
