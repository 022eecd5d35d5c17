/*
 * Frames the booking list with a header that sums up the current time slots and opens two dialogs,
 * one for the booking times and one for a new booking. The settings are read only for the header
 * text and for the note above the list. The list reads its own data, so it doesn't wait for them.
 */
import { useQuery } from '@tanstack/react-query';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { useOpenDialog } from '../../ui/dialogs/DialogHost';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { BookingTimesDialog } from '../settings/BookingTimesDialog';
import { HiddenPageNote } from '../settings/HiddenPageNote';
import { occupancyMinutes, type ReservationConfig } from '../settings/reservationConfig';
import { reservationConfigQuery } from '../settings/reservationConfigApi';
import { NuovaPrenotazioneModal } from './NuovaPrenotazioneModal';
import { ReservationsList } from './ReservationsList';

/** The list of table bookings. The time slots are set about once a year, so they are behind a button. */
export default function ReservationsPage() {
  useMarkBadgeSeen('reservations');
  // Takes a function that renders the dialog and receives the way to close it, so the page keeps
  // no open or closed state of its own.
  const openDialog = useOpenDialog();
  // Undefined until the settings have been read. Until then, the header shows just its label and
  // the note is left out.
  const { data: config } = useQuery(reservationConfigQuery);
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Servizio in sala"
        title="Prenotazioni tavoli"
        subtitle={<CurrentTimes config={config} />}
        marginBottom={20}
        actions={
          <>
            <button
              type="button"
              className="button button--quiet"
              onClick={() => openDialog((close) => <BookingTimesDialog onClose={close} />)}
            >
              Disponibilità e turni
            </button>
            <button
              type="button"
              className="button button--main"
              onClick={() => openDialog((close) => <NuovaPrenotazioneModal onClose={close} />)}
            >
              + Nuova prenotazione
            </button>
          </>
        }
      />
      {config?.bookingCtaExternal && <HiddenPageNote isOnList />}
      <ReservationsList />
    </AdminPageShell>
  );
}

/** Keeps its place while the settings are loading, to avoid a layout shift. */
const CurrentTimes = ({ config }: { config: ReservationConfig | undefined }) => (
  <>
    <b>Turni attuali:</b>{' '}
    {config &&
      `slot ogni ${config.slotDurationMinutes} min · tavolo occupato ${occupancyMinutes(config)} min`}
  </>
);
