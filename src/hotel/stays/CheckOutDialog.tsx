import { Dialog } from '../../ui/dialogs/Dialog';
import { SaveOrCancel } from '../../ui/forms/SaveOrCancel';
import { DepartureBalance, useIsBalanceComing } from '../charges/DepartureBalance';
import type { HotelStay } from './staysModel';
import { useStayAction } from './useStayAction';

/** A check-out closes the bill, so it first says what the guest still has to pay. */
export function CheckOutDialog({ stay, onClose }: { stay: HotelStay; onClose: () => void }) {
  const { run, busy, error } = useStayAction('checkOut', {
    done: `Check-out effettuato per ${stay.guestName}.`,
    failed: 'Errore durante il check-out.',
    inPlace: true,
    onDone: onClose,
  });
  const isBalanceComing = useIsBalanceComing(stay);
  return (
    <Dialog
      title={`Camera ${stay.roomNumber}, ${stay.guestName}`}
      busy={busy}
      error={error}
      onClose={onClose}
      onSubmit={() => void run(stay)}
      actions={
        <SaveOrCancel
          label={busy ? 'Check-out...' : 'Check-out'}
          disabled={isBalanceComing}
          onCancel={onClose}
        />
      }
    >
      <DepartureBalance stay={stay} />
    </Dialog>
  );
}
