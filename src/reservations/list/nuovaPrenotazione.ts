/*
 * Holds the rules for a booking entered by staff: its starting values, its validation and the body
 * sent to the server. Validation has to come first, because the payload only trims text and
 * doesn't check anything.
 */
import { todayInRome } from '../../core/text/dates';
import { isEmailAddress } from '../../core/text/values';

/** A booking that staff take on the phone or at the counter. */
export interface NuovaPrenotazioneForm {
  guestName: string;
  guestPhone: string;
  guestEmail: string;
  /**
   * Compared with today as text, so it must have the same year-first format as todayInRome.
   */
  reservationDate: string;
  reservationTime: string;
  guestsCount: number;
  notes: string;
  notifyGuest: boolean;
}

export const MOST_COVERS = 99;

/**
 * The default day is worked out on each call, so a form opened after midnight starts on the new
 * date.
 */
export const nuovaPrenotazioneVuota = (day = todayInRome()): NuovaPrenotazioneForm => ({
  guestName: '',
  guestPhone: '',
  guestEmail: '',
  reservationDate: day,
  reservationTime: '',
  guestsCount: 2,
  notes: '',
  notifyGuest: false,
});

/** Returns the first error message, by field. */
export function validaNuovaPrenotazione(
  form: NuovaPrenotazioneForm,
): Partial<Record<keyof NuovaPrenotazioneForm, string>> {
  // Trimmed first, so an address of spaces counts as none.
  const email = form.guestEmail.trim();
  if (!form.guestName.trim()) return { guestName: 'Serve il nome di chi ha prenotato.' };
  if (!form.reservationDate) return { reservationDate: 'Serve la data della prenotazione.' };
  // In December, it is easy to enter a day in January with the old year.
  if (form.reservationDate < todayInRome()) return { reservationDate: 'Questo giorno è già passato.' };
  if (!form.reservationTime) return { reservationTime: "Serve l'orario della prenotazione." };
  // Written as a negation so that NaN is refused as well as 0.
  if (!(form.guestsCount >= 1)) return { guestsCount: 'Serve almeno un coperto.' };
  if (form.guestsCount > MOST_COVERS) return { guestsCount: `Al massimo ${MOST_COVERS} coperti.` };
  if (email && !isEmailAddress(email)) return { guestEmail: "L'indirizzo email non sembra valido." };
  if (form.notifyGuest && !email)
    return { guestEmail: "Per mandare la conferma all'ospite serve la sua email." };
  return {};
}

/**
 * Blank optional fields become undefined instead of empty text, and notifyGuest is either true or
 * undefined.
 */
export const payloadNuovaPrenotazione = (form: NuovaPrenotazioneForm) => ({
  guestName: form.guestName.trim(),
  reservationDate: form.reservationDate,
  reservationTime: form.reservationTime,
  guestsCount: form.guestsCount,
  guestPhone: form.guestPhone.trim() || undefined,
  guestEmail: form.guestEmail.trim() || undefined,
  notes: form.notes.trim() || undefined,
  notifyGuest: form.notifyGuest || undefined,
});
