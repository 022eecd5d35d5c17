import { notingDoubt } from '../../ui/writing/notingDoubt';
import { useRepeatDialog } from '../../ui/writing/useRepeatDialog';

/** Without an answer, the booking may exist, and a plain "Riprova" would make the guest book twice. */
export const BOOKING_NOT_KNOWN =
  'Non sappiamo se la prenotazione è arrivata: prima di riprovare controlla la tua email o contatta il locale.';

/** Asks before a booking is repeated after a lost answer. It has no ID, so the guest's draft remembers the doubt. */
export function useRepeatedBooking(isInDoubt: boolean, note: (draft: { isInDoubt: boolean }) => void) {
  const { sendOrAsk, dialog } = useRepeatDialog({
    title: 'Prenotare di nuovo?',
    text: 'La prenotazione di prima potrebbe essere arrivata, e allora ne avresti due. Controlla prima la tua email, o chiedi al locale.',
    confirm: 'Prenota comunque',
    back: 'Non prenotare',
  });
  return {
    /** Options for the `useAction` that sends the booking. */
    telling: { ifUnconfirmed: BOOKING_NOT_KNOWN, wasUnanswered: isInDoubt },
    noting: <Answer>(send: () => Promise<Answer>) =>
      notingDoubt(isInDoubt, (isNowInDoubt) => note({ isInDoubt: isNowInDoubt }), send),
    sendOrAsk: (send: () => unknown) => sendOrAsk(isInDoubt, send),
    question: dialog,
  };
}
