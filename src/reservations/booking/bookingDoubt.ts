import { useRepeatDialog } from '../../ui/writing/useRepeatDialog';

/** Without an answer the booking may exist, and a plain "Riprova" would have the guest book twice. */
export const BOOKING_NOT_KNOWN =
  'Non sappiamo se la prenotazione è arrivata: prima di riprovare controlla la tua email o contatta il locale.';

export const useRepeatedBooking = () =>
  useRepeatDialog({
    title: 'Prenotare di nuovo?',
    text: 'La prenotazione di prima può essere arrivata, e allora ne avresti due. Controlla prima la tua email, o chiedi al locale.',
    confirm: 'Prenota comunque',
    back: 'Non prenotare',
  });
