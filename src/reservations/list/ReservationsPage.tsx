import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { DialogHost } from '../../ui/dialogs/DialogHost';
import { ReservationConfigPanel } from '../settings/ReservationConfigPanel';
import { ReservationsList } from './ReservationsList';

export default function ReservationsPage() {
  useMarkBadgeSeen('reservations');
  return (
    <ReservationConfigPanel mode="manage">
      <DialogHost>
        <ReservationsList />
      </DialogHost>
    </ReservationConfigPanel>
  );
}
