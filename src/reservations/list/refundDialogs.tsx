import { cancelReceipt, cassaKeys, refundPayment } from '../../cassa/cassaApi';
import type { CorrectionRequest } from '../../cassa/deposits/caparraVersata';
import { RettificaModal } from '../../cassa/desk/RettificaModal';
import { testoConfermaRimborso } from '../../cassa/desk/rimborsoScontrino';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { notKnown } from '../../ui/lostAnswers';
import { reservationsQuery } from '../reservationsApi';
import type { Reservation } from '../reservationsModel';
import { useReservationChange } from './useReservationChange';

/** The two ways in which a booking's money goes back. Each dialog stays until its call has ended. */

interface RefundDialogProps {
  reservation: Reservation;
  paymentId: number;
  onClose: () => void;
}

const REFUNDED = { paymentStatus: 'REFUNDED' } as const;
const CORRECTED = { ...REFUNDED, receiptStatus: 'CANCELLED' } as const;

/** Money that has gone back is not reported as a failure because the answer was lost. */
const askTheList = ({ id }: Reservation, change: Partial<Reservation>) => ({
  say: notKnown('il rimborso è partito', 'la prenotazione'),
  find: {
    list: reservationsQuery,
    isIt: (row: Reservation) =>
      row.id === id &&
      Object.entries(change).every(([name, value]) => row[name as keyof Reservation] === value),
  },
});

export function RefundDialog({ reservation, paymentId, onClose }: RefundDialogProps) {
  const refund = useReservationChange(reservation.id, () => refundPayment(paymentId).then(() => REFUNDED), {
    failed: 'Impossibile inviare il rimborso. Riprova.',
    ifLost: askTheList(reservation, REFUNDED),
    done: 'Rimborso inviato al cliente.',
    refresh: cassaKeys,
    inPlace: true,
    onDone: onClose,
  });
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
    (correction: CorrectionRequest) => cancelReceipt(paymentId, correction).then(() => CORRECTED),
    {
      failed: 'Impossibile emettere la rettifica. Riprova.',
      ifLost: askTheList(reservation, CORRECTED),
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
