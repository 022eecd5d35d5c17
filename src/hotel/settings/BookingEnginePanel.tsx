/*
 * Tells the hotel's staff whether guests can book rooms online and, if not, what is missing. The
 * venue's record is reduced to a state, which gives the subtitle and the count, and to a case,
 * which picks the explanation. Nothing here can be changed by the user.
 */
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { bookingEngineCase, hotelBookingEngineLabel, hotelBookingEngineState } from './hotelSettingsModel';

/**
 * The keys are the cases returned by `bookingEngineCase`; a new case needs an entry here, because
 * the result is destructured without a fallback. Each text is shown after its title and a dash.
 */
const EXPLANATIONS = {
  sconosciuto: {
    tone: 'muted',
    title: 'Stato non disponibile',
    text: 'non è stato possibile leggere i dati hotel del locale. Ricarica la pagina: finché non lo sappiamo, non possiamo dire se la prenotazione pubblica è attiva.',
  },
  attivo: {
    tone: 'success',
    title: 'Attivo',
    text: 'Il widget di prenotazione camere è sul mini-sito del locale e gli ospiti possono prenotare da lì.',
  },
  modulo: {
    tone: 'warning',
    title: 'Modulo hotel spento',
    text: 'il modulo hotel non è attivo su questo locale.',
  },
  categoria: {
    tone: 'warning',
    title: 'Attività «Hotel» non dichiarata',
    text: 'il locale non ha «Hotel» fra le attività del Profilo: senza quella dichiarazione la prenotazione camere resta chiusa al pubblico.',
  },
};

/** Explains the status of the booking engine. There is no switch, because it depends on the venue's record. */
export function BookingEnginePanel() {
  const venue = useRestaurantMe();
  // After a failed read the data is ignored, even if an earlier result is still there, so the
  // panel says that the status is unknown instead of showing an old one.
  const state = hotelBookingEngineState(venue.isError ? undefined : venue.data);
  const isActive = state.stato === 'attivo';
  const { tone, title, text } = EXPLANATIONS[bookingEngineCase(state)];

  return (
    <AdminCollapsiblePanel
      title="Booking engine pubblico"
      subtitle={hotelBookingEngineLabel(state)}
      count={Number(isActive)}
      countAriaLabel={isActive ? 'Attivo' : 'Non attivo'}
    >
      {venue.isPending ? (
        <p className="soft">Caricamento…</p>
      ) : (
        <div className={`notice notice--${tone}`}>
          <p>
            <strong>{title}</strong> — {text}
          </p>
        </div>
      )}
    </AdminCollapsiblePanel>
  );
}
