import { useEffect, useRef } from 'react';
import { localStore } from '../browserStorage';
import { useAuth, type StaffSession } from '../session/staffSession';

/** A push subscription belongs to the browser, not to a session: this remembers whose orders it announces. */

const KEY = 'brisko.push.subscriber';

/** A consultant subscribes to the orders of one of his venues. */
export const subscriberOf = ({ email, consultant, restaurantId }: StaffSession) =>
  consultant ? `${email} ${restaurantId}` : email;

/** A browser holds one subscription. In his next venue a consultant must not read that it announces orders there. */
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
 * Cancels the subscription when its member signs out or somebody else signs in. A session that merely expires
 * keeps it: he would miss orders without knowing.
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
