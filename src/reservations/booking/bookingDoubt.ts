import { isAnswerLost } from '../../core/http/errors';

/** Without an answer the booking may exist, and a plain "Riprova" would have the guest book twice. */
export const BOOKING_NOT_KNOWN =
  'Non sappiamo se la prenotazione è arrivata: prima di riprovare controlla la tua email o contatta il locale.';

/**
 * Notes the doubt from the first moment until the server has said yes or no, so that a reload doesn't end it. A
 * refusal leaves an older doubt: that time may be taken by the guest's own first booking.
 */
export async function notingDoubt<Answer>(
  wasInDoubt: boolean,
  note: (isInDoubt: boolean) => void,
  send: () => Promise<Answer>,
): Promise<Answer> {
  // Without a network nothing leaves the device.
  if (navigator.onLine) note(true);
  try {
    const answer = await send();
    note(false);
    return answer;
  } catch (failure) {
    if (!isAnswerLost(failure)) note(wasInDoubt);
    throw failure;
  }
}
