import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { ReservationConfigPanel } from '../settings/ReservationConfigPanel';
import { ReservationsList } from './ReservationsList';

export default function ReservationsPage() {
  useMarkBadgeSeen('reservations');
  return (
    <ReservationConfigPanel mode="manage">
      <ReservationsList />
    </ReservationConfigPanel>
  );
}
