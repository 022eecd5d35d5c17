import { HotelPaymentsSection } from '../../hotel/settings/HotelPaymentsSection';
import {
  bookingEngineCase,
  hotelBookingEngineLabel,
  hotelBookingEngineState,
} from '../../hotel/settings/hotelSettingsModel';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { useMobileHeader } from '../mobileHeader';
import '../../styles/hotel/settings.css';

const ENGINE_TEXTS = {
  attivo: 'Attivo: gli ospiti prenotano le camere dal mini-sito.',
  modulo: 'Il modulo hotel è spento su questo locale.',
  categoria:
    "«Hotel» non è fra le attività dichiarate nel Profilo: finché non c'è, la prenotazione camere resta chiusa al pubblico.",
  sconosciuto: 'Non è possibile leggere lo stato in questo momento. Riprova più tardi.',
};

export default function MobileHotelSettingsScreen() {
  const venue = useRestaurantMe();
  const state = hotelBookingEngineState(venue.data);
  useMobileHeader({
    title: 'Impostazioni hotel',
    subtitle: venue.isPending ? undefined : hotelBookingEngineLabel(state),
  });
  return (
    <>
      <section className="card form-section">
        <h2>Booking engine pubblico</h2>
        <p>{venue.isPending ? 'Caricamento…' : ENGINE_TEXTS[bookingEngineCase(state)]}</p>
      </section>
      <HotelPaymentsSection />
    </>
  );
}
