/*
 * Tells the guest that the booking still needs the link sent by email.
 */
import { BookingOutcome } from '../booking/bookingParts';

export const CheckYourEmail = () => (
  <BookingOutcome mark="📧" title="Controlla la tua email!">
    <p>Ti abbiamo inviato un link di conferma. Clicca il link per completare la prenotazione.</p>
  </BookingOutcome>
);
