/*
 * Asks for confirmation and then refunds a booking's payment, either alone or together with
 * cancelling its receipt. Both dialogs pass their call to useReservationChange along with the
 * fields it changes. Those fields update the cached list after a success, and they are also what
 * tells whether a call without an answer went through.
 */
import { cancelReceipt, cassaKeys, refundPayment } from '../../cassa/cassaApi';
import type { CorrectionRequest } from '../../cassa/deposits/caparraVersata';
import { RettificaModal } from '../../cassa/desk/RettificaModal';
import {
  CAPARRA_DA_RESTITUIRE,
  SCONTRINO_RESTA_EMESSO,
  scontrinoEmesso,
  testoConfermaRimborso,
  testoRettificaFatta,
  testoRimborsoFatto,
} from '../../cassa/desk/rimborsoScontrino';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import type { Reservation } from '../records/reservationRecords';
import { useReservationChange } from './useReservationChange';

/** The two ways to refund a booking. Each dialog stays open until its call has ended. */

interface RefundDialogProps {
  reservation: Reservation;
  paymentId: number;
  onClose: () => void;
}

const REFUNDED = { paymentStatus: 'REFUNDED' } as const;
const NOT_KNOWN = unknownWhether('il rimborso è partito', 'la prenotazione');
/**
 * Both fields must match before an unanswered correction counts as made. A row that is REFUNDED
 * but whose receipt isn't CANCELLED doesn't confirm it.
 */
const CORRECTED = { ...REFUNDED, receiptStatus: 'CANCELLED' } as const;

export function RefundDialog({ reservation, paymentId, onClose }: RefundDialogProps) {
  const refund = useReservationChange(reservation.id, () => refundPayment(paymentId), {
    changeOf: () => REFUNDED,
    failed: 'Impossibile inviare il rimborso. Riprova.',
    ifUnconfirmed: NOT_KNOWN,
    done: testoRimborsoFatto(reservation),
    refresh: cassaKeys,
    inPlace: true,
    onDone: onClose,
  });
  // The extra paragraph appears only if a receipt was issued. A deposit above 0 cents selects the
  // text about the deposit, and a missing amount counts as 0.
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
      {scontrinoEmesso(reservation) && (
        <p>{(reservation.caparraCents ?? 0) > 0 ? CAPARRA_DA_RESTITUIRE : SCONTRINO_RESTA_EMESSO}</p>
      )}
    </ConfirmDialog>
  );
}

export function CorrectionDialog({ reservation, paymentId, onClose }: RefundDialogProps) {
  // Unlike the refund, this call takes an argument: the correction that RettificaModal hands to
  // onConferma goes through run to cancelReceipt.
  const correct = useReservationChange(
    reservation.id,
    (correction: CorrectionRequest) => cancelReceipt(paymentId, correction),
    {
      changeOf: () => CORRECTED,
      failed: 'Impossibile emettere la rettifica. Riprova.',
      ifUnconfirmed: NOT_KNOWN,
      done: testoRettificaFatta({ status: reservation.paymentStatus }),
      refresh: cassaKeys,
      inPlace: true,
      onDone: onClose,
    },
  );
  // The payment status must come after the spread, because the reservation's own status is that of
  // the booking, such as CONFIRMED. A payment method that is missing also counts as not STRIPE
  // here.
  return (
    <RettificaModal
      descrizione={`Prenotazione di ${reservation.guestName}`.trim()}
      pagamento={{
        ...reservation,
        status: reservation.paymentStatus,
        caparraCents: reservation.caparraCents ?? 0,
      }}
      richiedeUscitaDiCassa={reservation.paymentMethod !== 'STRIPE'}
      inCorso={correct.busy}
      errore={correct.error}
      onAnnulla={onClose}
      onConferma={(correction) => void correct.run(correction)}
    />
  );
}
