import { useEffect, useRef } from 'react';
import { localStore } from '../browserStorage';
import { useAuth, type StaffSession } from '../session/staffSession';

/** A push subscription belongs to the browser and not to a session, so this remembers whose orders it announces. */

const KEY = 'brisko.push.subscriber';

/** Consultants subscribe to the orders of one of their venues. */
export const subscriberOf = ({ email, consultant, restaurantId }: StaffSession) =>
  consultant ? `${email} ${restaurantId}` : email;

/** A browser has only one subscription. If a consultant made it in another venue, it doesn't announce orders here. */
export function isSubscriber(me: StaffSession): boolean {
  const subscriber = localStore.read(KEY);
  return !subscriber || subscriber === subscriberOf(me);
}

export const noteWebPushSubscriber = (subscriber: string | undefined) =>
  subscriber ? localStore.write(KEY, subscriber) : localStore.remove(KEY);

/** The push service then refuses the server's messages, so no call with the old session is needed. */
async function cancelSubscription(): Promise<void> {
  const registration = await navigator.serviceWorker.getRegistration();
  await (await registration?.pushManager.getSubscription())?.unsubscribe();
  noteWebPushSubscriber(undefined);
}

/**
 * Cancels the subscription when its member signs out or somebody else signs in. If the session only expires, the
 * subscription stays: otherwise the member would miss orders without knowing.
 */
export function useWebPushSubscriber(): void {
  const email = useAuth().me?.email;
  const previous = useRef(email);
  useEffect(() => {
    const subscriber = localStore.read(KEY)?.split(' ')[0];
    if (subscriber && email !== subscriber && email !== previous.current)
      cancelSubscription().catch((error) => console.error('[push] iscrizione non annullata:', error));
    previous.current = email;
  }, [email]);
}
