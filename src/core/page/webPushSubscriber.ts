import { useEffect, useRef } from 'react';
import { localStore } from '../browserStorage';
import { useAuth } from '../session/staffSession';

/** A push subscription belongs to the browser, not to a session: this remembers whose orders it announces. */

const KEY = 'brisko.push.subscriber';

export const noteWebPushSubscriber = (email: string | undefined) =>
  email ? localStore.write(KEY, email) : localStore.remove(KEY);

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
    const subscriber = localStore.read(KEY);
    if (subscriber && email !== subscriber && email !== previous.current)
      cancelSubscription().catch((error) => console.error('[push] iscrizione non annullata:', error));
    previous.current = email;
  }, [email]);
}
