/*
 * Asks for a check-out in a dialog that shows the departure balance. The dialog closes through
 * `onDone` after the action, or when the user dismisses it.
 */
import { FormDialog } from '../../ui/forms/FormDialog';
import { DepartureBalance, useIsBalanceComing } from '../charges/DepartureBalance';
import type { HotelStay } from './staysModel';
import { useStayAction } from './useStayAction';

/** Shows what the guest still has to pay, because a check-out closes the bill. */
export function CheckOutDialog({ stay, onClose }: { stay: HotelStay; onClose: () => void }) {
  // `run` needs the stay, but the dialog calls `save` without one, hence the wrapper around it
  // below.
  const checkOut = useStayAction('checkOut', {
    done: `Check-out effettuato per ${stay.guestName}.`,
    failed: 'Errore durante il check-out.',
    inPlace: true,
    onDone: onClose,
  });
  // Keeps the form incomplete until the balance has arrived, so staff don't check a guest out
  // before seeing it.
  const isBalanceComing = useIsBalanceComing(stay);
  return (
    <FormDialog
      title={`Camera ${stay.roomNumber}, ${stay.guestName}`}
      form={{ ...checkOut, save: () => checkOut.run(stay) }}
      saveLabel="Check-out"
      busyLabel="Check-out..."
      isIncomplete={isBalanceComing}
      onClose={onClose}
    >
      <DepartureBalance stay={stay} />
    </FormDialog>
  );
}
