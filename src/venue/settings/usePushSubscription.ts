import { useEffect, useState } from 'react';
import { isSubscriber, noteWebPushSubscriber, subscriberOf } from '../../core/page/webPushSubscriber';
import { useAuth } from '../../core/session/staffSession';
import { webPushApi } from './settingsApi';

/** How an attempt ended. "denied" means that the user or the browser blocks notifications. */
type PushOutcome = 'done' | 'denied' | 'failed';

const base64UrlToBytes = (text: string) =>
  Uint8Array.from(atob(text.replaceAll('-', '+').replaceAll('_', '/')), (letter) => letter.charCodeAt(0));

const toBase64 = (bytes: ArrayBuffer | null) =>
  btoa(String.fromCharCode(...new Uint8Array(bytes ?? new ArrayBuffer(0))));

/** Never resolves while no service worker is active. */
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
    // Otherwise, notifications would look active on the next visit, although the server never sends any.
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

/** iPads identify themselves as Macs, but no Mac has a touch screen. */
const isIosDevice = () =>
  (/iPhone|iPad|iPod/.test(navigator.userAgent) && !('MSStream' in window)) ||
  (/Macintosh/.test(navigator.userAgent) && navigator.maxTouchPoints > 1);

const isOnHomeScreen = () => window.matchMedia('(display-mode: standalone)').matches;

/** After a refusal, browsers don't ask again, so the button alone would do nothing. */
export const NOTIFICATIONS_BLOCKED =
  'Su questo dispositivo le notifiche sono bloccate: consentile prima nelle impostazioni del browser o del telefono.';

const areNotificationsBlocked = () => 'Notification' in window && Notification.permission === 'denied';

/** Manages whether this browser gets notifications of new orders, even while the admin panel is closed. */
export function usePushSubscription() {
  const isSupported = 'serviceWorker' in navigator && 'PushManager' in window;
  const { me } = useAuth();
  const [isSubscribed, setIsSubscribed] = useState(false);
  const [loading, setLoading] = useState(false);
  // Only checked at the start: users who have just refused don't need an explanation.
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
    /** True on iPhones and iPads, where a site can only send notifications once it is on the Home screen. */
    needsHomeScreen: !isSupported && isIosDevice() && !isOnHomeScreen(),
    isSubscribed,
    isBlocked: wereBlocked && !isSubscribed,
    status: isSupported ? standing : 'unsupported',
    loading,
    subscribe: () => become(true),
    unsubscribe: () => become(false),
  } as const;
}
