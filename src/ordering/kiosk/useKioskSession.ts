import { useEffect, useState } from 'react';
import { PAID_RETURN } from '../../cassa/online/paymentReturn';
import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import { sessionStore } from '../../core/browserStorage';
import { verifyKioskPayment } from './kioskApi';
import { readQueueNumber } from './kioskModel';

const EMAIL = 'kioskEmail';
const ORDER_ID = 'kioskOrderId';
const QUEUE_NUMBER = 'kioskQueueNumber';

export const keepKioskOrderId = (id: number | null | undefined) =>
  sessionStore.write(ORDER_ID, id?.toString());

/** One guest at the kiosk: his address and his number outlive a reload and the payment page, and nothing outlives him. */
export function useKioskSession(slug: string) {
  const [email, setEmail] = useState(() => sessionStore.read(EMAIL));
  const [kept, setKept] = useState(() => readQueueNumber(sessionStore.read(QUEUE_NUMBER)));
  const payment = useVerifiedReturn(`kiosk:${slug}`, PAID_RETURN, (sessionId) =>
    verifyKioskPayment(slug, sessionId, Number(sessionStore.read(ORDER_ID)) || undefined),
  );
  const given = payment.answer?.queueNumber;

  useEffect(() => {
    if (given === undefined) return;
    sessionStore.write(QUEUE_NUMBER, String(given));
    sessionStore.remove(ORDER_ID);
  }, [given]);

  return {
    email,
    payment,
    queueNumber: given ?? kept,
    confirmEmail(address: string): void {
      sessionStore.write(EMAIL, address);
      setEmail(address);
    },
    resetKioskSession(): void {
      for (const key of [EMAIL, ORDER_ID, QUEUE_NUMBER]) sessionStore.remove(key);
      payment.dismiss();
      setEmail(undefined);
      setKept(undefined);
    },
  };
}
