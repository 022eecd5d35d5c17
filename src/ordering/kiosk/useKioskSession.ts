import { useState } from 'react';
import { PAID_RETURN } from '../../cassa/online/paymentReturn';
import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import { sessionStore } from '../../core/browserStorage';
import { verifyKioskPayment } from './kioskApi';
import { isKioskTicket, type KioskTicket } from './kioskModel';

/** The same tab may be used at several venues, so each has its own keys. */
const keysOf = (slug: string) => ({
  email: `kioskEmail:${slug}`,
  orderId: `kioskOrderId:${slug}`,
  ticket: `kioskTicket:${slug}`,
});

export const keepKioskOrderId = (slug: string, id: number | null | undefined) =>
  sessionStore.write(keysOf(slug).orderId, id?.toString());

/** True if a checkout was started, and the guest hasn't come back from it with an outcome. */
export const hasOpenCheckout = (slug: string) => sessionStore.read(keysOf(slug).orderId) !== undefined;

/** Keeps the email address and number of a kiosk guest during reloads and the payment, but not for the next guest. */
export function useKioskSession(slug: string) {
  const keys = keysOf(slug);
  const [email, setEmail] = useState(() => sessionStore.read(keys.email));
  const [kept, setKept] = useState(() => sessionStore.readJson(keys.ticket, isKioskTicket));
  const payment = useVerifiedReturn(`kiosk:${slug}`, PAID_RETURN, async (sessionId) => {
    const orderId = Number(sessionStore.read(keys.orderId)) || undefined;
    const number = await verifyKioskPayment(slug, sessionId, orderId);
    if (number === undefined) return { paid: false };
    const ticket: KioskTicket = { number, givenAt: Date.now() };
    sessionStore.writeJson(keys.ticket, ticket);
    sessionStore.remove(keys.orderId);
    return { paid: true, ticket };
  });

  return {
    email,
    payment,
    /** The stored ticket is newer than the payment's answer, because the queue has updated it. */
    ticket: kept ?? payment.answer?.ticket,
    keepTicket(followed: KioskTicket): void {
      sessionStore.writeJson(keys.ticket, followed);
      setKept(followed);
    },
    /** Call this if the payment has failed. */
    dropPayment(): void {
      sessionStore.remove(keys.orderId);
      payment.dismiss();
    },
    confirmEmail(address: string): void {
      sessionStore.write(keys.email, address);
      setEmail(address);
    },
    resetKioskSession(): void {
      for (const key of Object.values(keys)) sessionStore.remove(key);
      payment.dismiss();
      setEmail(undefined);
      setKept(undefined);
    },
  };
}
