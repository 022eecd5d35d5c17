import { useEffect, useState } from 'react';
import { isSubscriber, noteWebPushSubscriber, subscriberOf } from '../../core/page/webPushSubscriber';
import { useAuth } from '../../core/session/staffSession';
import { webPushApi } from './settingsApi';

/** How an attempt ended. "denied": the person, or his browser, allows no notifications. */
type PushOutcome = 'done' | 'denied' | 'failed';

const base64UrlToBytes = (text: string) =>
  Uint8Array.from(atob(text.replaceAll('-', '+').replaceAll('_', '/')), (letter) => letter.charCodeAt(0));

const toBase64 = (bytes: ArrayBuffer | null) =>
  btoa(String.fromCharCode(...new Uint8Array(bytes ?? new ArrayBuffer(0))));

/** Never settles while no service worker is active. */
const currentSubscription = async () => (await navigator.serviceWorker.ready).pushManager.getSubscription();

async function subscribeBrowser(): Promise<PushOutcome> {
  if ((await Notification.requestPermission()) !== 'granted') return 'denied';
  const registration = await navigator.serviceWorker.register('/sw.js');
  await navigator.serviceWorker.ready;
  const serverKey = await webPushApi.serverKey();
  if (!serverKey) return 'failed';
  const subscription = await registration.pushManager.subscribe({
    userVisibleOnly: true,
    applicationServerKey: base64UrlToBytes(serverKey),
  });
  try {
    await webPushApi.subscribe({
      endpoint: subscription.endpoint,
      p256dh: toBase64(subscription.getKey('p256dh')),
      auth: toBase64(subscription.getKey('auth')),
    });
  } catch (error) {
    // Left in the browser, it would look active at the next visit although nothing is ever sent to it.
    await subscription.unsubscribe();
    throw error;
  }
  return 'done';
}

async function unsubscribeBrowser(): Promise<PushOutcome> {
  const subscription = await currentSubscription();
  if (subscription) {
    await webPushApi.unsubscribe(subscription.endpoint);
    await subscription.unsubscribe();
  }
  return 'done';
}

/** An iPad calls itself a Mac, but no Mac has a touch screen. */
const isIosDevice = () =>
  (/iPhone|iPad|iPod/.test(navigator.userAgent) && !('MSStream' in window)) ||
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);

const isOnHomeScreen = () => window.matchMedia('(display-mode: standalone)').matches;

/** A browser that was refused once doesn't ask again: the button alone would do nothing. */
export const NOTIFICATIONS_BLOCKED =
  'Su questo dispositivo le notifiche sono bloccate: consentile prima nelle impostazioni del browser o del telefono.';

const areNotificationsBlocked = () => 'Notification' in window && Notification.permission === 'denied';

/** Whether this browser gets notifications of new orders while the administration is closed. */
export function usePushSubscription() {
  const isSupported = 'serviceWorker' in navigator && 'PushManager' in window;
  const { me } = useAuth();
  const [isSubscribed, setIsSubscribed] = useState(false);
  const [loading, setLoading] = useState(false);
  // Read once: who refuses just now knows what he did.
  const [wereBlocked] = useState(areNotificationsBlocked);

  useEffect(() => {
    if (!isSupported || !me) return;
    currentSubscription().then(
      (subscription) => subscription && isSubscriber(me) && setIsSubscribed(true),
      () => undefined,
    );
  }, [isSupported, me]);

  async function become(subscribed: boolean): Promise<PushOutcome> {
    if (!isSupported) return 'failed';
    setLoading(true);
    const outcome = await (subscribed ? subscribeBrowser() : unsubscribeBrowser()).catch(
      () => 'failed' as const,
    );
    if (outcome === 'done') {
      setIsSubscribed(subscribed);
      noteWebPushSubscriber(subscribed && me ? subscriberOf(me) : undefined);
    }
    setLoading(false);
    return outcome;
  }

  const standing = isSubscribed ? 'subscribed' : 'unsubscribed';
  return {
    isSupported,
    /** There a site can notify only from its icon on the Home screen. */
    needsHomeScreen: !isSupported && isIosDevice() && !isOnHomeScreen(),
    isSubscribed,
    isBlocked: wereBlocked && !isSubscribed,
    status: isSupported ? standing : 'unsupported',
    loading,
    subscribe: () => become(true),
    unsubscribe: () => become(false),
  } as const;
}
