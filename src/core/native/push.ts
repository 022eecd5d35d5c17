import { useEffect, useRef } from 'react';
import { apiClient } from '../http/apiClient';
import { errorStatus } from '../http/errors';
import { useCustomer } from '../session/customerSession';
import { takePartingToken } from '../session/sessionLifecycle';
import { useAuth } from '../session/staffSession';
import { importPlugin, isNativeApp, type PluginModule } from './plugins';

type PushNotifications = PluginModule<'push'>['PushNotifications'];
type PushPlugin = Pick<
  PushNotifications,
  'checkPermissions' | 'requestPermissions' | 'register' | 'addListener'
>;

let plugin: Promise<PushPlugin | undefined> | undefined;

/** Returns the phone's push plugin, or undefined in a browser tab. Loads it only once. */
export function loadPushPlugin(): Promise<PushPlugin | undefined> {
  if (!isNativeApp()) return Promise.resolve(undefined);
  return (plugin ??= importPlugin('push').then(
    ({ PushNotifications }) => ({
      checkPermissions: () => PushNotifications.checkPermissions(),
      requestPermissions: () => PushNotifications.requestPermissions(),
      register: () => PushNotifications.register(),
      addListener: PushNotifications.addListener.bind(PushNotifications),
    }),
    (error) => {
      console.error('[push] plugin PushNotifications non disponibile:', error);
      return undefined;
    },
  ));
}

const PATH = '/api/push/mobile/register';
type Session = 'staff' | 'customer';
const LOG: Record<Session, string> = { staff: '[push]', customer: '[push cliente]' };
const SCHEME: Record<Session, string> = { staff: 'Bearer', customer: 'CustomerBearer' };

export async function registerPushToken(token: string, session: Session): Promise<void> {
  const device = { token, platform: 'ANDROID', deviceId: null, deviceModel: null, appVersion: null };
  await apiClient
    .post(PATH, device, { session })
    .catch((error) => console.error(`${LOG[session]} invio del token al backend fallito:`, error));
}

/** Without a connection, tries again once it is back, but only with a `signal` that isn't aborted by then. */
export async function unregisterPushToken(
  token: string,
  session: Session,
  signal?: AbortSignal,
): Promise<void> {
  // This runs after the sign-out: the stored token is gone, and a 401 must not start a renewal.
  const accessToken = await takePartingToken(session);
  const headers = accessToken ? { Authorization: `${SCHEME[session]} ${accessToken}` } : {};
  const unregister = (): Promise<unknown> =>
    apiClient
      .delete(PATH, { data: { token }, headers, session, _retry: true, _customerRetry: true })
      .catch((error) => {
        console.error(`${LOG[session]} deregistrazione fallita:`, error);
        if (errorStatus(error) === undefined && signal)
          window.addEventListener('online', unregister, { once: true, signal });
      });
  await unregister();
}

/** Registers the phone for push notifications while a user is signed in, and unregisters it when they sign out. */
function usePushRegistration(session: Session, signedIn: boolean): void {
  const registered = useRef<string>(undefined);

  useEffect(() => {
    let cancelled = false;
    // By the time the connection is back, the phone may belong to the next user.
    const untilNextSignIn = new AbortController();
    async function register(): Promise<void> {
      const push = await loadPushPlugin();
      if (!push) return;
      let { receive } = await push.checkPermissions();
      if (receive.startsWith('prompt')) ({ receive } = await push.requestPermissions());
      if (receive !== 'granted') return;
      await push.addListener('registration', ({ value }) => {
        if (cancelled) return;
        registered.current = value;
        void registerPushToken(value, session);
      });
      await push.addListener('registrationError', (error) => {
        if (!cancelled) console.error(`${LOG[session]} registrazione FCM fallita:`, error);
      });
      await push.register();
    }

    if (signedIn) {
      register().catch((error) => console.error(`${LOG[session]} inizializzazione fallita:`, error));
    } else if (registered.current) {
      void unregisterPushToken(registered.current, session, untilNextSignIn.signal);
      registered.current = undefined;
    }
    return () => {
      cancelled = true;
      untilNextSignIn.abort();
    };
  }, [session, signedIn]);
}

export const useStaffPushRegistration = () => usePushRegistration('staff', useAuth().isAuthenticated);
export const useCustomerPushRegistration = () =>
  usePushRegistration('customer', useCustomer().customer !== undefined);
