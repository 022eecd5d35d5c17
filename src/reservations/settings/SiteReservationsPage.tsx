import { ReservationConfigPanel } from './ReservationConfigPanel';

export default function SiteReservationsPage() {
  return <ReservationConfigPanel mode="site" />;
}
